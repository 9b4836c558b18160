import { CtrlBehavior } from '#app/base/ctrl-behavior';
import type { FoundScreens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';
import { GameCopyExpeditionReward } from './game-copy-expedition-reward';
import { GameCopyExpeditionShop } from './game-copy-expedition-shop';

/**
 * The hall of copies, and windows of it that other features open, too. Each mode stands in a folder of its own, whose
 * `screens.ts` names its screens.
 */
export class CtrlGameCopy extends CtrlBehavior {
  static override __cname = 'CtrlGameCopy';
  declare static readonly instance: CtrlGameCopy;

  override readonly toCome = [
    'GameCopyDailyInstance',
    'gameCopyMain',
    'gameCopyExpedition',
    'gameCopyExpeditionChooseLevel',
    'gameCopyExpeditionChapterInfo',
    'gameCopyExpeditionReborn',
    'gameCopyEndlessTrial',
    'gameCopyEndlessTrialRankMain',
    'gameCopyEndlessTrialRewardPreview',
    'gameCopyGodWar',
    'gameCopyGodWarRecord',
    'gameCopyGodWarInfo',
    'gameCopyEndlessTrialChooseBuff',
    'gameCopyFriendMain',
    'onclickGameCopyMain',
  ] as const;

  /** What lies in a chest that can't be opened yet. */
  readonly gameCopyExpeditionReward = this.createUI(GameCopyExpeditionReward);
  readonly gameCopyExpeditionShop = this.createUI(GameCopyExpeditionShop);
}

const screens: FoundScreens = import.meta.glob('./*/screens.ts', { eager: true, import: 'default' });
DI.CtrlMgr.initCtrl(CtrlGameCopy, screens);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlGameCopy: CtrlGameCopy;
  }
}
