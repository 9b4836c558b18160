/*
 * Adds the ride's screens and their opening methods to `CtrlGameCopy`. Most methods take the data
 * that the ride's events carry and load the matching screen with it; `enterExpedition` instead
 * reads the stored progress. The module declaration at the end gives the controller's type the
 * same members.
 */
import type { Screens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';
import type { CmdExpeditionPlayerMonsterRspMsg } from '#app/generated/messages';
import { closeIfOpen } from '#app/utils/close-if-open';
import { GameCopyExpeditionChapterInfo, type RideStage } from './chapter-info';
import { GameCopyExpeditionChooseLevel } from './choose-level';
import { GameCopyExpedition } from './expedition';
import { GameCopyExpeditionReborn } from './reborn';

/**
 * A function, because the controller is looked up on each call and not while this module loads.
 */
const copies = () => DI.CtrlMgr.CtrlGameCopy!;

const screens = {
  gameCopyExpedition: GameCopyExpedition,
  gameCopyExpeditionChooseLevel: GameCopyExpeditionChooseLevel,
  gameCopyExpeditionChapterInfo: GameCopyExpeditionChapterInfo,
  gameCopyExpeditionReborn: GameCopyExpeditionReborn,

  /** Opens the map, or the choice of a difficulty if the player has none yet. */
  enterExpedition(): void {
    // Progress must be stored already; RideProgress does this before it dispatches
    // EXPEDITION_ENTER.
    const info = DI.ModelMgr.ModelGameCopyExpedition.getInfo()!;
    const { gameCopyExpedition, gameCopyExpeditionChooseLevel } = copies();
    if (info.getIsNeedOpenDifficultyMediator()) {
      gameCopyExpeditionChooseLevel.load();
      return;
    }
    // The map takes the place of the chooser, which is still open if a difficulty was just chosen.
    gameCopyExpedition.load({ refId: info.getRefId() });
    closeIfOpen(gameCopyExpeditionChooseLevel);
  },

  expeditionChallengeInfo(
    index: number,
    player: RideStage['player'],
    monsters: RideStage['monsters'],
    refId: RideStage['refId'],
  ): void {
    copies().gameCopyExpeditionChapterInfo.load({ index, player, monsters, refId });
  },

  // Receives the answer unchanged, since the revival screen takes it as its load data.
  expeditionPlayerMonsterInfo(state: CmdExpeditionPlayerMonsterRspMsg): void {
    copies().gameCopyExpeditionReborn.load(state);
  },

  /** Closes all screens of the ride when its day is over. */
  unloadExpeditionAll(): void {
    const controller = copies();
    for (const screen of [
      controller.gameCopyExpedition,
      controller.gameCopyExpeditionChooseLevel,
      controller.gameCopyExpeditionReward,
      controller.gameCopyExpeditionChapterInfo,
      controller.gameCopyExpeditionShop,
      controller.gameCopyExpeditionReborn,
    ]) {
      closeIfOpen(screen);
    }
  },
};

export default { CtrlGameCopy: screens };

declare module '..' {
  interface CtrlGameCopy extends Screens<typeof screens> {}
}
