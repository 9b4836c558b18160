/*
 * Shows one line per ranking, with its leader, and leads on to the ranking itself or to its
 * rewards. `init` sets up the list and starts `load`, which joins the table of rankings with the
 * leaders cached in `ModelRank`. `showLine` then fills a row whenever the list draws it. A change
 * of the badges only redraws the rows and loads nothing.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import { CmdRankType, CmdRedPointType } from '#app/generated/enums';
import type { CmdRankDataInfo } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { showAvatar } from '#app/widgets/players/show-avatar';
import { ViewGuildItem } from '#app/widgets/players/view-guild-item';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { extraOf } from './extra-of';
import { RankReward } from './rank-reward';

/** List of all rankings with their leaders. */
export class RankMain extends GameLayerProxy {
  override getUIClass = () => LayerRankMain;
  override getUrl = () => 'ui://排行榜/组件_排行榜';
}

interface Line extends RefRow<'rankConfigRef'> {
  /** `null` if the ranking is empty. */
  first: CmdRankDataInfo | null;
}

class LayerRankMain extends GameLayer<RankMain> {
  override readonly tables = ['rankConfigRef', 'guildIconRef'] as const;
  override readonly closesForOthers = true;

  private list!: List;

  override init(): void {
    this.list = this.com.tm('list', List);
    this.list.initVirtualList(this, this.showLine, (_index, _row, { type }: Line) => {
      DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
      DI.CtrlMgr.CtrlRank!.showLayerRank(type);
    });
    // Not awaited, so the screen opens with an empty list that fills when the answer arrives.
    void this.load();
  }

  override enter(): void {
    watchBadges(this, [RedDotType.RDRankAll], () => this.list.refreshVirtualList());
  }

  private async load(): Promise<void> {
    const { ModelRank } = DI.ModelMgr;
    await ModelRank.requestCmdRankInfo();
    // The screen may have been closed during the request. If the request failed, the leaders
    // cached earlier are shown.
    if (!this.isValid) return;
    const items = ModelRank.getTlCmdRankItem() ?? [];
    // The table sets the order of the lines. Rankings that the server doesn't report are dropped,
    // while reported ones without a leader stay, with `first` as `null`.
    const lines = DI.Ref.RefMgrrankConfigRef.getRefAll().flatMap((row): Line[] => {
      const item = items.find(({ type }) => type === row.type);
      return item ? [{ ...row, first: item.info }] : [];
    });
    this.list.update(lines);
  }

  private showLine(_index: number, row: Component, { type, img, name, unit, first }: Line): void {
    const { ModelRank, ModelRedDot } = DI.ModelMgr;
    const isGuild = type === CmdRankType.Guild;
    // An entry of the guild ranking describes the guild in `extInfo`. For an empty ranking
    // `extraOf` returns an empty object, so the fields below fall back to their defaults.
    const guild = isGuild ? extraOf(first) : {};
    row.tm('icon').icon = ResourceMgr.handlePath(img);
    row.tm('title').text = FW.G_W(name);
    row.setSelectedPage('头像类型', isGuild ? '联盟' : '玩家');
    // A guild counts as leader only if it has an emblem to show.
    row.setSelectedPage('第一', !!first && (!isGuild || !!guild.headRefId));
    row.setSelectedPage('奖励', ModelRank.isRankTypeHasRewardInRef(type));
    row.setSelectedPage('红点', !!ModelRedDot.getCmdRemind(CmdRedPointType.rank_reward, type)?.number);
    row.tm('text_playerName').text = isGuild ? (guild.name ?? '') : (first?.info?.name ?? '');
    row.tm('text_unit').text = FW.G_W(unit);
    row.tm('text_power').text = String(first?.playerScore ?? 0);
    if (isGuild) row.tm('com_guild', ViewGuildItem).updateByRefId(guild.headRefId);
    else showAvatar(row.tm('com_head'), first?.info, false);
    // The list reuses its rows, so the handler is replaced at each drawing to match the ranking
    // now shown.
    row.tm('img_box').setClick(() => this.openRewards(type));
  }

  private async openRewards(type: CmdRankType): Promise<void> {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    const answer = await DI.ModelMgr.ModelRank.requestCmdRankRewardInfo(type);
    // The panel reads the rewards from the cache of `ModelRank`, so it opens only after they have
    // arrived, and only if this screen is still there.
    if (answer && this.isValid) this.proxy.addPanel(RankReward, type);
  }
}
