/*
 * Registers the controller of the task centre, which holds a single `TaskShowMain` and loads or
 * unloads it on request. Importing the module is enough to register it.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { type TaskPage, TaskShowMain } from './task-show-main';

/** Task centre: daily tasks, achievements and training. */
export class CtrlTaskShow extends CtrlBehavior {
  declare static readonly instance: CtrlTaskShow;

  private readonly main = this.createUI(TaskShowMain);

  /**
   * Without a page, the centre opens on the daily tasks.
   */
  openTaskShowMian(page?: TaskPage): void {
    this.main.load(page);
  }

  /**
   * Does nothing if the centre isn't loaded.
   */
  closeTaskShowMian(): void {
    if (this.main.isLoad) this.main.unload();
  }
}

DI.CtrlMgr.initCtrl(CtrlTaskShow);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlTaskShow: CtrlTaskShow;
  }
}
