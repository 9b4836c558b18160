import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import type { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { RequestMainIsAuto, RequestStartBattle } from '#app/generated/requests';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';

/** Stages that unlock automatic battles are given as this number plus the number of stages to win. */
const beforeFirstStage = 10_010_100;

type ShowFlag = 'ishowBattle' | 'ishowBattleG' | 'ishowBattleGrassland';

/**
 * Starts battles for stages, and stores whether a victory starts the next battle automatically:
 *
 * ```ts
 * const { ModelStage } = DI.ModelMgr;
 * ModelStage.startChallenge(ModelStage.getBattleStageId()!, true);
 * ```
 */
export class StageChallenges extends ModelBehavior {
  override readonly tables = ['constantConfigRef'] as const;

  // Whether the next battle is shown. If the player leaves a battle, it and those that follow run in the background.
  ishowBattle = true;
  ishowBattleG = true;
  ishowBattleGrassland = true;

  /** Whether a victory starts the next battle of the campaign automatically. */
  isAutoBattleNext = false;

  // Set while a victory starts the next battle. The guide waits meanwhile.
  fightNext = false;
  dg_fightNext = false;

  // ---- Battles. None starts if the server refuses.

  /** @param show - shows the battle, even if the player has left the previous one */
  startChallenge(stageRefId: number, show = false): Promise<void> {
    this.ishowBattle ||= show;
    // Load the battle while the server calculates it.
    if (this.ishowBattle) void DI.CtrlMgr.CtrlBattle.next.prepare(stageRefId);
    return this.#begin(stageRefId, 'ishowBattle');
  }

  /** Starts a battle in the underground palace. If one is already running, returns to that one. */
  startChallengeDG(stageRefId: number, show = false): Promise<void> {
    this.ishowBattleG ||= show;
    return this.#beginUnlessRunning(stageRefId, 'ishowBattleG');
  }

  /** Starts a battle in the grassland. If one is already running, returns to that one. */
  startChallengeGrassLand(stageRefId: number, show = false): Promise<void> {
    this.ishowBattleGrassland ||= show;
    return this.#beginUnlessRunning(stageRefId, 'ishowBattleGrassland');
  }

  async #beginUnlessRunning(stageRefId: number, flag: ShowFlag): Promise<void> {
    const { battleMgr } = DI.CtrlMgr.CtrlBattle;
    if (!battleMgr.checkIsCombat(stageRefId, this[flag])) await this.#begin(stageRefId, flag);
  }

  async #begin(stageRefId: number, flag: ShowFlag): Promise<void> {
    // The result screen shows what the battle has added to these.
    const { level: lv, levelExp: exp } = DI.CacheMgr.getCmdPlayer() ?? {};
    const answer = await DI.Net.send(new RequestStartBattle({ stageRefId }));
    const report = answer?.report;
    if (report) DI.CtrlMgr.CtrlBattle.enterBattle({ report, lv, exp, autoHide: !this[flag] });
  }

  // ---- Automatic battles

  /**
   * Toggles the checkbox for automatic battles on a result screen, if the player has unlocked them.
   *
   * @param key - the feature with the battles
   * @param showTip - whether to show the player what unlocks them
   */
  checkAutoBattleNext(
    checkbox: { selected: boolean },
    key: eCARD_FUNCTION_TYPE,
    showTip = true,
  ): { isOpen: boolean; checkBoxState: boolean } {
    const { ModelStage } = DI.ModelMgr;
    const stages = DI.Ref.setting('constantConfigRef', 'autoBattle');
    const needed = Number(stages[key] ?? beforeFirstStage) - beforeFirstStage;
    const next = ModelStage.getTmStageMain().get(ModelStage.getBattleStageId() ?? 0);
    if (!next) return { isOpen: false, checkBoxState: false };
    if (next.index < needed) {
      checkbox.selected = false;
      if (showTip) DI.showTip(StringUtil.format(FW.G_W('通关征战{0}关后开启!'), needed));
      return { isOpen: false, checkBoxState: false };
    }
    checkbox.selected = !checkbox.selected;
    return { isOpen: true, checkBoxState: checkbox.selected };
  }

  async sendStageAutoMark(on: boolean): Promise<void> {
    const answer = await DI.Net.send(new RequestMainIsAuto({ isAutoBattle: Number(on) }));
    if (answer) this.isAutoBattleNext = answer.isAutoBattle === 1;
  }
}
