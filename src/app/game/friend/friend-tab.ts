import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { whenCounted } from '#app/game/red-dot/show-badge';
import { CmdRedPointType } from '#app/generated/enums';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Base class of the tabs of the friends screen. */
export abstract class FriendTabProxy extends GameTabProxy {
  // biome-ignore lint/suspicious/noExplicitAny: each page lists something else
  abstract override getUIClass(): new () => FriendTab<any>;

  /** Reloads the list. */
  updateView(): void {
    if (this.ui?.isInit) void this.ui.updateView();
  }
}

/**
 * Base view of a tab with a list of players. Reloads the list when it is shown and after each of the player's actions.
 */
export abstract class FriendTab<Row> extends GameTab<FriendTabProxy> {
  override init(): void {
    this.com.tm('list', List).initVirtualList(this, this.showRow);
    // Points can be sent again each day.
    this.whenDayBegins(this.updateView);
    void this.updateView();
  }

  /** Reloads the list when the server reports a new number of gifts or requests. */
  override enter(): void {
    whenCounted(this, CmdRedPointType.friend, this.updateView);
  }

  async updateView(): Promise<void> {
    const rows = await this.request();
    if (this.isValid) this.show(rows ?? []);
  }

  /** Waits for an action and reloads the list. */
  protected async act(action: Promise<unknown>): Promise<void> {
    await action;
    if (this.isValid) await this.updateView();
  }

  /** Like {@link act}, for buttons that remove a row. The next row then moves below the finger. */
  protected decide(action: () => Promise<unknown>): Promise<void> {
    return this.decideOnce(() => this.act(action()));
  }

  protected abstract request(): Promise<readonly Row[] | undefined>;
  protected abstract show(rows: readonly Row[]): void;
  protected abstract showRow(index: number, row: Component, data: Row): void;

  protected showRows(rows: readonly Row[]): void {
    this.com.tm('list', List).update(rows);
  }

  /** Shows the current and the maximum number of players on the list. */
  protected showLimit(count: number, key: 'friendMax' | 'friendApply' | 'blckCount'): void {
    const most = DI.Ref.setting('friendConfigRef', key);
    this.com.tm('lb_limit').text = `${count}/${most}`;
  }

  /** Shows the player's friendship points, and updates them when they change. */
  protected watchPoints(): void {
    this.listen(DI.CacheMgr.changed, 'CmdPlayerVO', this.showPoints);
    this.showPoints();
  }

  private showPoints(): void {
    this.com.tm('lb_friendship').text = String(DI.ModelMgr.ModelFriend.getFriendShipNum());
  }
}
