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

  /** The colour of what is enough or done, or of what is not. */
  static verdict(good: boolean): string {
    return good ? TeaStyle.COLOR_GREEN : TeaStyle.COLOR_RED;
  }

  static getQualityColor(index: number): string | undefined {
    return TeaStyle.COLOR_QUALITYS[index];
  }
}
