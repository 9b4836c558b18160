import { closeIfOpen } from '#app/utils/close-if-open';
import type { ItemInfo } from './item-info';

/** Stands in for the screen of a piece of gear as long as its feature brings none: the tips tell what the piece is. */
export class GearTips<Params> {
  /** @param refIdOf - finds the kind of the piece in what the screen is opened with */
  constructor(
    private readonly tips: ItemInfo,
    private readonly refIdOf: (params: Params) => number | undefined,
  ) {}

  load(params: Params): void {
    const resId = this.refIdOf(params);
    if (resId) this.tips.load({ cmdItem: { resId }, state: '简略' });
  }

  unload(): void {
    closeIfOpen(this.tips);
  }
}
