/*
 * Registers the festival's controller, which owns the main window. Riddles reach their answer
 * paper through it as well.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import type { CmdQuestionInfo } from '#app/generated/messages';
import { PandaMain } from './main';
import { PandaAnswer } from './pages';

export class CtrlPanda extends CtrlBehavior {
  declare static readonly instance: CtrlPanda;

  readonly main = this.createUI(PandaMain);

  openMain(): void {
    this.main.load();
  }

  /**
   * Adds the paper as a panel of the main window instead of opening a window of its own, and
   * passes it the riddle to show.
   */
  showAnswer(riddle: CmdQuestionInfo): void {
    this.main.addPanel(PandaAnswer, riddle);
  }
}

DI.CtrlMgr.initCtrl(CtrlPanda);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlPanda: CtrlPanda;
  }
}
