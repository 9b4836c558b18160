/*
 * Lets the player inspect a seat, choose a number of evolutions and start the challenge. `init`
 * prepares what depends on the static rows of the seat and its tier, while the holder and the
 * player's arena rank arrive with the reply to the request that `enter` sends. `refresh` draws
 * that reply and keeps it in `target`, from which `challenge` takes the rank for its checks. When
 * the data of the hall changes, the request is sent again, so the open screen follows a change of
 * holder.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { AttributeType } from '#app/enum/fight';
import type { CmdGodwarTargetInfoRspMsg } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';
import { Toggle } from '#platform/ui/toggle';
import { SeatFigure, seatHolderOf, seatRow } from './seat-figure';
import { showSeatSkills } from './seat-skills';

/**
 * Seat of the god war, with its holder and the conditions of a challenge. Opens with the `refId` of a `godwarRef` row.
 */
export class GameCopyGodWarInfo extends GameLayerProxy<number> {
  override getUIClass = () => LayerGameCopyGodWarInfo;
  override getUrl = () => 'ui://战役/组件_战役_战神殿挑战';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/** Numbers of evolutions that the player can choose from. They make the opponent stronger. */
const counts = [1, 5, 10];
const figureScale = 0.9;
/**
 * Value of `arenaIndex` for a player without a rank. It must be tested separately: -1 is not
 * greater than `arenaRank`, so the comparison with the limit alone would let such a player
 * through.
 */
const unranked = -1;

class LayerGameCopyGodWarInfo extends GameLayer<GameCopyGodWarInfo> {
  override readonly tables = ['godwarTypeRef', 'godwarRef', 'ornamentRef'] as const;
  override readonly closesForOthers = true;

  private seat!: RefRow<'godwarRef'>;
  private tier!: RefRow<'godwarTypeRef'>;
  /**
   * Undefined until the first reply for this seat arrives. Until then a tap on the challenge
   * button does nothing.
   */
  private target: CmdGodwarTargetInfoRspMsg | undefined;
  private count = counts[0];
  private figure!: SeatFigure;

  override init(refId: number): void {
    const { com } = this;
    this.seat = seatRow(refId);
    this.tier = DI.Ref.RefMgrgodwarTypeRef.getRef('refId', this.seat.type)!;
    this.figure = new SeatFigure(com.tm('com_pos', Component), figureScale);
    showSeatSkills(com, this.seat.icon, this.proxy);
    // Toggles are numbered from 1 in the order of `counts`: `tg_1` stands for 1 evolution, `tg_2`
    // for 5 and `tg_3` for 10.
    for (const [index, count] of counts.entries()) {
      com.tm(`tg_${index + 1}`, Toggle).setOn('changed', () => this.choose(count), this);
    }
    this.choose(counts[0]);
    com.tm('btn_record').setClick(() => DI.CtrlMgr.CtrlGameCopy!.gameCopyGodWarRecord.load(refId));
    com.tm('btn_goto_drill_ground').setClick(this.goToArena, this);
    com.tm('btn_challenge').setClick(this.challenge, this);
  }

  override enter(refId: number): void {
    const ask = () => void DI.ModelMgr.ModelGameCopyGodWar.cmdGodwarTargetInfoReqMsg(refId);
    // Both listeners are registered before the first request goes out, so its reply finds them in
    // place.
    this.listen(DI.DIEvent, DIEventType.GODWAR_TARGET_INFO, this.refresh);
    // The seat may have a new holder.
    this.listen(DI.DIEvent, DIEventType.GODWAR_INFO, ask);
    ask();
  }

  override release(): void {
    this.figure.clear();
  }

  /** The toggles act as radio buttons: the chosen one stays on when it is tapped again. */
  private choose(count: number): void {
    this.count = count;
    for (const [index, other] of counts.entries()) {
      this.com.tm(`tg_${index + 1}`, Toggle).selected = other === count;
    }
  }

