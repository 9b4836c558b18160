/*
 * Shows a victory in one of three places, told apart by the fight type of the battle. The place
 * selects the layout: the trial tower adds its star conditions, and the Yiling battles change the
 * title and the confirm button and turn off automatic continuation. When the screen has closed,
 * the proxy calls showTowerWin.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleEnterParam } from '#app/game/battle/battle-enter-param';
import { fightTypeOf } from '#app/game/battle/fight-type';
import type { CmdBattleReportVO } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { TowerVictory, TowerVictoryProxy } from './tower-victory';

/** Victory in the climb tower, the trial tower or the Yiling battles. */
export class BattleTowerWin extends TowerVictoryProxy {
  override getUIClass = () => LayerBattleTowerWin;

  override closed(): void {
    super.closed();
    void DI.CtrlMgr.CtrlBattle.showTowerWin();
  }
}

/**
 * The values are page indexes of the controller "type", so their order has to match the UI.
 */
enum Place {
  climbTower,
  trialTower,
  yiLing,
}

/**
 * Fight types without an entry count as the climb tower.
 */
const places: { readonly [type in enumBattleType]?: Place } = {
  [enumBattleType.towerS]: Place.trialTower,
  [enumBattleType.yilingzhizhan]: Place.yiLing,
};

class LayerBattleTowerWin extends TowerVictory<BattleTowerWin> {
  override readonly tables = ['trialTowerConditionRef', 'trialTowerRef'] as const;

  private get place(): Place {
    return places[fightTypeOf(this.proxy.initParams)] ?? Place.climbTower;
  }

  /** The Yiling battles never continue by themselves. */
  protected override get isAuto(): boolean {
    return this.place !== Place.yiLing && super.isAuto;
  }

  override init(battle: BattleEnterParam): void {
    super.init(battle);
    const { com, place } = this;
    com.setSelectedIndex('type', place);
    com.tm('btn_confirm2').setClick(() => {
      // Moves on to the next Yiling report; in the other places the button just closes the screen.
      if (place === Place.yiLing) void DI.ModelMgr.ModelYiLingWar.nextBattleReport();
      this.unload();
    });
    if (place === Place.trialTower) this.showStars(battle.report);
    if (place === Place.yiLing) {
      // With reports left the button reads 继续, with none 退出.
      const hasNext = DI.ModelMgr.ModelYiLingWar.getReportNum() > 0;
      com.tm('btn_confirm2.title').text = FW.G_W(hasNext ? '继续' : '退出');
      com.tm('title').text = FW.G_W('攻破敌营');
    }
  }

  /** Shows the conditions for stars, and which of them the battle has met. */
  private showStars({ stageRefId, cmdGameExtend }: CmdBattleReportVO): void {
    const { protoMgr } = DI.Net;
    // Holds the types of the conditions met. Without the battle's extra data it has no types, and
    // each condition is shown as not met.
    const met =
      cmdGameExtend && protoMgr.decodeDataByName('CmdBattleExtendTrialTower', cmdGameExtend.message)?.star;
    // A stage without a row in the table yields an empty list, so no line is filled.
    const { starCondition = [] } = DI.Ref.RefMgrtrialTowerRef.getRef('stageRefId', stageRefId) ?? {};
    for (const [at, { type, number }] of starCondition.entries()) {
      const line = this.com.tm(`tips${at}`);
      line.tm('lb_tips').text = DI.ModelMgr.ModelTowerS.getPassTips(type, number);
      // Matches by the condition's type, not its position: for conditions of types 1, 2 and 3 and
      // stars [1, 3], tips0 and tips2 are marked.
      line.setSelectedPage('type', !!met?.includes(type));
    }
  }

  protected override onTimeOver(): void {
    // Listeners hear of the end of the battle before the inherited handling of the timeout runs.
    if (this.place === Place.yiLing) DI.DIEvent.dispatchEvent(DIEventType.YILING_BATTLE_FINISH);
    super.onTimeOver();
  }
}
