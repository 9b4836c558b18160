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
    /** The screen of the endless trial should open. */
    [DIEventType.ENDLESS_TRIAL_INFO]: [];
    /** A reward for a first victory was claimed. */
    [DIEventType.ENDLESS_REWARD]: [reward: CmdGoodsList | null, title: string];
  }
}

/**
 * Controller of the hall of copies, and of screens that other features open, too. Each mode has a folder of its own,
 * whose `screens.ts` adds its screens.
 */
export class CtrlGameCopy extends CtrlBehavior {
  declare static readonly instance: CtrlGameCopy;

  readonly gameCopyMain = this.createUI(GameCopyMain);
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

  /** Opens the hall. Returns `false` if it is open already. */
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
