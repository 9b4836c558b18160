import { ViewExtend } from '#app/base/view-extend';

/** What the header of a list says after the player has pulled it down. */
export enum RefreshStatus {
  idle = 0,
  refreshing = 2,
  finished = 3,
}

/**
 * Shows above a list while it is pulled down, and says what letting go will do.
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

  /** How far it must be pulled, which is also how high it stays while the list is refreshed. */
  sourceHeight = 0;

  private status = RefreshStatus.idle;

  override setupAfterAdd(): void {
    this.sourceHeight = this.height;
  }

  /** Whether it is pulled far enough and nothing is on its way yet. */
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
