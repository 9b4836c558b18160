import { CtrlBehavior } from '#app/base/ctrl-behavior';
import type { FoundScreens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';
import type { PrivilegeType } from '#app/enum/recharge';
import { offerOnReturn } from '#app/widgets/when-idle';
import { ActivityNewYearType, ActivityNewYearType2, ActivityNewYearType3 } from './fair/page-names';

/**
 * Controller of the timed events and most offers. Each of them has a folder of its own, and no other file has to know
 * it:
 *
 * | | |
 * |-|-|
 * | `full-reduce.ts` … | its screens. They are downloaded with this bundle. |
 * | `screens.ts` | the screens that it adds to this controller |
 * | `entry-full-reduce.ts` | its button, what a tap opens, when it ends, its badges. Loaded with `app`, like its requests. |
 * | `requests-full-reduce.ts` | its part of `ModelAct` |
 * | `sandbox/activity/full-reduce/handlers.ts` | its schedule, its tables and its rules on the server. Shared code answers requests for tasks, packs, payment rewards, shop items and rankings: see `sandbox/events/activities.ts`. |
 * | `ref/activity-full-reduce.ts` | its button on the bar, its help text, and its permanent tables |
 *
 * Lists of packs, tasks and payment rewards are one line each: see `showPacks` and `showEventTasks` in
 * `src/app/widgets/offers/`. `gods-and-demons/` is an offer with a schedule of its own. `fair/` has the screens that
 * several festivals share, and explains how to add one. `wheels/` and `day-packs/` are shared by two events each.
 *
 * An event with a controller of its own has it in its folder, as `ctrl-….ts`.
 */
export class CtrlActivity extends CtrlBehavior {
  declare static readonly instance: CtrlActivity;

  /** Whether new packs are to open automatically when the player returns to the city. */
  AUTO_OPEN = false;

  override async exit(): Promise<void> {
    await super.exit();
    this.AUTO_OPEN = false;
  }

  openFirstCharge(step: number): void {
    this.activityFirstCharge.load(step);
  }

  openFreeGift(): void {
    this._freeGift.load();
  }

  openEnlightenGift(): void {
    this._enlightenGift.load();
  }

  showLayerActivityGloryPrivilege(toPage?: PrivilegeType): void {
    this.activityGloryPrivilege.load({ toPage });
  }

  showLayerActivityShenMoWuShuang(): void {
    this.shenMoWuShuang.load();
  }

  showLimitSoulHero(): void {
    this._soulHero.load();
  }

  // ---- Packs that open automatically

  /** Opens new packs the next time the player returns to the city. */
  openSuperGiftAct(isNew: boolean): void {
    if (DI.ModelMgr.ModelPublicData.isTiShenServer) return;
    const isQueued = this.AUTO_OPEN;
    this.AUTO_OPEN = isNew;
    if (isQueued) return;
    void offerOnReturn(
      () => this.checkOpenSuperGift(),
      () => this.AUTO_OPEN,
    );
  }

  /** Opens new packs at once, if there are any. The summon screens call it when they close. */
  checkOpenSuperGift(): void {
    const { CtrlGuide, CtrlTip } = DI.CtrlMgr;
    if (!this.AUTO_OPEN || CtrlGuide.isGuideRunning() || CtrlTip.rewardGet.isLoad) return;
    this.superGift.load(this.AUTO_OPEN);
    this.AUTO_OPEN = false;
  }

  // ---- Festivals. Without a page, or with an unknown one, the main page opens.

  showLayerActivityNewYear(type?: ActivityNewYearType, toPage?: number): void {
    this[pageOr(ActivityNewYearType.Main, ActivityNewYearType, type)].load({ toPage });
  }

  showLayerActivitySweepingDay(type?: ActivityNewYearType2, toPage?: number): void {
    this[pageOr(ActivityNewYearType2.Main, ActivityNewYearType2, type)].load({ toPage });
  }

  showLayerActivityHonorableLabor(type?: ActivityNewYearType3, toPage?: number): void {
    this[pageOr(ActivityNewYearType3.Main, ActivityNewYearType3, type)].load({ toPage });
  }
}

function pageOr<Page extends string>(main: Page, pages: Record<string, Page>, page?: Page): Page {
  return page && Object.values(pages).includes(page) ? page : main;
}

import.meta.glob('./*/ctrl-*.ts', { eager: true });
const screens: FoundScreens = import.meta.glob('./*/screens.ts', { eager: true, import: 'default' });
DI.CtrlMgr.initCtrl(CtrlActivity, screens);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlActivity: CtrlActivity;
  }
}
