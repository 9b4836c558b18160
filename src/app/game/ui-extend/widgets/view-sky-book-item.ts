/*
 * Shows a stratagem by its id and hands its optional star and count to the base widget.
 */
import { ViewItemBase } from './view-item-base';

/** A stratagem of the sky book. */
export class ViewSkyBookItem extends ViewItemBase {
  static override readonly __cname = 'ViewSkyBookItem';

  updateByRefId(refId: number, count?: number, star?: number): void {
    this.showGoods(refId);
    this.setStar(star);
    this.setCount(count);
  }
}
