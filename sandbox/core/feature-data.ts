/** What features keep beside the records, each under a name of its own. It is saved, so it has to be JSON. */
export class FeatureData {
  private readonly original = new Map<string, string>();
  private hasNewNames = false;

  /** @param onAccess told whenever data is handed out, since it may be changed then */
  constructor(
    private readonly data: Record<string, unknown>,
    private readonly onAccess: () => void,
  ) {}

  /** The data under a name. It may be changed as any object. */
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

  /** Makes all changes final. Gives whether there are any. */
  commit(): boolean {
    const isSame = ([name, json]: [string, string]) => JSON.stringify(this.data[name]) === json;
    const isChanged = this.hasNewNames || ![...this.original].every(isSame);
    this.original.clear();
    this.hasNewNames = false;
    return isChanged;
  }

  /** Puts everything back as it was when last settled. */
  rollBack(): void {
    for (const [name, json] of this.original) this.data[name] = JSON.parse(json);
    this.original.clear();
  }

  toJSON(): unknown {
    return this.data;
  }
}
