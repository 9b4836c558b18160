import { firstNumber } from './rd-all-base';
import { RedDotBase } from './red-dot-base';
import type { RedDotType } from './red-dot-type';

/** Parent of several similar badges, one for each key, such as a day of an event. */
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

  /** Returns the rule at an index of the list of keys. */
  getRDSub(position: number): RedDotBase | undefined {
    return this.allSubsRDs[position];
  }

  override getRDSubByKey(key: number): RedDotBase | undefined {
    return this.allSubsRDs[this.keys.indexOf(key)];
  }

  /** Returns the first number above 0. */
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
