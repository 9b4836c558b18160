/*
 * Fills the result screen of an arena battle on top of the shared duel layer. The proxy supplies
 * the view class and the UI component; the view then sets the text of the return button on init
 * and announces the end of the battle on enter. Names and points come from `arenaInfo`, while the
 * change of points arrives encoded inside the battle report, and `showSides` joins the two.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { CardView } from '#app/enum/card-view';
import type { BattleEnterParam } from '#app/game/battle/battle-enter-param';
import { DuelLayer } from '#app/game/battle/results/duel-layer';
import { type DuelResult, ResultProxy } from '#app/game/battle/results/result-layer';
import { showDuelist } from '#app/game/battle/results/show-duelist';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import type { ArenaSides } from '../model-pvp';

/** Result of an arena battle, with both players' change of points. */
export class BattleArenaEnd extends ResultProxy<DuelResult> {
  override getUIClass = () => LayerBattleArenaEnd;
  override getUrl = () => 'ui://天梯排位/组件_天梯_战斗结算';
}

class LayerBattleArenaEnd extends DuelLayer {
  override init(params: DuelResult): void {
    super.init(params);
    this.com.tm('btn_backArena.title').text = FW.G_W('返回竞技场');
  }

  override enter(params: DuelResult): void {
    super.enter(params);
    DI.DIEvent.dispatchEvent(DIEventType.ARENA_BATTLE_END);
  }

  protected override openContest(): Promise<unknown> {
    return DI.CtrlMgr.getCCtrlArena(arena => arena.openArena());
  }

  protected override showSides({ report: { cmdGameExtend }, arenaInfo }: BattleEnterParam): void {
    if (!arenaInfo) return;
    const { left, right } = arenaInfo as ArenaSides;
    // `&&` skips decoding when the report carries no extension; both changes then default to 0,
    // and the panels show the points unchanged.
    const changes =
      cmdGameExtend && DI.Net.protoMgr.decodeDataByName('CmdBattleExtendPlatform', cmdGameExtend.message);
    const { leftPlayerChangePoint = 0, rightPlayerChangePoint = 0 } = changes ?? {};
    // `points` is the count before the battle, so 1200 points with a change of -15 show a standing
    // of "1185".
    const show = (panel: string, { playerId, nickname, points = 0, ...look }: Side, change: number) => {
      const duelist = { ...look, id: playerId, name: nickname };
      showDuelist(this.com.tm(panel, Component), duelist, {
        standing: String(points + change),
        change,
        viewType: CardView.arena,
      });
    };
    // The left record names its avatar fields differently from `Side`, so they are copied under
    // the expected names; the right record already fits.
    const own = { ...left, avatarRefId: left.avatarId, avatarFrameRefId: left.avatarFrameId };
    show('com_player0', own, leftPlayerChangePoint);
    show('com_player1', right, rightPlayerChangePoint);
  }
}

type Side = Pick<
  ArenaSides['right'],
  'playerId' | 'nickname' | 'level' | 'avatarRefId' | 'avatarFrameRefId'
> & { points?: number };
