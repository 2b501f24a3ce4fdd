import { md5 } from 'js-md5';
import type { ByteArray } from '../core/obj/ByteArray';

/** MD5 digests as 32 hexadecimal digits. */
export class MD5 {
  static hash(text: string): string {
    return md5(text);
  }

  /** The digest of a whole buffer, which is read to its end. */
  static hashBinary(buffer: ByteArray): string {
    const digest = md5(buffer.buffer.subarray(0, buffer.length));
    buffer.position = buffer.length;
    return digest;
  }

  /** @public */
  static hashBytes(buffer: ByteArray): string {
    return MD5.hashBinary(buffer);
  }
}
