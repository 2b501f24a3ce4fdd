/** Reads and writes bits, bytes and halves inside one 32-bit number. A place outside it wraps around. */
export class ByteArrayU {
  static readonly MAX_UINT_BIT = 32;
  static readonly MAX_UINT_BYTE = 4;
  static readonly MAX_UINT_UINT16 = 2;
  static readonly MAX_INDEX_BIT = 31;
  static readonly MAX_INDEX_BYTE = 3;
  static readonly MAX_INDEX_UINT16 = 1;
  static readonly MASK_BIT = 1;
  static readonly MASK_BYTE = 255;
  static readonly MASK_UINT16 = 65535;
  static readonly MASK_UINT32 = 4294967295;

  static GetBit(value: number, i: number): boolean {
    return ((value >> (i & ByteArrayU.MAX_INDEX_BIT)) & 1) === 1;
  }

  static SetBit(value: number, i: number, flag: boolean): number {
    return put(value, i & ByteArrayU.MAX_INDEX_BIT, ByteArrayU.MASK_BIT, flag ? 1 : 0);
  }

  static GetByte(value: number, i: number): number {
    return (value >> ((i & ByteArrayU.MAX_INDEX_BYTE) * 8)) & ByteArrayU.MASK_BYTE;
  }

  static SetByte(value: number, i: number, byte: number): number {
    return put(value, (i & ByteArrayU.MAX_INDEX_BYTE) * 8, ByteArrayU.MASK_BYTE, byte);
  }

  static GetUInt16(value: number, i: number): number {
    return (value >> ((i & ByteArrayU.MAX_INDEX_UINT16) * 16)) & ByteArrayU.MASK_UINT16;
  }

  static SetUInt16(value: number, i: number, half: number): number {
    return put(value, (i & ByteArrayU.MAX_INDEX_UINT16) * 16, ByteArrayU.MASK_UINT16, half);
  }

  /** How many of the low n bits are set; of all 32 without n. */
  static GetBitCount(value: number, n = -1): number {
    let count = 0;
    for (let bits = low(value, n); bits; bits &= bits - 1) count++;
    return count;
  }

  /** How many of the low n bits are clear; of all 32 without n. @public */
  static GetUnBitCount(value: number, n = -1): number {
    return (n < 0 || n > 32 ? 32 : n) - ByteArrayU.GetBitCount(value, n);
  }
}

const put = (value: number, shift: number, mask: number, part: number) => (value & ~(mask << shift)) | ((part & mask) << shift);
const low = (value: number, n: number) => (n < 0 || n >= 32 ? value : value & ((1 << n) - 1));
