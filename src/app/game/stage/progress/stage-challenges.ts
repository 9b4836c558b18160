import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import type { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { RequestMainIsAuto, RequestStartBattle } from '#app/generated/requests';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';

/** Stages that unlock something are written as ids of the first chapter, which here is as long as it needs to be. */
const beforeFirstStage = 10_010_100;

type ShowFlag = 'ishowBattle' | 'ishowBattleG' | 'ishowBattleGrassland';

/**
 * Lets the player's teams fight stages, and remembers where one victory leads on to the next battle by itself:
 *
 * ```ts
 * const { ModelStage } = DI.ModelMgr;
 * ModelStage.startChallenge(ModelStage.getBattleStageId()!, true);
 * ```
 */
export class StageChallenges extends ModelBehavior {
  override readonly tables = ['constantConfigRef'] as const;

  // Whether the next battle is shown. One of which the player has walked away goes on unseen, and so do those after it.
  ishowBattle = true;
  ishowBattleG = true;
  ishowBattleGrassland = true;

  /** Whether the next stage is fought by itself after a victory. */
  isAutoBattleNext = false;

  // Set while a victory leads on to the next stage: the guide waits.
  fightNext = false;
  dg_fightNext = false;

  // ---- Battles. Nothing begins when the server refuses.

  /** @param show - brings the player to the battle, also when he has walked away from the one before */
  startChallenge(stageRefId: number, show = false): Promise<void> {
    this.ishowBattle ||= show;
    // While the server decides it.
    if (this.ishowBattle) void DI.CtrlMgr.CtrlBattle.next.prepare(stageRefId);
    return this.#begin(stageRefId, 'ishowBattle');
  }

  /** The same for the underground palace. While one of its battles still runs it goes back to that one. */
  startChallengeDG(stageRefId: number, show = false): Promise<void> {
    this.ishowBattleG ||= show;
    return this.#beginUnlessRunning(stageRefId, 'ishowBattleG');
  }

  /** The same for the grassland. */
  startChallengeGrassLand(stageRefId: number, show = false): Promise<void> {
    this.ishowBattleGrassland ||= show;
    return this.#beginUnlessRunning(stageRefId, 'ishowBattleGrassland');
  }

  async #beginUnlessRunning(stageRefId: number, flag: ShowFlag): Promise<void> {
    const { battleMgr } = DI.CtrlMgr.CtrlBattle;
    if (!battleMgr.checkIsCombat(stageRefId, this[flag])) await this.#begin(stageRefId, flag);
  }

  async #begin(stageRefId: number, flag: ShowFlag): Promise<void> {
    // The result shows what the battle has added to these.
    const { level: lv, levelExp: exp } = DI.CacheMgr.getCmdPlayer() ?? {};
    const answer = await DI.Net.send(new RequestStartBattle({ stageRefId }));
    const report = answer?.report;
    if (report) DI.CtrlMgr.CtrlBattle.enterBattle({ report, lv, exp, autoHide: !this[flag] });
  }

  // ---- Whether one battle follows another by itself

  /**
   * Ticks the box of a result screen, or unticks it, if the player has come far enough in the campaign for that.
   *
   * @param key - the feature whose battles are to follow each other
   * @param showTip - whether he reads how far he has to come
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
