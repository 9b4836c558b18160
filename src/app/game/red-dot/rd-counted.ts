import { RedDotBase } from './red-dot-base';
import type { RedDotType } from './red-dot-type';

/** A number, whether something is possible, or a model's answer to that. A feature that is not built gives nothing. */
type Count = number | boolean | { readonly num: number } | undefined;

/** A badge that is counted from what models and records say. */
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
