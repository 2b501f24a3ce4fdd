/**
 * Gives a class properties that in truth belong to one of its parts: `{ labelSize: 'fontSize' }` makes labelSize the part's fontSize.
 * An interface beside the class says so to the compiler.
 */
export function handOn<Owner>(owner: { prototype: Owner }, partOf: (owner: Owner) => object, properties: Record<string, string>): void {
  for (const [name, own] of Object.entries(properties)) {
    Object.defineProperty(owner.prototype, name, {
      get(this: Owner) {
        return (partOf(this) as Record<string, unknown>)[own];
      },
      set(this: Owner, value: unknown) {
        (partOf(this) as Record<string, unknown>)[own] = value;
      },
    });
  }
}
