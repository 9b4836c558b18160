import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { CardView } from '#app/enum/card-view';
import { rewardOf, showRewards } from '#app/game/battle/results/battle-rewards';
import { type DuelResult, ResultLayer, ResultProxy } from '#app/game/battle/results/result-layer';
import { showDuelist } from '#app/game/battle/results/show-duelist';
import type { CmdBattleReportVO } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { List } from '#platform/ui/list';
import type { ArenaSides } from '../model-pvp';

/** How a fight in the arena has ended, and what it means for both. */
export class BattleArenaEnd extends ResultProxy<DuelResult> {
  static override __cname = 'BattleArenaEnd';

  override getUIClass = () => LayerBattleArenaEnd;
  override getUrl = () => 'ui://天梯排位/组件_天梯_战斗结算';
}

class LayerBattleArenaEnd extends ResultLayer<BattleArenaEnd> {
  static override __cname = 'LayerBattleArenaEnd';

  protected override get isWon(): boolean {
    return this.proxy.initParams[1];
  }

  override init(params: DuelResult): void {
    super.init(params);
    const { com } = this;
    const [{ report, arenaInfo }, isWin] = params;
    com.setSelectedIndex('结果', isWin ? 0 : 1);
    com.tm('btn_backArena.title').text = FW.G_W('返回竞技场');
    com.tm('btn_backArena').setClick(() => {
      this.unload();
      void DI.CtrlMgr.getCCtrlArena(arena => arena.openArena());
    });
    showRewards(com.tm('list_reward', List), rewardOf(report), this.toolSet);
    if (arenaInfo) this.showSides(arenaInfo as ArenaSides, report);
    this.startCountdown();
  }

  override enter(params: DuelResult): void {
    super.enter(params);
    DI.DIEvent.dispatchEvent(DIEventType.ARENA_BATTLE_END);
  }

  private showSides({ left, right }: ArenaSides, { cmdGameExtend }: CmdBattleReportVO): void {
    const changes =
      cmdGameExtend && DI.Net.protoMgr.decodeDataByName('CmdBattleExtendPlatform', cmdGameExtend.message);
    const { leftPlayerChangePoint = 0, rightPlayerChangePoint = 0 } = changes ?? {};
    const show = (panel: string, { playerId, nickname, points = 0, ...look }: Side, change: number) => {
      const duelist = { ...look, id: playerId, name: nickname };
      showDuelist(this.com.tm(panel), duelist, {
        standing: String(points + change),
        change,
        viewType: CardView.arena,
      });
    };
    const own = { ...left, avatarRefId: left.avatarId, avatarFrameRefId: left.avatarFrameId };
    show('com_player0', own, leftPlayerChangePoint);
    show('com_player1', right, rightPlayerChangePoint);
  }
}

type Side = Pick<
  ArenaSides['right'],
  'playerId' | 'nickname' | 'level' | 'avatarRefId' | 'avatarFrameRefId'
> & { points?: number };
