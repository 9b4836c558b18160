import { RedDotBase } from './red-dot-base';
import type { RedDotType } from './red-dot-type';

/** `undefined` for features that aren't built. */
type Count = number | boolean | { readonly num: number } | undefined;

/** Badge that the client counts from models and records. */
export class RDCounted extends RedDotBase {
  constructor(
    type: RedDotType,
    private readonly count: () => Count,
  ) {
    super(type);
  }

  override getNumber(): number {
    const count = this.count();
    return Number(typeof count === 'object' ? count.num : (count ?? 0));
  }
}
