import type { Label, Node, Picture } from '../../../../engine';
import type { HuiZhangUI } from '../../../../ui';
import { badgeOf } from '../../../data/star/starRules';
import type { Row } from '../../../data/Template';
import type { Star } from '../../../object/Star';
import { Path } from '../../../PathConst';
import { TabBox } from '../../base/TabBox';
import { showRow } from '../../component/showRow';
import type { StarBadgePage } from './StarBadgePage';

/** What a star without a badge hears. */
export const NO_BADGE = '请先激活徽章';

/** Shows a badge with its marks. */
export function showBadgeRow(image: Picture, marks: readonly Node[], badge: Pick<Row<'tb_streng'>, 'icon' | 'star'>): void {
  image.skin = `${Path.ui}huizhang/${badge.icon}.png`;
  showRow(marks, badge.star);
}

/** What a badge adds to everything that a star can do. */
export function describeBadge(label: Label, { name, all_add }: Row<'tb_streng'>): void {
  label.text = `${name}:明星全属性+${all_add}%`;
}

/** A tab of the page of a star's badge. */
export abstract class BadgeTab extends TabBox<HuiZhangUI> {
  protected get star(): Star {
    return this._app.starMgr.getStarBYIndex((this._view.parent as unknown as StarBadgePage).index)!;
  }

  /** Level of the badge; 0 for none. */
  protected get level(): number {
    return this._app.starMgr.GetStarBadgeLv(this.star.index);
  }

  /** What the badge is now, and the step that follows. */
  protected get badge(): Row<'tb_streng'> {
    return badgeOf(this.level);
  }
}
