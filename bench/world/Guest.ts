/*
 * Plays a client inside the server's own process: requests are written by the game's codecs,
 * enciphered and handed straight to a session, with no network between. Replies are counted but
 * not decoded, so success is judged by the state of the player on the server. That is why entering
 * comes before making a film or anything else that needs the player.
 */
import { Encipher } from '../../src/core/Encipher';
import { ByteArray } from '../../src/core/obj/ByteArray';
import { EXTRA, rolesOf } from '../../src/game/data/film/filmCast';
import type { FilmScenarioInfo } from '../../src/game/data/film/filmRecords';
import { Template } from '../../src/game/data/Template';
import { codecs } from '../../src/hanlder/kind';
import { Protocols } from '../../src/hanlder/Protocols';
import { makeKey, openIdOf } from '../../server/Accounts';
import type { Player } from '../../server/Player';
import { Session } from '../../server/Session';
import type { World } from '../../server/World';

/** Somebody at a line, who sends the packets of the game and only counts what comes back. */
export class Guest {
  /** Bytes that have come. */
  heard = 0;

  private readonly encipher = new Encipher();
  private readonly written = new ByteArray();
  private readonly session: Session;

  constructor(
    private readonly world: World,
    private readonly account: string,
  ) {
    this.session = new Session(world, { send: (packet) => void (this.heard += packet.length), close: () => {} });
  }

  /**
   * Undefined until a login or a new character has succeeded; enter() checks this before it
   * returns.
   */
  get player(): Player {
    return this.session.player!;
  }

  /**
   * Fields that are not given keep the defaults of a new record, so a login needs to name only its
   * invite_type.
   */
  ask(kind: number, values: object = {}): void {
    this.written.reset();
    codecs[kind]!.write(this.written, { ...new codecs[kind]!.Record(), ...values });
    // Enciphering changes the packet in place, so it gets a copy and the shared stream stays out
    // of it.
    const packet = new ByteArray(this.written.buffer.slice());
    this.encipher.encipher_encode(packet);
    this.session.receive(packet.buffer);
  }

  /** From the key to the game; makes a character where there is none. */
  enter(): this {
    let key = {};
    this.world.act(() => (key = makeKey(this.world, openIdOf(this.account))));
    this.ask(Protocols.CMSG_GET_SESSION, key);
    this.ask(Protocols.CMSG_LOGIN, { invite_type: 255 });
    // An account that already has a character gets its player from the login, and this step is
    // skipped.
    if (!this.session.player) this.ask(Protocols.CMSG_CREATE_CHAR, { name: this.account, sex: 1, invite_type: 255 });
    if (!this.session.player) throw new Error(`${this.account} could not enter.`);
    return this;
  }

  leave(): void {
    this.ask(Protocols.CMSG_LOGOUT);
  }

  /** A film without stars, from the card to the cinemas. */
  makeFilm(): void {
    const { data } = this.player;
    this.ask(Protocols.CMSG_FILM_READY);
    const offers = JSON.parse(data.GetFilmAllScenarioInfo()) as FilmScenarioInfo[];
    this.ask(Protocols.CMSG_FILM_SCENARIO, { pos: 1, name: '大片' });
    // One extra for each role of the first offer, the one meant by pos 1 above; three roles give a
    // list of three.
    const cast = Array.from({ length: rolesOf(Template.getJubenTempById(offers[0].id)!) }, () => EXTRA);
    this.ask(Protocols.CMSG_FILM_ADD_STAR, { pos_info: JSON.stringify(cast) });
    // Where a friend helps, the first one will do.
    this.ask(Protocols.CMSG_FILM_HELP, { index: 1 });
    this.ask(Protocols.CMSG_FILM_SKILL, { skill_info: '[]' });
    // A whole number from 1 to 8.
    this.ask(Protocols.CMSG_FILM_SCENARIO_LIKE, { type: 1 + Math.floor(Math.random() * 8) });
    this.ask(Protocols.CMSG_FILM_END);
    this.ask(Protocols.CMSG_FILM_RESULT);
    // No step above looks at its answer, so a refused one shows up only here, as a day without a
    // film.
    if (!data.GetTodayFilmCount()) throw new Error(`${this.account} could not make a film: it stopped in state ${data.GetFilmState()}.`);
  }
}
