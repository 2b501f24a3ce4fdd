import type { GameApp } from '../../../../GameApp';
import type { Node, Skin } from '../../../../engine';
import { L } from '../../../../utils/L';
import { MathU } from '../../../../utils/MathU';
import { EnumToString } from '../../../data/EnumToString';
import type { FilmHelpInfo } from '../../../data/film/filmRecords';
import { readRecord } from '../../../data/readRecord';
import { Template } from '../../../data/Template';
import { FightxtDrawtor } from '../../../scene/FightxtDrawtor';
import { numbered } from '../../base/numbered';
import { showStarHead } from '../../component/starHead';
import type { FilmShotingPage } from './FilmShotingPage';
import { moments, ShootingPart } from './ShootingPart';
import { Path } from '../../../PathConst';

interface Guest {
  star: number;
  name: string;
  /** Whose star it is. */
  owner?: string;
  /** What they bring, by attribute. */
  gains: readonly number[];
  /** Their large picture, where it moves to, where their points come from, and the label of what they say. */
  portrait: Node;
  corner: { x: number; y: number };
  from: number;
  slot: number;
}

const WELCOME = 232;
const STAR_OF = 1127;
/** Milliseconds in which the panel of the guests slides. */
const SLIDE = 400;
/** Milliseconds for which they are seen in it. */
const SHOWN = 3000;
/** Milliseconds in which they move into their corner. */
const MOVE = 800;
/** Milliseconds for which each speaks. */
const SPEAK = 2000;
const EACH = 300;
/** What guests say: the first and the last of these short texts. */
const REMARKS = [98, 103] as const;
/** Places of the two portraits, and of one alone. */
const PLACES = [376, 585];
const ALONE = 450;

/** The star of a friend, and one whom the director has added: they are introduced, and then look on from a corner. */
export class ShootingGuests extends ShootingPart {
  private readonly guests: Guest[] = [];
  private left = 0;

  constructor(page: FilmShotingPage, app: GameApp) {
    super(page, app);
    const { box_friend, box_extra } = this.view;
    const { film } = page;
    const friend = readRecord<FilmHelpInfo>(app.player?.GetFilmHelpInfo());
    const extra = app.player?.GetSkillExtraStar() ?? 0;
    if (friend)
      this.guests.push({
        star: friend.id,
        name: friend.name,
        owner: EnumToString.getPlayerName(friend.own_name),
        gains: film.help_attr,
        portrait: box_friend,
        corner: { x: 56, y: -251 },
        from: 361,
        slot: 0,
      });
    if (extra)
      this.guests.push({
        star: extra,
        name: app.starMgr.getStarBYIndex(extra - 1)?.starName || (Template.getStarTempById(extra)?.name ?? ''),
        gains: film.extra_star_attr,
        portrait: box_extra,
        corner: { x: 56, y: -104 },
        from: friend ? 580 : 361,
        slot: 2,
      });
    box_friend.visible = !!friend;
    box_extra.visible = extra > 0;
  }

  get any(): boolean {
    return this.guests.length > 0;
  }

  /** Introduces them. */
  updataFriend(): void {
    const { view, scope } = this;
    const { box_guest, box_guest_txt } = view;
    this.page.state = moments.guests;
    this.left = SHOWN;
    box_guest.visible = true;
    box_guest_txt.visible = false;
    box_guest.x = -720;
    scope.tween(box_guest, { x: 0 }, SLIDE, {
      ease: 'sineOut',
      end: () => {
        box_guest_txt.visible = true;
        this.page.typerTxt(L.GetLang(WELCOME), 1);
      },
    });
    const heads = [
      [view.image_friend, view.txt_friend, view.txt_friend_of],
      [view.image_extra, view.txt_extra, view.txt_extra_of],
    ] as const;
    for (const { star, name, owner, slot, portrait } of this.guests) {
      const [head, label, of] = heads[slot / 2];
      head.skin = iconOf(star);
      label.text = name;
      of.text = owner ? L.GetLang(STAR_OF, owner) : '';
      portrait.x = this.guests.length > 1 ? PLACES[slot / 2] : ALONE;
    }
    scope.after(SHOWN, this.updataFriendHelpFly);
  }

  private readonly updataFriendHelpFly = (): void => {
    for (const { gains, from } of this.guests) {
      for (const [attribute, value] of gains.entries()) {
        if (Math.floor(value) <= 0) continue;
        this.scope.after(EACH * attribute, () =>
          this.page.fly(FightxtDrawtor.FLY_DAOYAN, Math.floor(value), { x: from + MathU.randomRange(-50, 50), y: 730 }, attribute),
        );
      }
    }
    const { image_guest, box_guest_txt } = this.view;
    box_guest_txt.visible = false;
    this.scope.tween(image_guest, { x: -720 - image_guest.width }, SLIDE, { ease: 'sineOut', end: () => (image_guest.visible = false) });
  };

  /** Counts down to the shooting. */
  wait(elapsed: number): void {
    this.left -= elapsed;
    if (this.left > 0) return;
    for (const [turn, { portrait, corner }] of this.guests.entries()) {
      this.scope.tween(portrait, { ...corner, scaleX: 0.5, scaleY: 0.5 }, MOVE, { ease: 'sineOut', end: () => void (turn || this.showCorner()) });
    }
    this.page.starShowEff();
  }

  private showCorner(): void {
    const { view } = this;
    view.box_guest.visible = false;
    view.box_corner.visible = true;
    view.box_talk0.visible = view.box_talk1.visible = false;
    const places = numbered(view, 'view_guest');
    for (const place of places) place.visible = false;
    for (const { star, name, slot } of this.guests) {
      const guest = places[slot / 2];
      guest.visible = true;
      guest.txt_name.text = name;
      showStarHead(this.app, guest, star);
    }
    this.speak(0);
  }

  /** Lets them say something, one after the other. */
  private speak(turn: number): void {
    const guest = this.guests[turn];
    const bubbles = numbered(this.view, 'box_talk');
    for (const bubble of bubbles) bubble.visible = false;
    if (!guest) return;
    bubbles[guest.slot / 2].visible = true;
    this.page.typerTxt(Template.getPhb_goodTempById(MathU.randomRange(...REMARKS))?.word ?? '', guest.slot);
    this.scope.after(SPEAK, () => this.speak(turn + 1));
  }
}

const iconOf = (star: number): Skin => `${Path.icon}${Template.getStarTempById(star)?.icon}.png`;
