import { Operation_Fields } from '../../../hanlder/Operation_Fields';
import { result } from '../../../hanlder/results';
import { Picture, type Node, type PointerHit, type RichText, type ScrollPanel, type TextInput } from '../../../engine';
import type { GameApp } from '../../../GameApp';
import { HtmlFormat } from '../../../utils/HtmlFormat';
import { L } from '../../../utils/L';
import { StringU } from '../../../utils/StringU';
import { TeaStyle } from '../../../utils/TeaStyle';
import { EnumToString } from '../../data/EnumToString';
import { Template } from '../../data/Template';
import type { PageScope } from '../base/PageScope';
import { writtenIn } from './NameInput';
import { TweenBtnEff } from './TweenBtnEff';
import { Path } from '../../PathConst';

/** Texts: what an empty field says, too many faces, how long to wait. */
const HINT = 121;
const TOO_MANY = 117;
const WAIT = 124;
/** A tip for lines that say nothing. */
const NOTHING = 54;

/** What the server says of a line that it doesn't take: its words won't do, or it came too soon. */
const { OPRATE_CHAT, OPRATE_CHAT_ERROR_CONTENT, OPRATE_CHAT_COOLING } = Operation_Fields;
const REFUSED = [OPRATE_CHAT_ERROR_CONTENT, OPRATE_CHAT_COOLING].map((reason) => result(OPRATE_CHAT, reason));

/** How many faces there are. */
const FACES = 32;
/** How many stand in a row. */
const COLUMNS = 8;
/** How many a line may have. */
const MOST = 5;
const FIRST = 25;
const STEP_X = 67;
const STEP_Y = 60;

export interface ChatInputView {
  txt_input: TextInput;
  btn_face: Node;
  /** Opens above its button, with the faces in its panel. */
  box_face: Node;
  panel_face: ScrollPanel;
  btn_send: Node;
  /** Stands in the place of the field while the player has to wait. */
  lab_cool?: RichText;
}

/** Where a player writes a line: a field with a limit, faces, and a pause between two lines. */
export class ChatInput {
  /** Seconds to wait before the next line. */
  private left = 0;
  /** The last line that was sent, and whether the server has got it. */
  private last = { line: '', arrived: () => true };

  constructor(
    private readonly app: GameApp,
    private readonly scope: PageScope,
    private readonly view: ChatInputView,
    private readonly limit: number,
    /** Lets the player write again at once when a line was refused. */
    free: () => void = () => {},
  ) {
    const { txt_input: field, btn_face, box_face } = view;
    field.maxChars = limit;
    field.prompt = ChatInput.DEFAULT_TEXT;
    box_face.visible = false;
    this.layFaces();
    scope.click(btn_face, () => {
      box_face.visible = !box_face.visible;
      if (box_face.visible) TweenBtnEff.openBox(box_face);
    });
    // Nobody should have to type again what was refused, or what a broken connection has swallowed.
    scope.on(app.network, 'close', () => this.takeBack());
    for (const refused of REFUSED) scope.result(refused, () => void (this.takeBack() && free()));
    scope.on(app.uiRoot, 'press', ({ target }: PointerHit) => {
      if (!isIn(target, box_face) && !isIn(target, btn_face)) box_face.visible = false;
    });
  }

  /** What an empty field says. */
  static get DEFAULT_TEXT(): string {
    return L.GetLang(HINT);
  }

  get text(): string {
    return this.view.txt_input.text;
  }

  set text(text: string) {
    this.view.txt_input.text = text;
  }

  get waits(): boolean {
    return this.left > 0;
  }

  get isBlank(): boolean {
    return StringU.isEmpty(this.text) || this.text === ChatInput.DEFAULT_TEXT;
  }

  /** Says so if there are more faces in the line than one may have. */
  refusesFaces(): boolean {
    if (faceCount(this.text) <= MOST) return false;
    this.app.uiRoot.topUnder.showTip(L.GetLang(TOO_MANY));
    return true;
  }

  /** The line as it is to be sent. Where there is none the player reads why. Without a connection it stays where it is. */
  take(): string | undefined {
    if (this.waits || !this.app.network.connected || this.refusesFaces()) return undefined;
    return writtenIn(this.app, this.view.txt_input, NOTHING);
  }

  /** Puts a line back that was sent last and that nobody has got. Says whether there is one. */
  private takeBack(): boolean {
    if (this.last.arrived()) return false;
    this.text ||= this.last.line;
    return true;
  }

  /** Empties the field after a line was sent. */
  clear(): void {
    this.view.txt_input.blur();
    this.last = { line: this.text, arrived: this.app.network.follow() };
    this.text = '';
  }

  /** Shows for how many seconds the player has to wait, or the field again. */
  wait(left: number): void {
    const { txt_input, lab_cool, btn_send, btn_face } = this.view;
    this.left = Math.max(0, left);
    txt_input.visible = !this.waits;
    btn_send.disabled = btn_face.disabled = this.waits;
    if (!lab_cool) return;
    lab_cool.visible = this.waits;
    lab_cool.text = this.waits ? L.GetLang(WAIT, HtmlFormat.addHtmlColor(`${this.left}`, TeaStyle.COLOR_RED)) : '';
  }

  private layFaces(): void {
    const { panel_face: panel } = this.view;
    for (let face = 0; face < FACES; face++) {
      const place = { x: FIRST + STEP_X * (face % COLUMNS), y: FIRST + STEP_Y * Math.floor(face / COLUMNS) };
      const picture = panel.addChild(
        Object.assign(new Picture(`${Path.ui}face/face_${face}.png`), { ...place, anchorX: 0.5, anchorY: 0.5, width: 52, height: 48 }),
      );
      this.scope.click(picture, () => this.add(Template.getExpressionTempById(face + 1)?.word ?? ''));
    }
  }

  private add(word: string): void {
    this.view.box_face.visible = false;
    if (faceCount(this.text) >= MOST) this.app.uiRoot.topUnder.showTip(L.GetLang(TOO_MANY));
    else if (this.text.length + word.length <= this.limit) {
      this.text += word;
      this.view.txt_input.emit('change' as never);
    }
  }
}

const faceCount = (line: string): number => line.match(EnumToString.LABEL_BQ)?.length ?? 0;

const isIn = (node: Node | null, box: Node): boolean => !!node && (node === box || isIn(node.parent as Node | null, box));
