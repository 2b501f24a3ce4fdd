// Packages that come without types, or hide them.

declare module 'maxrects-packer/dist/maxrects-packer.mjs' {
  export * from 'maxrects-packer';
}

declare module 'subset-font' {
  /** A font file that holds only these letters. */
  export default function subsetFont(font: Buffer, letters: string, options: { targetFormat: 'truetype' | 'woff' | 'woff2' }): Promise<Buffer>;
}
