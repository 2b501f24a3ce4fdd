import type { HudUI } from '../../../../ui';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { appear } from '../../component/appear';
import { withFilms, withSystems } from './arrivals';
import { HudPart } from './HudPart';

type Name = keyof HudUI;

/** Lets the town of a new player fill up. */
export class HudArrivals extends HudPart {
  /** Films that the town knows of: the last one has to be seen to its end. */
  private films = this.app.filmMgr.made;

  /** Whether something has come. In games that began with everything, everything stays. */
  has(name: Name): boolean {
    const { clientDataRemoteMgr: notes } = this.app;
    return (withFilms[name] ?? 0) <= this.films || (notes.arrived && !notes.getIntFieldData(ClientDataRemoteMgr.CLIENTDATA_FRIST_SHOW));
  }

  showSystems(): void {
    const { guideMgr, passExamine } = this.app;
    for (const [name, system] of withSystems) this.view[name].visible = guideMgr.isSysOpen(system) && (passExamine || name !== 'box_right');
  }

  /** The town can be seen again: what the last film has brought comes now. */
  welcome(): void {
    const names = Object.keys(withFilms) as Name[];
    const missing = names.filter((name) => !this.has(name));
    this.films = this.app.filmMgr.made;
    const arrived = missing.filter((name) => this.has(name));
    if (!arrived.length) return;
    this.hud.events.show();
    this.hud.updataRedPoint();
    for (const name of arrived) appear(this.scope, this.hud.events.iconOf(name), { duration: 500 });
  }
}
