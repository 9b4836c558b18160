import { DI } from '#app/controller/di';
import { RedDotBase } from './red-dot-base';
import type { RedDotType } from './red-dot-type';

/** A badge that is lit while one of others is: that of a button behind which they stand. */
export class RDAllBase extends RedDotBase {
  constructor(
    type: RedDotType,
    readonly tlChildRedDotType: readonly RedDotType[],
  ) {
    super(type);
  }

  /** The number of the first badge that has one. */
  override getNumber(): number {
    return firstNumber(this.tlChildRedDotType.map(type => DI.ModelMgr.ModelRedDot.getRD(type)));
  }

  override getIsActive(): boolean {
    return this.tlChildRedDotType.some(type => DI.ModelMgr.ModelRedDot.getRD(type)?.getIsActive());
  }
}

/** The number of the first rule that has one. The others are not asked. */
export function firstNumber(rules: readonly (RedDotBase | undefined)[]): number {
  let sum = 0;
  for (const rule of rules) {
    sum += rule?.getNumber() ?? 0;
    if (sum > 0) break;
  }
  return sum;
}
