import { firstNumber } from './rd-all-base';
import { RedDotBase } from './red-dot-base';
import type { RedDotType } from './red-dot-type';

/** A badge above several of the same kind, one for each key: each day of an event, each camp. */
export class RDAllBase2 extends RedDotBase {
  private readonly allSubsRDs: readonly RedDotBase[];

  constructor(
    type: RedDotType,
    private readonly keys: readonly number[],
    makeRule: (key: number) => RedDotBase,
  ) {
    super(type);
    this.allSubsRDs = keys.map(makeRule);
  }

  getIndexs(): readonly number[] {
    return this.keys;
  }

  /** The rule at a position in the list of keys. */
  getRDSub(position: number): RedDotBase | undefined {
    return this.allSubsRDs[position];
  }

  override getRDSubByKey(key: number): RedDotBase | undefined {
    return this.allSubsRDs[this.keys.indexOf(key)];
  }

  /** The number of the first rule that has one. */
  override getNumber(): number {
    return firstNumber(this.allSubsRDs);
  }

  override getIsActive(): boolean {
    return this.allSubsRDs.some(rule => rule.getIsActive());
  }

  override updateChanged(): boolean {
    return this.allSubsRDs.some(rule => rule.updateChanged());
  }
}
