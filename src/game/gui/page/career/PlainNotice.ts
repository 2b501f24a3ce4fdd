import type { DuanWei_TSUI } from '../../../../ui';
import { Page } from '../../base/Page';

/** A title and a few words, until the player has read them. */
export abstract class PlainNotice extends Page<DuanWei_TSUI> {
  override init(): void {
    this.addChild(this.createView('DuanWei_TSUI'));
  }

  protected say(title: string, words: string): void {
    this.view.txt_title.text = title;
    this.view.txt_desc.text = words;
  }
}
