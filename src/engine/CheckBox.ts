import { Button } from './Button';
import { tell } from './ControlEvents';

/** A button that a tap chooses and the next one leaves. Tells "change" when a player does so. */
export class CheckBox extends Button {
  constructor() {
    super();
    this.on('click', () => {
      this.selected = !this.selected;
      tell(this, 'change');
    });
  }
}
