/**
 * Thrown by a rule that does not do what a client asks for. Nothing that the rule did until then stays. The client hears the result, if
 * one is given; what no honest client sends needs none.
 */
export class Refusal extends Error {
  constructor(
    readonly type = 0,
    readonly reason = 0,
    readonly data = '',
  ) {
    super(`Refused: ${type} ${reason} ${data}`);
  }

  /** The lines of the rules that led here, the innermost first. */
  get place(): string {
    const lines = [...(this.stack ?? '').matchAll(/server\/rules\/[^:]+:\d+/g)].map(([line]) => line);
    return lines.filter((line) => !line.includes('/index.')).join(', called at ');
  }
}

/** Thrown when a player has too little of an item to pay with. */
export class Shortage extends Refusal {
  constructor(readonly item: number) {
    super();
  }
}
