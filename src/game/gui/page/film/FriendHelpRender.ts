/*
 * Fills one list cell from an offer of help and turns a tap into either a tip or a call of the
 * page's setInfo. The choice belongs to the page: the cell compares the index of its offer with
 * page.select_pos whenever mark runs. show has to come first, since mark and choose both read the
 * offer it stores.
 */
import type { GameApp } from '../../../../GameApp';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import type { FilmHelpInfo } from '../../../data/film/filmRecords';
import type { Row } from '../../../data/Template';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { attributePicture } from '../../component/AttributeGains';
import { showStarHead } from '../../component/starHead';
import { TweenBtnEff } from '../../component/TweenBtnEff';
import type { FilmFriendHelp } from './FilmFriendHelp';

/** A star whom somebody lends. */
export interface HelpOffer {
  data: FilmHelpInfo;
  /** Place among the offers as the server has sent them. */
  index: number;
  /** What the star brings altogether. */
  total: number;
  temp: Row<'tb_star'>;
}

const STAR_OF = 1127;
const CHOSEN = 182;
const CHOOSE = 183;
const CHOSEN_ALREADY = 184;

/** An offer in the list of guests. */
export class FriendHelpRender extends Cell('component.PaiSheT_MXXZ3UI') {
  private offer!: HelpOffer;

  constructor(
    app: GameApp,
    private readonly page: FilmFriendHelp,
  ) {
    super(app);
  }

  show(offer: HelpOffer): void {
    const { view, app, scope } = this;
    const { guid, name, own_name, attr, id } = offer.data;
    this.offer = offer;
    showStarHead(app, view, id);
    view.txt_star.text = name;
    view.txt_f_name.text = L.GetLang(STAR_OF, EnumToString.getPlayerName(own_name));
    view.image_friend.skin = `ui/paishe/tu_weixin${app.socialMgr.isMyFriend(guid) ? '' : '2'}.png`;
    const labels = numbered(view, 'txt_att');
    numbered(view, 'image_att').forEach((icon, place) => {
      // The attributes are a flat list of type and value pairs: for place 1 the slice takes
      // entries 2 and 3. Past the end of the list both are undefined, so the icon is hidden and
      // its label emptied, which also clears what a longer offer left in the cell.
      const [type, value] = attr.slice(2 * place, 2 * place + 2);
      icon.visible = type !== undefined;
      if (icon.visible) icon.skin = attributePicture(type);
      labels[place].text = icon.visible ? `+${value}` : '';
    });
    this.mark();
    scope.pick(view.box_back, () => this.choose());
  }

  /** Shows whether it is the chosen one; once the player has chosen, the others say what a tap does. */
  mark(invite = false): void {
    const { view, offer, page } = this;
    const chosen = offer.index === page.select_pos;
    view.image_select.visible = chosen;
    view.txt_select.text = chosen ? L.GetLang(CHOSEN) : invite ? L.GetLang(CHOOSE) : '';
  }

  private choose(): void {
    TweenBtnEff.BtnTween(this);
    // Goes by the picture that the last mark has set, so the page has to call mark again after its
    // choice changes.
    if (this.view.image_select.visible) this.app.uiRoot.topUnder.showTip(L.GetLang(CHOSEN_ALREADY));
    else this.page.setInfo(this.offer);
  }
}
