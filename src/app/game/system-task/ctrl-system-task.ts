/*
 * Creates the manual's screen as a field of its controller and declares that controller's type for
 * `DI.CtrlMgr`.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { SystemTask } from './system-task';

/** Controller of the manual. */
export class CtrlSystemTask extends CtrlBehavior {
  declare static readonly instance: CtrlSystemTask;

  readonly sysTask = this.createUI(SystemTask);
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlSystemTask: CtrlSystemTask;
  }
}
