import { MathU } from '../../../../utils/MathU';
import { EnumToString } from '../../../data/EnumToString';
import type { AudienceComment } from '../../../data/film/filmNews';
import { Cell } from '../../base/Cell';
import { showScore } from './finishedFilm';
import { Path } from '../../../PathConst';

const BEST = 10;
/** Heads of people who may write, and the one of a shop's review build. */
const HEADS = 74;
const NEUTRAL = 23;

/** What one person writes about a film. */
export class AudienceCommentRender extends Cell('component.PaiSheT_GZPJUI') {
  show({ name, rate, score, zan, ping, zhuan }: AudienceComment): void {
    const { view, app } = this;
    const shown = Math.min(score, BEST);
    view.lab_name.text = name;
    view.lab_comment.text = rate;
    view.lab_score.text = `${Math.floor(10 * shown) / 10}`;
    view.lab_zan.text = EnumToString.sampleNum(zan);
    view.lab_talk.text = EnumToString.sampleNum(ping);
    view.lab_share.text = EnumToString.sampleNum(zhuan);
    view.image_head.skin = `${Path.head}head_${app.passExamine ? MathU.randomRange(0, HEADS - 1) : NEUTRAL}.jpg`;
    showScore(view, shown);
  }
}