  private refresh(target: CmdGodwarTargetInfoRspMsg): void {
    // The event carries the reply for whichever seat was asked about. Without this check, the
    // holder of another seat could appear next to the tier and stage of this one.
    if (target.info.refId !== this.seat.refId) return;
    this.target = target;
    const { com } = this;
    const { info, arenaIndex } = target;
    const holder = seatHolderOf(info);
    com.tm('lb_player_name').text = holder.name;
    const head = com.tm('com_head', ViewNewPlayerHeadItem);
    void head.updateHead2(holder.head, holder.frame, holder.level);
    head.setClick(() => {
      // A free seat shows a default character, who has no player id to look up, so a tap on the
      // head does nothing.
      if (info.info) void DI.CtrlMgr.getCtrlRank(ranks => ranks.showLayerRoleInfo(info.info!.id));
    });
    this.figure.show(holder.figure);

    const [evolved, times] = [FW.G_W('已进化'), FW.G_W('次')];
    com.tm('lb_grown').text = `${evolved}[color=#18bc1c]${info.grow}[/color][color=#ffee9b]${times}[/color]`;
    com.tm('lb_blood').text = FW.G_W('生命：') + gainText(this.tier, AttributeType.maxHp);
    com.tm('lb_attack').text = FW.G_W('攻击：') + gainText(this.tier, AttributeType.atk);
    const rank = arenaIndex === unranked ? FW.G_W('未上榜') : arenaIndex;
    com.tm('lb_my_rank').text = `${FW.G_W('（当前排名:')}${rank}${FW.G_W('）')}`;
    com.tm('lb_limit_rank').text = `${FW.G_W('当前擂台排名处于前')}${this.tier.arenaRank}${FW.G_W('名')}`;
  }

  private async goToArena(): Promise<void> {
    await DI.CtrlMgr.getCCtrlArena(arena => {
      arena.closeArena();
      arena.openArena();
    });
    // The player may have closed this screen while the arena was loading, in which case there is
    // nothing left to unload.
    if (this.isValid) this.unload();
  }

  /**
   * The checks run in order and the first that fails shows its tip: recovery time, arena rank,
   * then own title. With a limit of 100, rank 100 may challenge and rank 101 may not. A player on
   * a seat of tier 2 may challenge tiers 1 and 2, but is refused at tier 3 because 2 < 3.
   */
  private challenge(): void {
    const { ModelGameCopyGodWar } = DI.ModelMgr;
    if (!this.target) return;
    const { arenaIndex } = this.target;
    if (!ModelGameCopyGodWar.CanClickRoleFlag) {
      DI.showTipFW('挑战次数恢复中');
    } else if (arenaIndex === unranked || arenaIndex > this.tier.arenaRank) {
      DI.showTipFW(DI.Ref.RefMgrmLRef.getRef('key', 'GODWAR_ARENA_RANK')?.name ?? '');
    } else if (ownTier() < this.seat.type) {
      DI.showTipFW('已有神殿称谓，不可挑战低级称谓');
    } else {
      void ModelGameCopyGodWar.challengeReqMsg(this.count, this.seat.stageRefId);
    }
  }
}

/** Returns what an evolution adds to an attribute, such as "500", "15%" or "500 15%". Empty if it adds nothing. */
export function gainText({ buff }: Pick<RefRow<'godwarTypeRef'>, 'buff'>, attribute: AttributeType): string {
  // An attribute without an entry in `buff` leaves both values undefined, which ends in an empty
  // string.
  const { incValue, addValue } = buff.find(({ type }) => type === attribute) ?? {};
  // `addValue` counts hundredths of a percent, so 1500 reads "15%". A zero stays falsy through
  // `&&` and is then filtered out, instead of showing as "0" or "0%".
  return [incValue, addValue && `${addValue / 100}%`].filter(Boolean).join(' ');
}

/** Tier of the player's own seat. 1 is the highest; players without a seat have infinity. */
function ownTier(): number {
  const playerId = DI.CacheMgr.getCmdPlayer()?.playerId;
  const own = DI.ModelMgr.ModelGameCopyGodWar.Info?.infoList.find(({ info }) => info?.id === playerId);
  // Infinity is never less than the type of a seat, so players without a seat pass the title
  // check. The same holds while `Info` has not been loaded.
  return own ? seatRow(own.refId).type : Number.POSITIVE_INFINITY;
}
