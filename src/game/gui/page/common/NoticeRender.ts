/*
 * Builds one notice for the board: title and marked-up text go into a view whose background is
 * stretched to the height the text turned out to have.
 */
import { Node } from '../../../../engine';
import type { Row } from '../../../data/Template';
import { createView } from '../../base/createView';
import { TextFieldU } from '../../component/TextFieldU';

/** Room below the text. */
const MARGIN = 24;

/** One notice, as high as its text. */
export class NoticeRender extends Node {
  constructor({ title, notice }: Row<'tb_version'>) {
    super();
    const { lb_title, lb_txt, img_bg } = this.addChild(createView('component.GongGao_TUI'));
    lb_title.text = title;
    const [, height] = TextFieldU.setHtmlText(lb_txt, notice)!;
    img_bg.height = lb_txt.y + height + MARGIN;
    // NoticePage stacks the notices by this height, so it has to be final when the constructor
    // returns.
    this.setSize(img_bg.width, img_bg.height);
  }
}
