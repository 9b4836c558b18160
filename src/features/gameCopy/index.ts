import { CtrlBehavior } from '#app/base/ctrl-behavior';
import type { FoundScreens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdGoodsList } from '#app/generated/messages';
import { enterEndlessTrial } from './endless-trial/enter-endless-trial';
import { GameCopyExpeditionReward } from './game-copy-expedition-reward';
import { GameCopyExpeditionShop } from './game-copy-expedition-shop';
import { GameCopyMain } from './game-copy-main';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** Opens the endless trial. */
    [DIEventType.ENDLESS_TRIAL_INFO]: [];
    /** The first victory over a wave has brought something. */
    [DIEventType.ENDLESS_REWARD]: [reward: CmdGoodsList | null, title: string];
  }
}

/**
 * The hall of copies, and windows of it that other features open, too. Each mode stands in a folder of its own, whose
 * `screens.ts` names its screens.
 */
export class CtrlGameCopy extends CtrlBehavior {
  declare static readonly instance: CtrlGameCopy;

  readonly gameCopyMain = this.createUI(GameCopyMain);
  /** What lies in a chest that can't be opened yet. */
  readonly gameCopyExpeditionReward = this.createUI(GameCopyExpeditionReward);
  readonly gameCopyExpeditionShop = this.createUI(GameCopyExpeditionShop);

  readonly enterEndlessTrial = enterEndlessTrial;

  override async enter(): Promise<void> {
    await super.enter();
    const { DIEvent } = DI;
    this.listen(DIEvent, DIEventType.EXPEDITION_ENTER, this.enterExpedition);
    this.listen(DIEvent, DIEventType.EXPEDITION_CHALLENGE_INFO, this.expeditionChallengeInfo);
    this.listen(DIEvent, DIEventType.EXPEDITION_OPEN_REBORN, this.expeditionPlayerMonsterInfo);
    this.listen(DIEvent, DIEventType.ENDLESS_TRIAL_INFO, this.endlessTrialInfo);
    this.listen(DIEvent, DIEventType.ENDLESS_REWARD, this.showRewardView);
  }

  /** Opens the hall. Gives whether it was closed. */
  onclickGameCopyMain(): boolean {
    if (this.gameCopyMain.isLoad) return false;
    this.gameCopyMain.load();
    return true;
  }

  endlessTrialInfo(): void {
    this.gameCopyEndlessTrial.load();
  }

  showRewardView(rewards: Partial<CmdGoodsList> | null | undefined): void {
    DI.CtrlMgr.CtrlTip.showRewardGet(rewards?.tlCmdGoods);
  }
}

const screens: FoundScreens = import.meta.glob('./*/screens.ts', { eager: true, import: 'default' });
DI.CtrlMgr.initCtrl(CtrlGameCopy, screens);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlGameCopy: CtrlGameCopy;
  }
}
