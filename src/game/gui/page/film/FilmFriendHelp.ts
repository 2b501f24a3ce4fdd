/*
 * Reads the stars on offer from the player's record, sorts them and keeps one chosen. Without
 * offers the page closes at once; otherwise the first one is chosen before the list is filled. A
 * choice goes through setInfo, which stores its place in select_pos, shows the star and marks the
 * cells. The enter button sends that place to the server.
 */
import type { PaiShe_MXXZ1UI } from '../../../../ui';
import { EnumToString } from '../../../data/EnumToString';
import type { FilmHelpInfo } from '../../../data/film/filmRecords';
import { readRecord } from '../../../data/readRecord';
import { Template } from '../../../data/Template';
import { atlas, Page } from '../../base/Page';
import { moneyBar } from '../../component/moneyBar';
import { appearCells } from './appearCells';
import { ChosenStar } from './ChosenStar';
import { FriendHelpRender, type HelpOffer } from './FriendHelpRender';

/** Lets the player choose one of the stars whom friends lend for this film. The film goes on when the server has heard it. */
export class FilmFriendHelp extends Page<PaiShe_MXXZ1UI> {
  protected override scene = 'PaiShe_MXXZ1UI' as const;
  protected override _asset = [atlas('paishe')];

  /** Place of the chosen offer among those of the server; -1 for none. */
  select_pos = -1;
  private chosen!: ChosenStar;

  override init(): void {
    super.init();
    this.view.list.makeCell = () => new FriendHelpRender(this._app, this);
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const offers = this.offers();
    if (!offers.length) return this.close();
    moneyBar(app, scope, { dollars: view.txt_dollar, diamonds: view.txt_diamon, buyDollars: view.img_add });
    this.chosen = new ChosenStar(app, scope, view.image_ava);
    this.setInfo(offers[0]);
    view.list.array = offers;
    appearCells(scope, view.list);
    // The server counts from 1, so the offer with index 0 goes out as 1. The place is read at the
    // press, so the latest choice counts.
    scope.click(view.btn_enter, () => scope.pay(() => app.network.call_film_help(this.select_pos + 1)));
  }

  /** The best stars first. */
  private offers(): HelpOffer[] {
    return (readRecord<FilmHelpInfo[]>(this._app.player?.GetFilmAllHelpInfo()) ?? [])
      .flatMap((data, index): HelpOffer[] => {
        // The index is taken before offers are dropped or sorted, so it still names the place in
        // the server's record. Of three offers whose second star has no template, 0 and 2 remain.
        const temp = Template.getStarTempById(data.id);
        return temp ? [{ data, index, temp, total: data.attr[1] + (data.attr[3] ?? 0) }] : [];
      })
      .sort((one, other) => other.temp.stars - one.temp.stars || other.total - one.total);
  }

  /** Chooses an offer. */
  setInfo({ data, index }: HelpOffer): void {
    if (index === this.select_pos) return;
    const { view } = this;
    this.select_pos = index;
    this.chosen.show(data.id);
    view.txt_name.text = EnumToString.getPlayerName(data.name);
    for (const cell of view.list.cells) (cell as FriendHelpRender).mark(true);
  }
}
