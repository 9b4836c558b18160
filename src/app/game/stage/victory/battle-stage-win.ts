/*
 * Adapts the shared victory screen to the campaign. On opening, it replaces the title if the won
 * stage ends a chapter, and lets the experience bar run from the values before the battle to the
 * player's current ones. When the player goes on, by a tap or by auto battle, the next stage is
 * looked up in the chain of stages and started.
 */
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import type { BattleEnterParam } from '#app/game/battle/battle-enter-param';
import { rewardOf } from '#app/game/battle/results/battle-rewards';
import { showOwnHead } from '#app/game/battle/results/player-progress';
import { StageVictory, StageVictoryProxy } from '#app/game/battle/results/stage-victory';
import { spellOut } from '#app/utils/spell-out';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { endsChapter, numbersOf } from '../chapters';
import type { ChainedStage } from '../progress/stage-chain';
import { animateExperience } from './level-rise';

/** Result screen for a victory in the campaign. */
export class BattleStageWin extends StageVictoryProxy {
  override getUIClass = () => LayerBattleStageWin;
}

class LayerBattleStageWin extends StageVictory<BattleStageWin> {
  protected override readonly unlockButton = eCARD_FUNCTION_TYPE.ZHENGZHAN;

  override init(battle: BattleEnterParam): void {
    // The base class fills the screen first, so that the chapter title set afterwards stays.
    super.init(battle);
    const won = DI.ModelMgr.ModelStage.getTmStageMain().get(battle.report.stageRefId);
    if (won && endsChapter(won)) this.celebrateChapter(won);
  }

  private celebrateChapter({ ref }: ChainedStage): void {
    const [chapter] = numbersOf(ref.stageName);
    this.com.setSelectedPage('章末', '是');
    // A stage name whose first number is 2 gives 第二章平定.
    this.com.tm('title').text = StringUtil.format(FW.G_W('第{0}章平定'), spellOut(Number(chapter)));
  }

  protected override get isAuto(): boolean {
    return DI.ModelMgr.ModelStage.isAutoBattleNext;
  }

  protected override sendAutoMark(on: boolean): void {
    DI.ModelMgr.ModelStage.sendStageAutoMark(on);
  }

  /** No countdown while the guide is running: it tells the player what to do. */
  protected override startCountdown(): void {
    const isGuided = DI.CtrlMgr.CtrlGuide.isGuideRunning();
    this.com.tm('text_timeTips').visible = !isGuided;
    if (!isGuided) super.startCountdown();
  }

  /** Animates the experience bar from its value before the battle. */
  protected override showPlayer(battle: BattleEnterParam): void {
    const player = DI.CacheMgr.getCmdPlayer();
    const gained = rewardOf(battle.report).find(({ refId }) => refId === Currency.lordExperience)?.number;
    const { lv, exp } = battle;
    // A level or experience of 0 is a valid start, so both are compared with undefined. Without an
    // experience reward there is nothing to animate, and the base class shows the player.
    if (!player || !gained || lv === undefined || exp === undefined) {
      super.showPlayer(battle);
      return;
    }
    showOwnHead(this.com);
    // From level 5 with 10 to level 7 with 50, the bar fills up for levels 5 and 6, then stops at
    // 50.
    animateExperience(
      this.com,
      { level: lv, experience: exp },
      { level: player.level, experience: player.levelExp },
    );
  }

  protected override fightNext(stageRefId: number): void {
    const { ModelStage } = DI.ModelMgr;
    const won = ModelStage.getTmStageMain().get(stageRefId);
    // True only while this method runs, as the challenge isn't awaited.
    ModelStage.fightNext = true;
    if (won) {
      ModelStage.battleStageId = won.nextStage;
      // The last stage has -1 as its next one. Auto battle is switched off there, in the model and
      // by the mark that is sent.
      if (won.nextStage !== -1) {
        ModelStage.startChallenge(won.nextStage);
      } else {
        ModelStage.isAutoBattleNext = false;
        ModelStage.sendStageAutoMark(false);
      }
    }
    ModelStage.fightNext = false;
    ModelStage.requestCmdMainInfo();
  }
}
