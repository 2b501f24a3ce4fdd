/** The colours of texts. */
export class TeaStyle {
  static readonly COLOR_DEFAULT = '#393939';
  static readonly COLOR_GREEN = '#07ab6b';
  static readonly COLOR_RED = '#d01818';
  static readonly COLOR_GRAY = '#777777';
  static readonly COLOR_ORANGE = '#ff8501';
  static readonly COLOR_BLACK = '#000000';
  static readonly COLOR_WHITE = '#ffffff';
  static readonly COLOR_CHENG = '#fa7c00';
  /** By quality, from 0: white, green, blue, purple, orange, red. */
  static readonly COLOR_QUALITYS: readonly string[] = ['#ffffff', '#07ab6b', '#0078ff', '#cc00ff', '#fa7c00', '#d01818'];

  /** What is not enough, and the colours of quality, on dark grounds and on buttons. */
  static readonly LIGHT_RED = '#ff9a9a';
  static readonly LIGHT_QUALITYS: readonly string[] = ['#ffffff', '#52e09a', '#74bcff', '#e79bff', '#ffb45e', '#ff8a8a'];

  /** The colour of what is enough or done, or of what is not. */
  static verdict(good: boolean): string {
    return good ? TeaStyle.COLOR_GREEN : TeaStyle.COLOR_RED;
  }

  /** The colour of a price on a button, or on any dark ground. */
  static price(enough: boolean): string {
    return enough ? TeaStyle.COLOR_WHITE : TeaStyle.LIGHT_RED;
  }

  /** @public */
  static getQualityColor(index: number): string | undefined {
    return TeaStyle.COLOR_QUALITYS[index];
  }
}
