/*
 * Carries out the commands of a guide step one after another, as coroutines that wait for screens,
 * time or the player. Presses are handed to `ScriptClick` and `ScriptClickWorld`; the rest is done
 * here through controllers, events and the UI managers. The flag `isQuickGuide` of the section is
 * the common way to give up: timeouts and failed clicks set it, and the remaining commands of the
 * step are then dropped.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { MainCityUiType } from '#app/enum/main-city-ui-type';
import type { GuideStepRow } from '#app/ref/rows/guide';
import { closeIfOpen } from '#app/utils/close-if-open';
import { openedScreens } from '#app/utils/opened-screens';
import type { Steps } from '#framework/coroutine';
import { ScriptObject } from '#framework/script-object';
import { UIMgr } from '#framework/ui/ui-mgr';
import { UIProxyMgr } from '#framework/ui/ui-proxy-mgr';
import { frames } from '#platform/time/time';
import type { GuideSectionMgr } from '../guide-section-mgr';
import type { GuideCommand } from './commands';
import { ScriptClick } from './script-click';
import { ScriptClickWorld } from './script-click-world';

/** Milliseconds to wait for a screen before the section ends. */
const timeout = 15_000;

const dialogName = 'GuideDialog';

/**
 * Event that leads to each main view. `restoreToMainCity` looks it up by its `type`, so a further
 * view needs an entry here.
 */
const homeEvents = {
  [MainCityUiType.City]: DIEventType.GOTO_CITY,
  [MainCityUiType.Stage]: DIEventType.GOTO_AUTOBATTLE,
  [MainCityUiType.Mojin]: DIEventType.MAP_CHANGE_TO_MOJIN,
} as const;

/** Runs the commands of a step one after another. */
export class Script extends ScriptObject {
  /**
   * Can be shared, because step and section are passed as arguments and no progress is kept in
   * fields.
   */
  static readonly instance = new Script();

  *run_cor(step: GuideStepRow, section: GuideSectionMgr): Steps {
    for (const command of step.script ?? []) {
      this.log(`引导脚本[${section.getRefId()}]: setp=${step.id} script=${command.type}`);
      yield* this.carryOut(command, section);
      if (section.isQuickGuide) return;
    }
  }

  private *carryOut(command: GuideCommand, section: GuideSectionMgr): Steps {
    switch (command.type) {
      case 'click':
        return yield* new ScriptClick(section, command.params).run_cor();
      case 'clickWorld':
        return yield* new ScriptClickWorld(section, command.params).run_cor();
      case 'talk':
        DI.CtrlMgr.CtrlGuide.showPanelDialog(command.params);
        yield* this.waitWithTimeout(section, () => this.waitAdddUI(dialogName));
        // Only the opening has a time limit; the player may read as long as they like. If the
        // dialog never came, this holds at once and `run_cor` ends the step.
        yield () => this.waitRemoveUI(dialogName);
        return;
      case 'saveGuide':
        // In step 3 this saves 4. The value -1 below stands for a finished section.
        return section.save(section.stepIndex + 1);
      case 'finishGuide':
        return section.save(-1);
      case 'openUI': {
        const { cname, params, unLoadAll } = command.params;
        // Has to come before the opening, or the new screen could be closed along with the others.
        if (unLoadAll) openedScreens().forEach(closeIfOpen);
        this.openUI(cname, params);
        return yield* this.waitWithTimeout(section, () => this.waitAdddUI(cname));
      }
      case 'waitUI': {
        const { cname, tabName, isOpen, isNews } = command.params;
        if (isOpen) yield* this.waitWithTimeout(section, () => this.waitAdddUI(cname, tabName));
        // Without `isOpen` this is the only wait. With `isOpen` and `isNews` it follows the
        // opening, and with `isOpen` alone it is left out.
        if (!isOpen || isNews) yield () => this.waitRemoveUI(cname);
        return;
      }
      case 'saveLoopTime':
        return DI.ModelMgr.ModelGuide.saveLoopGuideTimeByKey(command.params.loopKey);
      case 'delay': {
        const end = frames.now + command.params.time;
        yield () => frames.now >= end;
        return;
      }
      case 'waitBattleFinish':
        // Has no time limit, unlike the waits for screens.
        yield () => DI.CtrlMgr.CtrlBattle.battleMgr.curShowBattleType === undefined;
        return;
      case 'restoreToMainCity': {
        const { type, unLoadAll } = command.params;
        const { CtrlMainCity } = DI.CtrlMgr;
        if (unLoadAll) openedScreens().forEach(closeIfOpen);
        // Checked after the closing, so `unLoadAll` works even if the right view is already shown.
        if (CtrlMainCity.mianCityUiType === type) return;
        DI.DIEvent.dispatchEvent(homeEvents[type]);
        return yield* this.waitWithTimeout(section, () => CtrlMainCity.mianCityUiType === type);
      }
      default:
        // All known types are handled above, which narrows `command` to `never`, hence the cast.
        // An unknown command is logged and the step continues.
        this.error('引导脚本还没处理:', (command as GuideCommand).type);
    }
  }

  /** Opens a screen by its class name. Ignores unknown ones, except for one whose bundle is loaded first. */
  private openUI(cname: string, params: unknown): void {
    // If nothing is opened for a name, the wait in `carryOut` runs into its timeout and the
    // section ends.
    const proxy = UIProxyMgr.instance.getByName(cname);
    if (proxy) {
      proxy.load(params as never);
    } else if (cname === 'ActivityFirstCharge') {
      void DI.CtrlMgr.getCtrlActivity(({ activityFirstCharge }) => activityFirstCharge.load());
    }
  }

  /** Waits for a condition. Ends the section after a timeout. */
  private *waitWithTimeout(section: GuideSectionMgr, hasCome: () => boolean): Steps {
    const end = frames.now + timeout;
    yield () => hasCome() || frames.now >= end;
    // Asks once more, so that a screen which arrives in the very last frame still counts.
    if (!hasCome()) section.isQuickGuide = true;
  }

  /** Whether a screen, or one of its tabs, is open. */
  waitAdddUI(cname: string, tabName?: string): boolean {
    return !!UIMgr.instance.searchUIBaseProxy(cname, tabName)?.ui?.isEnter;
  }

  waitRemoveUI(cname: string): boolean {
    // Stricter than the opposite of `waitAdddUI`: a screen that has a proxy but hasn't entered yet
    // counts as neither open nor removed.
    return !UIMgr.instance.getProxyByName(cname);
  }
}
