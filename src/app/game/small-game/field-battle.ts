import { DI } from '#app/controller/di';
import { FieldUnit } from './field-unit';

/** State of a mini-game's stage. */
export enum FieldState {
  start = 0,
  pause = 1,
  end = 2,
}

/** Base class for one attempt at a stage of a mini-game. */
export abstract class FieldBattle {
  /** State of the running game. Each subclass has its own. Units only move in the state `start`. */
  static gameState = FieldState.end;

  /** Called once, when the stage is won or lost. */
  onEnd: ((won: boolean) => void) | undefined;
  /** Number of killed enemies. */
  killCount = 0;

  constructor(readonly stage: number) {
    this.state = FieldState.start;
    DI.CtrlMgr.CtrlLoading.closeLoadingView();
  }

  get state(): FieldState {
    return (this.constructor as typeof FieldBattle).gameState;
  }

  set state(state: FieldState) {
    (this.constructor as typeof FieldBattle).gameState = state;
  }

  get isRunning(): boolean {
    return this.state === FieldState.start;
  }

  /** Progress of the stage in percent. */
  abstract get progress(): number;

  /** Called every frame with the elapsed milliseconds. */
  abstract update(elapsed: number): void;

  /** Ends the stage and clears the field. */
  destroy(): void {
    this.state = FieldState.end;
    FieldUnit.clearField();
  }

  /** Ends the stage, unless it has ended already. */
  protected end(won: boolean): void {
    if (this.state === FieldState.end) return;
    this.state = FieldState.end;
    this.onEnd?.(won);
  }
}
