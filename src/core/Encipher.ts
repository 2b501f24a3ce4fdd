import { MathU } from '../utils/MathU';
import { MD5 } from '../utils/MD5';
import { ByteArray } from './obj/ByteArray';
import { settings } from './settings';

/** Scrambles the packets of one connection, or makes them readable again: both are the same work. */
export class Encipher {
  readonly PROTO_TEA_C2S = settings.PROTO_TEA_C2S;
  readonly PROTO_MD5_KEY = settings.PROTO_MD5_KEY;
  /** The present key. It changes with every packet. */
  private xor_key_c2s = 0;

  constructor() {
    this.encipher_init(this.PROTO_TEA_C2S);
  }

  /** Makes the key from a text: the first four letters of its digest. */
  encipher_init(text: string): void {
    const digest = new ByteArray();
    digest.writeUTFBytes(MD5.hash(text));
    this.xor_key_c2s = digest.getInt32(0);
  }

  /** Changes a packet in place. One of two bytes is a mere number and stays as it is, and so does the key. */
  encipher_encode(packet: ByteArray): number {
    if (packet.length === 2) return 0;
    const words = packet.length >> 2;
    for (let word = 0; word < words; word++) packet.setInt32(word, packet.getInt32(word) ^ this.xor_key_c2s);
    this.xor_key_c2s = MathU.toInt(this.xor_key_c2s + settings.KEY_ADDEND);
    return 0;
  }

  /** Makes a new key from data. @public */
  encipher_reset(data: ByteArray): void {
    this.encipher_init(MD5.hashBinary(data) + this.PROTO_MD5_KEY);
  }
}
