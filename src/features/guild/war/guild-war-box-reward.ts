/*
 * Shows the chests of a guild war and lets the player open one. An answer to the pool request goes
 * through `stateOf`, and the resulting state sets the page of the screen, decides whether a
 * countdown starts and affects what a click does. Opening a chest sends just its site; the list is
 * redrawn by a new request, which an event or a failed opening triggers.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdGuildwarPoolItem, CmdGuildwarPoolListCSRspMsg } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { fillCell } from '#app/widgets/goods/show-goods';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { warPhase } from './phase';

/** Chests that the guild has won in a war. Each member can open one. */
export class GuildWarBoxReward extends GameLayerProxy {
  override getUIClass = () => LayerGuildWarBoxReward;
  override getUrl = () => 'ui://联盟/组件_联盟_联盟争霸_战果宝箱';
}

/** Titles of the chests, by `type` of `guildwarPoolRef`. */
const titles: Readonly<Record<number, string | undefined>> = {
  1: '联盟争霸黄金宝箱',
  2: '联盟争霸白银宝箱',
  3: '联盟争霸青铜宝箱',
};

type State = '战斗中' | '可领取' | '已领取' | '不可领取';

class LayerGuildWarBoxReward extends GameLayer<GuildWarBoxReward> {
  override readonly closesForOthers = true;
  override readonly tables = ['guildwarPoolRef'] as const;

  /**
   * `init` shows this value, so the screen starts as not claimable until the first answer arrives.
   */
  private state: State = '不可领取';

  override init(): void {
    this.com.tm('list', List).initVirtualList(this, showChest, this.onClickChest);
    this.showState();
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.GUILD_WAR_BOX_SELECTED, this.request);
    this.listen(DI.DIEvent, DIEventType.GUILD_WAR_CLOSE_CACHE, this.request);
    void this.request();
  }

  private async request(): Promise<void> {
    const answer = await DI.ModelMgr.ModelGuildWar.CmdGuildwarPoolListCSReqMsg();
    // Without an answer the screen keeps its last state and list.
    if (answer && this.isValid) this.updateView(answer);
  }

  private updateView({ item, endTime }: CmdGuildwarPoolListCSRspMsg): void {
    this.state = stateOf(item);
    this.showState();
    this.com.tm('list', List).update(item);
    // The title and the countdown matter only while a chest can still be claimed.
    if (this.state !== '可领取') return;
    // The first chest gives the title for the whole screen. It exists here, because `stateOf`
    // never returns 可领取 for an empty list. A missing table row counts as type 1, and a type
    // without a title gives an empty text.
    const { type = 1 } = DI.Ref.RefMgrguildwarPoolRef.getRef('refId', item[0]?.refId) ?? {};
    this.com.tm('lb_title').text = FW.G_W(titles[type] ?? '');
    showTimeLeft(this, this.com.tm('lb_time'), endTime, {
      write: seconds => StringUtil.format(FW.G_W('请在{0}内领取宝箱'), TimeUtil.timeSec2HMSStr4(seconds)),
      // The new request replaces the claimable state with whatever the server reports after the
      // deadline.
      onEnd: () => {
        DI.showTipFW('自动领取宝箱');
        void this.request();
      },
    });
  }

  private showState(): void {
    this.com.setSelectedPage('状态', this.state);
  }

  private onClickChest(_index: number, _cell: Component, { open, site }: CmdGuildwarPoolItem): void {
    // The player's own claim is tested first, so a player who has opened a chest gets this tip on
    // closed chests as well.
    if (this.state === '已领取') DI.showTipFW('您已开启过宝箱');
    else if (open) DI.showTipFW('此宝箱已开启');
    else void this.askOnce(() => this.open(site));
  }

  /**
   * Does nothing more on success; the redraw is left to the listener for GUILD_WAR_BOX_SELECTED.
   */
  private async open(site: number): Promise<void> {
    const isOpened = await DI.ModelMgr.ModelGuildWar.CmdGuildwarPoolSelectCSReqMsg(site);
    // Another member may have been faster, so show which chests are left.
    if (!isOpened) await this.request();
  }
}

/**
 * The phase comes first: during `start` the chests aren't looked at. In phase `end`, a list in
 * which one chest carries the player's id gives 已领取, a list without it 可领取, and an empty list
 * 不可领取.
 */
function stateOf(chests: readonly CmdGuildwarPoolItem[]): State {
  const phase = warPhase();
  if (phase === 'start') return '战斗中';
  if (phase !== 'end' || !chests.length) return '不可领取';
  const own = DI.CacheMgr.getCmdPlayer()?.playerId;
  return chests.some(({ playerId }) => playerId === own) ? '已领取' : '可领取';
}

function showChest(_index: number, cell: Component, { open, refId, playerName }: CmdGuildwarPoolItem): void {
  cell.setSelectedPage('状态', open ? '开启' : '未开启');
  if (!open) return;
  cell.tm('lb_name').text = playerName;
  // The cell has room for one item, so it shows the first entry of the reward. Without a table row
  // the icon isn't filled.
  const [content] = DI.Ref.RefMgrguildwarPoolRef.getRef('refId', refId)?.reward ?? [];
  if (content) fillCell(cell.tm('com_icon'), content);
}
