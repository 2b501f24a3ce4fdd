/**
 * What both ends of a connection must agree on. The key only keeps the game's requests from being read at a glance: everybody who has
 * the game has the key, so the server trusts nothing because of it.
 */
export const settings = {
  /** The key of every new connection is made from this text. */
  PROTO_TEA_C2S: '6f1d0c83a94be275d8e3570b1fa6c249',
  /** Joins in when a key is made from data. */
  PROTO_MD5_KEY: 'b27e94f05c1388dad6410ef97a3b5c62',
  /** Is added to the key after every scrambled packet. */
  KEY_ADDEND: 0x3c6ef35f,
};
