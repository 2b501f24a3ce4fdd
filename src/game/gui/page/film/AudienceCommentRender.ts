import type { GameApp } from '../../../../GameApp';
import { SceneView } from '../../../../engine';
import type { component } from '../../../../ui';
import { MathU } from '../../../../utils/MathU';
import { EnumToString } from '../../../data/EnumToString';
import type { AudienceComment } from '../../../data/filmNews';
import { showScore } from './finishedFilm';

const BEST = 10;
/** Heads of people who may write, and the one of a shop's review build. */
const HEADS = 74;
const NEUTRAL = 23;

export interface AudienceCommentRender extends component.PaiSheT_GZPJUI {}

/** What one person writes about a film. */
export class AudienceCommentRender extends SceneView {
  constructor(private readonly app: GameApp) {
    super('component/PaiSheT_GZPJ');
  }

  set dataSource({ name, rate, score, zan, ping, zhuan }: AudienceComment) {
    const shown = Math.min(score, BEST);
    this.lab_name.text = name;
    this.lab_comment.text = rate;
    this.lab_score.text = `${Math.floor(10 * shown) / 10}`;
    this.lab_zan.text = EnumToString.sampleNum(zan);
    this.lab_talk.text = EnumToString.sampleNum(ping);
    this.lab_share.text = EnumToString.sampleNum(zhuan);
    this.image_head.skin = `ui/q_head/head_${this.app.passExamine ? MathU.randomRange(0, HEADS - 1) : NEUTRAL}.jpg`;
    showScore(this, shown);
  }
}
