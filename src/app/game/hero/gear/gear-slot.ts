import type { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import type { UIObject } from '#platform/ui/ui-object';

/** Milliseconds for which the light runs around a slot. */
const lightTime = 1200;

/** Shows the piece in a slot, and whether the bag has something better. */
export class GearSlot {
  private heroId: Int64 = 0;
  private refId = 0;

  /** @param plus - shown if there is something better */
  constructor(
    private readonly cell: ViewGoods,
    private readonly plus?: UIObject,
  ) {}

  /**
   * Shows a piece. It lights up if the same hero has just put it on.
   *
   * @param refId - id of the goods; 0 for an empty slot
   */
  show(heroId: Int64, refId: number, hasBetter = false): void {
    const differs = refId !== this.refId;
    const isNew = differs && heroId === this.heroId;
    this.heroId = heroId;
    this.refId = refId;
    this.cell.visible = !!refId;
    if (this.plus) this.plus.visible = hasBetter;
    // Updating the same piece would end the light.
    if (refId && differs) this.cell.updateByRefId(refId);
    if (refId && isNew) void playGlow(this.cell);
  }
}

/** Plays a light around a cell that has changed. */
export async function playGlow(cell: Pick<ViewGoods, 'getViewItem'>): Promise<void> {
  const item = cell.getViewItem();
  await item.addCustomEffCom();
  await FW.Task.delay(lightTime);
  if (!item.destroyed) item.removeCustomEffCom();
}
