import { ViewExtend } from '#app/base/view-extend';

/** Page of the header after the player has pulled the list down. */
export enum RefreshStatus {
  idle = 0,
  refreshing = 2,
  finished = 3,
}

/**
 * Header of a list that can be pulled down to refresh.
 *
 * ```ts
 * const header = list.scrollPane.header as ScrollPaneHeader;
 * if (!header.readyToRefresh) return;
 * header.setRefreshStatus(RefreshStatus.refreshing);
 * list.scrollPane.lockHeader(header.sourceHeight);
 * ```
 */
export class ScrollPaneHeader extends ViewExtend {
  static readonly urls = ['ui://公用0组件/公用_组件_下拉刷新'];

  static readonly __cname = 'ScrollPaneHeader';

  /** Pixels to pull down for a refresh. Also the height of the header during it. */
  sourceHeight = 0;

  private status = RefreshStatus.idle;

  override setupAfterAdd(): void {
    this.sourceHeight = this.height;
  }

  /** Whether the list is pulled down far enough and no refresh is running. */
  get readyToRefresh(): boolean {
    return this.status === RefreshStatus.idle && this.height >= this.sourceHeight;
  }

  setRefreshStatus(status: RefreshStatus): void {
    this.status = status;
    this.showStatus();
  }

  protected override resized(growthX: number, growthY: number): void {
    super.resized(growthX, growthY);
    if (this.sourceHeight) this.showStatus();
  }

  private showStatus(): void {
    const page = this.status === RefreshStatus.idle && this.readyToRefresh ? 1 : this.status;
    this.setSelectedIndex('状态', page);
  }
}
