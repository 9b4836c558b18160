/*
 * Shows one seat of the tournament and starts a battle for it. The layer first draws the seat's
 * guard from the reference tables, then requests the holders of the seats and redraws with the
 * answer. For a held seat, two more requests fill in the server name and the team. Answers can
 * arrive after the screen has closed, so the code checks isValid after each wait before it touches
 * the components. The click handler relies on the flags that the last refresh stored.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import { powerOf } from '#app/game/hero/hero-order';
import type { CmdPlayerInfo } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { TimeUtil } from '#app/utils/time-util';
import { showGoods } from '#app/widgets/goods/show-goods';
import { type HeroRecord, ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { lineUpToFight } from '#app/widgets/heroes/line-up-to-fight';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { List } from '#platform/ui/list';
import { playerOnSeat } from './seats';

/** One of the six seats: its holder, and his team. */
export class CulminationInfo extends GameLayerProxy<{
  refId: number;
  /** When the player can challenge again, in seconds. */
  endTime: number;
}> {
  override getUIClass = () => LayerCulminationInfo;
  override getUrl = () => 'ui://巅峰会武/组件_巅峰会武_个人信息';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/**
 * Serves both as the argument that selects the holder's team in showTeam and as the fight type in
 * fight.
 */
const { culmination } = enumBattleType;
const levelOfGuards = 100;

class LayerCulminationInfo extends GameLayer<CulminationInfo> {
  override readonly tables = ['culminationRef', 'culminationTypeRef', 'ornamentRef'] as const;
  override readonly closesForOthers = true;

  private _rank = 0;
  private _endTime = 0;
  /** Whether the player himself holds this seat. */
  private _isSelf = false;
  /** Tier of the player's own seat. 0 without one. */
  private _myType = 0;

  override init({ refId, endTime }: { refId: number; endTime: number }): void {
    const { com } = this;
    this._rank = refId;
    this._endTime = endTime;
    com.setSelectedPage('提审', DI.ModelMgr.ModelPublicData.isTiShenServer);
    com.tm('btn_fight').setClick(this.challenge, this);
    com
      .tm('list_team', List)
      .of(ViewHeroItem)
      .init(undefined, (_index, cell, hero: HeroRecord) => {
        cell.updateByVo(hero);
        cell.showTips = true;
      });
    showGoods(com.tm('list_reward', List), this.tierOf(refId).reward);
    // Draws the guard at once, so the screen has content while the request from enter is under
    // way.
    this.show(undefined);
  }

  override enter(): void {
    void this.refresh();
  }

  private seatRow(refId: number): RefRow<'culminationRef'> {
    return DI.Ref.RefMgrculminationRef.getRef('refId', refId)!;
  }

  private tierOf(refId: number): RefRow<'culminationTypeRef'> {
    return DI.Ref.RefMgrculminationTypeRef.getRef('refId', this.seatRow(refId).type)!;
  }

  // ---- Holder

  private async refresh(): Promise<void> {
    // Without an answer the last drawing stays, which is the guard on the first call.
    const answer = await DI.ModelMgr.ModelChallenge.reqCSCulminationInfo();
    if (!answer || !this.isValid) return;
    const seats = answer.tlCmdCulminationPlayerInfo;
    const playerId = DI.CacheMgr.getCmdPlayer()?.playerId;
    const own = seats.find(({ player }) => player?.info?.id === playerId);
    // A player without a seat has no own entry: _isSelf becomes false and _myType 0, which
    // switches off the tier check in challenge.
    this._isSelf = own?.refId === this._rank;
    this._myType = own ? this.seatRow(own.refId).type : 0;
    const holder = playerOnSeat(seats, this._rank);
    this.show(holder);
    if (holder) await Promise.all([this.showServer(holder), this.showTeam(holder)]);
  }

  /**
   * Draws either the holder or, without one, the guard from the seat's row. The server name is
   * blanked and a holder's team emptied because showServer and showTeam fill them later. Otherwise
   * the data of a previous holder would stay visible meanwhile.
   */
  private show(holder: CmdPlayerInfo | undefined): void {
    const { com } = this;
    const seat = this.seatRow(this._rank);
    const { name, level, vipLevel, avatarRefId, avatarFrameRefId } = holder?.info ?? {};
    com.setSelectedPage('玩家', !!holder);
    com.tm('lb_name').text = holder ? (name ?? '') : FW.G_W(seat.name);
    com.tm('lb_guid_name').text = holder?.guildName || FW.G_W('无');
    com.tm('lb_server_name').text = '';
    com.tm('lb_power').text = String(holder?.power ?? seat.pow ?? 0);
    // A holder without a level counts as 1, a guard without one as 100.
    com.tm('text_level').text = String(holder ? (level ?? 1) : (seat.level ?? levelOfGuards));
    com.tm('text_vip').text = String(vipLevel ?? 0);
    const head = com.tm('com_head', ViewNewPlayerHeadItem);
    if (holder) void head.updateHead2(avatarRefId, avatarFrameRefId);
    else void head.updateHead2(seat.head, seat.avatarFrameRefId);
    com.tm('list_team', List).update(holder ? [] : seat.enemy);
  }

  private async showServer({ serverId }: CmdPlayerInfo): Promise<void> {
    const server = await DI.ModelMgr.ModelServer.getAllServerInfoById(serverId);
    if (this.isValid) this.com.tm('lb_server_name').text = server?.name ?? '';
  }

  private async showTeam({ info }: CmdPlayerInfo): Promise<void> {
    const answer = await DI.ModelMgr.ModelSky.requestCmdPlayerCommonInfo(info.id, culmination);
    if (!answer || !this.isValid) return;
    this.com.tm('list_team', List).update(answer.monsters);
    // Replaces the power that show took from the holder by the sum over the heroes listed: 300 and
    // 200 give 500.
    const power = answer.monsters.reduce((sum, hero) => sum + powerOf(hero), 0);
    this.com.tm('lb_power').text = String(power);
  }

  // ---- Battle

  private challenge(): void {
    if (this._isSelf) {
      // The flag dates from the last answer and the seat may have changed hands since, so the
      // holder is requested again.
      void this.refresh();
      DI.showTipFW('不能挑战自己');
    } else if (TimeUtil.nowSec() < this._endTime) {
      DI.showTipFW('挑战时间未到');
    } else if (this._myType && this.seatRow(this._rank).type >= this._myType) {
      // A smaller type is a higher tier. A player in tier 2 is refused for tiers 2 and 3 but can
      // challenge tier 1. One without a seat can challenge any tier.
      DI.showTipFW('请挑战排名靠前的玩家');
    } else {
      lineUpToFight(this, { refId: FormationType.culmination, lockType: true }, () => this.fight());
    }
  }

  private async fight(): Promise<void> {
    const answer = await DI.ModelMgr.ModelChallenge.reqCSCulminationBattle(this._rank);
    // Without a report the screen stays open, and neither the event nor the battle is started.
    if (!answer?.report || !this.isValid) return;
    // Makes the main screen refresh right away instead of at its next timer tick.
    DI.DIEvent.dispatchEvent(DIEventType.CULMINATION_FIGHT);
    DI.CtrlMgr.CtrlBattle.enterBattle({ report: answer.report, fightType: culmination });
    this.unload();
  }
}
