/** An object that can be told by its guid. */
interface Named {
  readonly guid: string;
}

/** Files objects under patterns of their guids, each under the first that matches. */
export class StringIndexer<T extends Named = Named> {
  private files: { text: string; pattern: RegExp; objects: T[] }[] = [];

  /** Adds a pattern unless it is there; returns its number. @public */
  createIndex(pattern: string): number {
    const present = this.getIndex(pattern);
    return present >= 0 ? present : this.files.push({ text: pattern, pattern: new RegExp(pattern), objects: [] }) - 1;
  }

  getIndex(pattern: string): number {
    return this.files.findIndex((file) => file.text === pattern);
  }

  /** @public */
  releaseIndex(pattern: string): void {
    const index = this.getIndex(pattern);
    if (index >= 0) this.files.splice(index, 1);
  }

  /** Number of the first pattern that a guid matches, or -1. */
  test(guid: string): number {
    return this.files.findIndex((file) => file.pattern.test(guid));
  }

  insert(object: T): void {
    const objects = this.get(this.test(object.guid));
    if (objects && !objects.includes(object)) objects.push(object);
  }

  remove(guid: string): void {
    const objects = this.get(this.test(guid));
    const at = objects?.findIndex((object) => object.guid === guid) ?? -1;
    if (at >= 0) objects!.splice(at, 1);
  }

  query(pattern: string): T[] | null {
    return this.get(this.getIndex(pattern));
  }

  get(index: number): T[] | null {
    return this.files[index]?.objects ?? null;
  }

  Clear(): void {
    this.files = [];
  }
}
