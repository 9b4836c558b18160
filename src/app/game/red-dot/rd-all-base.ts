import { DI } from '#app/controller/di';
import { RedDotBase } from './red-dot-base';
import type { RedDotType } from './red-dot-type';

/** Badge that is lit while any of its children is, such as that of a button that opens several pages. */
export class RDAllBase extends RedDotBase {
  constructor(
    type: RedDotType,
    readonly tlChildRedDotType: readonly RedDotType[],
  ) {
    super(type);
  }

  /** Returns the first number above 0. */
  override getNumber(): number {
    return firstNumber(this.tlChildRedDotType.map(type => DI.ModelMgr.ModelRedDot.getRD(type)));
  }

  override getIsActive(): boolean {
    return this.tlChildRedDotType.some(type => DI.ModelMgr.ModelRedDot.getRD(type)?.getIsActive());
  }
}

/** Returns the first number above 0. Later rules aren't evaluated. */
export function firstNumber(rules: readonly (RedDotBase | undefined)[]): number {
  let sum = 0;
  for (const rule of rules) {
    sum += rule?.getNumber() ?? 0;
    if (sum > 0) break;
  }
  return sum;
}
