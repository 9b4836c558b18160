/*
 * Creates the war horse popups and screens up front, each as a proxy that other code reaches
 * through this controller. Opening one comes down to a load call on its proxy. The data takes one
 * of two ways: some openers store it in a field of the proxy and then load, others hand it
 * straight to load. Screens without an opener here, such as the stable, are loaded directly on
 * their field.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import type { CmdBattleHorseVO } from '#app/generated/messages';
import { BattleHorseAwake, type BattleHorseAwakeParams } from './horse-awake';
import { BattleHorseTujian } from './horse-codex';
import { BattleHorseInfo, type BattleHorseInfoParams } from './horse-details';
import { BattleHorseAttribute } from './horse-overview';
import { BattleHorseShare } from './horse-share';
import { BattleHorseCardPool } from './racecourse/racecourse';
import { BattleHorseCardPoolReward } from './racecourse/racecourse-chest';
import type { HorseChoiceParams } from './raising/horse-choice';
import { BattleHorseGeneticsList } from './raising/horse-genetics-list';
import { BattleHorseInheritList } from './raising/horse-inherit-list';
import { BattleHorse } from './raising/horse-main';
import { BattleHorseReplace, type BattleHorseReplaceParams } from './raising/horse-replace';

/** Controller of war horses: the stable, its popups, and the racecourse where horses are tamed. */
export class CtrlBattleHorse extends CtrlBehavior {
  /**
   * The declare keyword makes this a type only: it emits no field, so whatever value the base
   * class keeps there is not overwritten.
   */
  declare static readonly instance: CtrlBattleHorse;

  /**
   * These fields are initialised with the controller, so every proxy exists before any of the
   * openers below can run.
   */
  readonly BattleHorse = this.createUI(BattleHorse);
  readonly BattleHorseTujian = this.createUI(BattleHorseTujian);
  readonly BattleHorseCardPool = this.createUI(BattleHorseCardPool);
  readonly BattleHorseShare = this.createUI(BattleHorseShare);
  readonly BattleHorseAttribute = this.createUI(BattleHorseAttribute);
  readonly BattleHorseReplace = this.createUI(BattleHorseReplace);
  readonly BattleHorseAwake = this.createUI(BattleHorseAwake);
  readonly BattleHorseGeneticsList = this.createUI(BattleHorseGeneticsList);
  readonly BattleHorseInheritList = this.createUI(BattleHorseInheritList);
  readonly BattleHorseInfo = this.createUI(BattleHorseInfo);
  readonly BattleHorseCardPoolReward = this.createUI(BattleHorseCardPoolReward);

  openBattleHorseReplace(params: BattleHorseReplaceParams): void {
    this.BattleHorseReplace.battleHorseReplaceParam = params;
    this.BattleHorseReplace.load();
  }

  /**
   * The parameters must be in place before load, because the layer reads the horse's id from the
   * proxy while it sets itself up. The layer clears them again on release, so each opening has to
   * pass them anew.
   */
  openBattleHorseAwake(params: BattleHorseAwakeParams): void {
    this.BattleHorseAwake.battleHorseAwakeParams = params;
    this.BattleHorseAwake.load();
  }

  openBattleHorseGeneticsList(params: HorseChoiceParams): void {
    this.BattleHorseGeneticsList.battleHorseGeneticsListParams = params;
    this.BattleHorseGeneticsList.load();
  }

  openBattleHorseInheritList(params: HorseChoiceParams): void {
    this.BattleHorseInheritList.BattleHorseInheritListParams = params;
    this.BattleHorseInheritList.load();
  }

  openBattleHorseAttribute(horse: CmdBattleHorseVO): void {
    this.BattleHorseAttribute.load(horse);
  }

  openBattleHorseInfo(params: BattleHorseInfoParams): void {
    this.BattleHorseInfo.load(params);
  }

  /** @param times - number of draws that fill the chest */
  openBattleHorseCardPoolReward(times: number): void {
    this.BattleHorseCardPoolReward.load(times);
  }
}

/**
 * Adds the controller to the shared interface, which lets other files write
 * DI.CtrlMgr.CtrlBattleHorse with full types.
 */
declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlBattleHorse: CtrlBattleHorse;
  }
}
