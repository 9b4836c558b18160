import type { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import type { UIObject } from '#platform/ui/ui-object';

/** Milliseconds for which light runs around a slot. */
const lightTime = 1200;

/** Shows what a hero wears in one place, and whether something better lies in the bag. */
export class GearSlot {
  private heroId: Int64 = 0;
  private refId = 0;

  /** @param plus - what says that there is something better */
  constructor(
    private readonly cell: ViewGoods,
    private readonly plus?: UIObject,
  ) {}

  /**
   * What the hero has just put on lights up; another hero does not.
   *
   * @param refId - the goods that he wears there; 0 for nothing
   */
  show(heroId: Int64, refId: number, hasBetter = false): void {
    const differs = refId !== this.refId;
    const isNew = differs && heroId === this.heroId;
    this.heroId = heroId;
    this.refId = refId;
    this.cell.visible = !!refId;
    if (this.plus) this.plus.visible = hasBetter;
    // To show the same again would put out the light.
    if (refId && differs) this.cell.updateByRefId(refId);
    if (refId && isNew) void lightUp(this.cell);
  }
}

/** Lets light run around a cell for a moment: something has changed in it. */
export async function lightUp(cell: Pick<ViewGoods, 'getViewItem'>): Promise<void> {
  const item = cell.getViewItem();
  await item.addCustomEffCom();
  await FW.Task.delay(lightTime);
  if (!item.destroyed) item.removeCustomEffCom();
}
