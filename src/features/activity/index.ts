import { CtrlBehavior } from '#app/base/ctrl-behavior';
import type { FoundScreens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';
import type { PrivilegeType } from '#app/enum/recharge';
import { offerOnReturn } from '#app/widgets/at-leisure';
import { ActivityNewYearType, ActivityNewYearType2, ActivityNewYearType3 } from './fair/page-names';

/**
 * The timed events and most offers. Each is built in a folder of its own, which nobody else has to know of:
 *
 * | | |
 * |-|-|
 * | `full-reduce.ts` … | its screens. They are downloaded with this bundle. |
 * | `screens.ts` | names those that the controller has |
 * | `entry-full-reduce.ts` | its button, what a tap opens, when it ends, its badges. With `app`, like its requests. |
 * | `requests-full-reduce.ts` | its part of `ModelAct` |
 * | `sandbox/activity/full-reduce/handlers.ts` | when it runs, its tables and what the server does. Tasks, packs, tiers, wares and rankings in them are answered by themselves: see `sandbox/events/activities.ts`. |
 * | `ref/activity-full-reduce.ts` | its button on the bar, its help text, and tables that are no activity's |
 *
 * Lists of packs, tasks and tiers are one line each: see `showPacks` and `showEventTasks` in `src/app/widgets/offers/`.
 * `gods-and-demons/` is an offer that keeps its own time. `fair/` has the screens that several festivals share, and says how
 * one is added; `wheels/` and `day-packs/` have what two events share.
 *
 * An event with a controller of its own has that in its folder, too, as `ctrl-….ts`.
 */
export class CtrlActivity extends CtrlBehavior {
  declare static readonly instance: CtrlActivity;

  /** Whether there are packs that open by themselves when the player comes home. */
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

  // ---- The packs that open by themselves

  /** Offers the packs when the player comes home from what he does. */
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

  /** Offers the packs that wait, if there are any. The screens of recruiting call it when they close. */
  checkOpenSuperGift(): void {
    const { CtrlGuide, CtrlTip } = DI.CtrlMgr;
    if (!this.AUTO_OPEN || CtrlGuide.isGuideRunning() || CtrlTip.rewardGet.isLoad) return;
    this.superGift.load(this.AUTO_OPEN);
    this.AUTO_OPEN = false;
  }

  // ---- Festivals. Without a page, or with one that a festival doesn't have, its main page opens.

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
