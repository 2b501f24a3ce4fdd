import type { Node, RichText } from '../../../../engine';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { MathU } from '../../../../utils/MathU';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { Template } from '../../../data/Template';
import type { PageScope } from '../../base/PageScope';

const NAMES = 39;
const WON = 283;
/** Where a line starts and ends, how long it runs, and how often there is a new one. */
const [START, END] = [460, -460];
const RUN = 5000;
const PERIOD = 6000;

/** Somebody of the town who has won something, as it may run over the screen. */
function winner(): string {
  const { family_name, name_male, name_female } = Template.data.tb_name[MathU.randomRange(0, NAMES - 1)];
  const amounts = (Template.getDropTempById(Template.getConfigTempById(1).guafen)?.round ?? []).filter((_, place) => place % 3 === 1);
  const amount = MathU.oneOf(amounts);
  return family_name + (MathU.randomRange(0, 1) ? name_male : name_female) + L.GetLang(WON, HtmlFormat.addHtmlColor(amount, TeaStyle.COLOR_RED));
}

/** Lets the names of those who have won diamonds run by; another line may come first. */
export function tellWinners(scope: PageScope, { box_paomadeng, lb_paomadeng }: { box_paomadeng: Node; lb_paomadeng: RichText }, first = ''): void {
  const run = (text: string): void => {
    box_paomadeng.visible = true;
    lb_paomadeng.text = text;
    lb_paomadeng.x = START;
    scope.tween(lb_paomadeng, { x: END }, RUN);
  };
  run(first || winner());
  scope.every(PERIOD, () => run(winner()));
}
