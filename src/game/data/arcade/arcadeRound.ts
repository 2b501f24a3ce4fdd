/* A round in the shooting gallery, from the ticket to its result. What the page may do follows from where the round is. */

export type RoundState = 'start' | 'waiting' | 'entering' | 'playing' | 'held' | 'ended' | 'result' | 'leaving';
/**
 * A ticket was paid; the round has begun at the server; the gun is up; bullets are short, and the page that sells them has closed;
 * time or bullets are over; the server knows it; the result was seen; the screen has slid out.
 */
export type RoundEvent = 'join' | 'begun' | 'ready' | 'short' | 'bought' | 'over' | 'confirmed' | 'seen' | 'gone';

interface Rules {
  /** Its clock runs. */
  clock?: true;
  /** Prizes ride, and new ones come. */
  rides?: true;
  /** A press shoots. */
  shoots?: true;
  /** Bullets in the air hit. */
  hits?: true;
  /** Where it goes on. What comes at another time means nothing. */
  next: { readonly [Event in RoundEvent]?: RoundState };
}

export const rounds: { readonly [State in RoundState]: Rules } = {
  start: { rides: true, next: { join: 'waiting' } },
  waiting: { rides: true, next: { begun: 'entering' } },
  entering: { clock: true, rides: true, next: { ready: 'playing' } },
  playing: { clock: true, rides: true, shoots: true, hits: true, next: { short: 'held', over: 'ended' } },
  held: { rides: true, hits: true, next: { bought: 'playing' } },
  ended: { next: { confirmed: 'result' } },
  result: { next: { seen: 'leaving' } },
  leaving: { next: { gone: 'start' } },
};
