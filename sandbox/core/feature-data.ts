/** Data that features store beside the records, by name. Must be JSON, since it is saved. */
export class FeatureData {
  private readonly original = new Map<string, string>();
  private hasNewNames = false;

  /**
   * @param onAccess called when data is read for the first time since the last commit, since the caller may change it
   */
  constructor(
    private readonly data: Record<string, unknown>,
    private readonly onAccess: () => void,
  ) {}

  /** Returns the data with this name. The caller may change it. */
  get<Data extends object>(name: string, initial: () => Data): Data {
    if (this.data[name] === undefined) {
      this.data[name] = initial();
      this.hasNewNames = true;
    }
    if (!this.original.has(name)) {
      this.original.set(name, JSON.stringify(this.data[name]));
      this.onAccess();
    }
    return this.data[name] as Data;
  }

  /** Accepts all changes. Returns whether there were any. */
  commit(): boolean {
    const isSame = ([name, json]: [string, string]) => JSON.stringify(this.data[name]) === json;
    const isChanged = this.hasNewNames || ![...this.original].every(isSame);
    this.original.clear();
    this.hasNewNames = false;
    return isChanged;
  }

  /** Undoes all changes since the last commit. */
  rollBack(): void {
    for (const [name, json] of this.original) this.data[name] = JSON.parse(json);
    this.original.clear();
  }

  toJSON(): unknown {
    return this.data;
  }
}
