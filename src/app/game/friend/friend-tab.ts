import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { whenCounted } from '#app/game/red-dot/show-badge';
import { CmdRedPointType } from '#app/generated/enums';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** A page of the friends screen. */
export abstract class FriendTabProxy extends GameTabProxy {
  // biome-ignore lint/suspicious/noExplicitAny: each page lists something else
  abstract override getUIClass(): new () => FriendTab<any>;

  /** Asks for its list anew. */
  updateView(): void {
    if (this.ui?.isInit) void this.ui.updateView();
  }
}

/** A list of players, which the server tells whenever it is shown and after whatever the player did there. */
export abstract class FriendTab<Row> extends GameTab<FriendTabProxy> {
  override init(): void {
    this.com.tm('list', List).initVirtualList(this, this.showRow);
    // Friends can be given something again.
    this.whenDayBegins(this.updateView);
    void this.updateView();
  }

  /** Others come, go and give at any time: the server counts what each list has. */
  override enter(): void {
    whenCounted(this, CmdRedPointType.friend, this.updateView);
  }

  async updateView(): Promise<void> {
    const rows = await this.request();
    if (this.isValid) this.show(rows ?? []);
  }

  /** Does something and asks for the list again. */
  protected async act(action: Promise<unknown>): Promise<void> {
    await action;
    if (this.isValid) await this.updateView();
  }

  protected abstract request(): Promise<readonly Row[] | undefined>;
  protected abstract show(rows: readonly Row[]): void;
  protected abstract showRow(index: number, row: Component, data: Row): void;

  protected showRows(rows: readonly Row[]): void {
    this.com.tm('list', List).update(rows);
  }

  /** Says how many there are and how many there can be. */
  protected showLimit(count: number, key: 'friendMax' | 'friendApply' | 'blckCount'): void {
    const most = DI.Ref.setting('friendConfigRef', key);
    this.com.tm('lb_limit').text = `${count}/${most}`;
  }

  /** Shows the player's friendship points, also when they change. */
  protected watchPoints(): void {
    this.listen(DI.CacheMgr.changed, 'CmdPlayerVO', this.showPoints);
    this.showPoints();
  }

  private showPoints(): void {
    this.com.tm('lb_friendship').text = String(DI.ModelMgr.ModelFriend.getFriendShipNum());
  }
}
