import type { DuanWei_TSUI } from '../../../../ui';
import { Page } from '../../base/Page';

/** A title and a few words, until the player has read them. */
export abstract class PlainNotice extends Page<DuanWei_TSUI> {
  protected override scene = 'DuanWei_TSUI' as const;

  protected say(title: string, words: string): void {
    this.view.txt_title.text = title;
    this.view.txt_desc.text = words;
  }
}
