/*
 * Lists the pairs of guilds in a war and draws the pair of the player's guild in a separate row. A
 * single request on opening fills `pairs`, and `updateView` draws from that field, so a change of
 * the server group data causes a redraw without a new request. The state on a row comes from the
 * phase of the war, not from the pair.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import type { CmdGuildwarGuildVs } from '#app/generated/messages';
import { DelayUtil } from '#framework/delay-util';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { warPhase } from './phase';

/** List of the guilds that fight each other in this war. */
export class GuildWarBattleList extends GameLayerProxy {
  override getUIClass = () => LayerGuildWarBattleList;
  override getUrl = () => 'ui://联盟/组件_联盟_联盟争霸_对战列表';
}

/**
 * Phases without an entry, and the lack of a phase, end up as 已结束 in `showPair`.
 */
const states: Readonly<Record<string, string | undefined>> = { start: '进行中', match: '未开始' };

class LayerGuildWarBattleList extends GameLayer<GuildWarBattleList> {
  override readonly closesForOthers = true;

  private pairs: readonly CmdGuildwarGuildVs[] = [];

  override init(): void {
    const { com } = this;
    com
      .tm('list', List)
      .initVirtualList(this, (_index, row, pair: CmdGuildwarGuildVs) => showPair(row, pair));
    com
      .tm('btn_help')
      .setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.lianmengzhengbaliebiao));
    // Stays hidden until `updateView` has found a pair for it.
    com.tm('com_my').visible = false;
    void this.request();
  }

  override enter(): void {
    this.listen(DI.CacheMgr.changed, 'CmdServerGroupVO', () =>
      DelayUtil.addDelayCallFunc(this.updateView, 'updateView', this),
    );
  }

  private async request(): Promise<void> {
    const answer = await DI.ModelMgr.ModelGuildWar.CmdGuildwarBattleListCSReqMsg();
    if (!answer || !this.isValid) return;
    this.pairs = answer.vs;
    this.updateView();
  }

  /** The player's own guild has a row of its own, and always stands on the left. */
  private updateView(): void {
    // The redraw after a cache change is delayed, so the layer may have closed by the time this
    // runs.
    if (!this.isValid) return;
    const guild = DI.CacheMgr.getCmdPlayer()?.guildId;
    // Without a guild id nothing matches, so the own row is hidden and the list shows all pairs.
    const own = this.pairs.find(({ left, right }) => guild && [left.id, right.id].includes(guild));
    const row = this.com.tm('com_my', Component);
    row.visible = !!own;
    // For guild 7, a pair with 3 on the left and 7 on the right is drawn as 7 against 3. The swap
    // builds a new object and leaves the one in `pairs` as it was, so the filter below still finds
    // it by identity.
    if (own) showPair(row, own.left.id === guild ? own : { left: own.right, right: own.left });
    this.com.tm('list', List).update(this.pairs.filter(pair => pair !== own));
  }
}

function showPair(row: Component, { left, right }: CmdGuildwarGuildVs): void {
  for (const [at, { guildName, serverName }] of [left, right].entries()) {
    row.tm2(`lb_name_${at + 1}`).text = guildName;
    row.tm2(`lb_server_${at + 1}`).text = `【${serverName}】`;
    row.tm2(`lb_rank_${at + 1}`).visible = false;
  }
  row.setSelectedPage('状态', states[warPhase() ?? ''] ?? '已结束');
}
