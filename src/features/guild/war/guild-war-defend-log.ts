/*
 * Shows who defends a stronghold and how the attacks on it went. The defenders come with the data
 * that the city screen passes in, so they appear at once, while the records need a request of
 * their own. A replay closes both this log and the city screen, but only after the battle report
 * has been shown.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type {
  CmdGuildwarDefRecord,
  CmdGuildwarPlayerInfoCSRspMsg,
  CmdMonsterVO,
} from '#app/generated/messages';
import { closeIfOpen } from '#app/utils/close-if-open';
import { TimeUtil } from '#app/utils/time-util';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Log of the attacks on a stronghold. Opens with the data of the stronghold. */
export class GuildWarDefendLog extends GameLayerProxy<CmdGuildwarPlayerInfoCSRspMsg> {
  override getUIClass = () => LayerGuildWarDefendLog;
  override getUrl = () => 'ui://联盟/组件_联盟_联盟争霸_防守日志';
}

class LayerGuildWarDefendLog extends GameLayer<GuildWarDefendLog> {
  override readonly closesForOthers = true;
  override readonly tables = ['guildwarPointRef'] as const;

  override init({ targetItem, targetMonsters }: CmdGuildwarPlayerInfoCSRspMsg): void {
    const { com } = this;
    com.tm('lb_power_defend').text = String(targetItem?.power ?? 0);
    showHeroes(com.tm('list_hero_defend', List), targetMonsters);
    // Has to precede the request, whose answer updates this list.
    com.tm('list', List).initVirtualList(this, this.showRecord);
    // Without a stronghold there is no holder to ask about, so no records are loaded.
    if (targetItem) void this.request(targetItem.playerId);
  }

  private async request(holder: number): Promise<void> {
    const answer = await DI.ModelMgr.ModelGuildWar.CmdGuildwarDefRecordListCSReqMsg(holder);
    // If the request fails, the list and the empty label stay as they are, so a failure isn't
    // presented as an empty log.
    if (!answer || !this.isValid) return;
    this.com.tm('list', List).update(answer.record);
    this.com.tm('lb_empty').visible = !answer.record.length;
  }

  private showRecord(_index: number, row: Component, record: CmdGuildwarDefRecord): void {
    const { playerId, playerName, power, winPlayerId, pointRefId, time, info, battleId } = record;
    row.tm('lb_name').text = playerName;
    row.tm('lb_power').text = StringUtil.format(FW.G_W('战力：{0}'), power);
    const way = FW.G_W(DI.Ref.RefMgrguildwarPointRef.getRef('refId', pointRefId)?.name ?? '');
    // `playerId` is the attacker. If it is 7 and `winPlayerId` is 7, the row reads 挑战成功; with
    // another winner it reads 挑战失败, followed by the name of the difficulty.
    const isWon = winPlayerId === playerId;
    row.tm('lb_difficulty').text = isWon ? FW.G_W('挑战成功') : `${FW.G_W('挑战失败')}【${way}】`;
    row.tm('lb_time').text = TimeUtil.time2String2_(time * 1000);
    showHeroes(row.tm('list_hero', List), info);
    // A record without a battle id has no report to fetch, so it offers no replay.
    row.tm('btn_replay').visible = !!battleId;
    row.tm('btn_replay').setClick(() => this.replay(battleId));
  }

  private async replay(battleId: string): Promise<void> {
    const { Modelbattle } = DI.ModelMgr;
    const isShown = await Modelbattle.cmdGetBattleReportReqMsg(battleId, enumBattleType.guildWar);
    // If no report is shown, the log stays open. If the player has closed the log in the meantime,
    // the city screen is left alone too.
    if (!isShown || !this.isValid) return;
    this.unload();
    closeIfOpen(DI.CtrlMgr.CtrlGuild!.GuildWarCityInfo);
  }
}

/**
 * Sets up the list again at each call, because the rows of the virtual list, and the hero lists
 * inside them, are reused for other records.
 */
function showHeroes(list: List, heroes: readonly CmdMonsterVO[]): void {
  list.init(undefined, (_index, cell: Component, hero: CmdMonsterVO) =>
    cell.tm('com_hero', ViewHeroItem).updateByVo(hero),
  );
  list.update(heroes);
}
