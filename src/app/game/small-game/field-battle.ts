import { DI } from '#app/controller/di';
import { FieldUnit } from './field-unit';

/** Whether a small game goes on. */
export enum FieldState {
  start = 0,
  pause = 1,
  end = 2,
}

/** One run through a stage of a small game: what happens on the field, and when. */
export abstract class FieldBattle {
  /** Each game has its own. What stands on the field moves only while it says `start`. */
  static gameState = FieldState.end;

  /** Told once, when the stage is won or lost. */
  onEnd: ((won: boolean) => void) | undefined;
  /** How many enemies have gone up in smoke. */
  felled = 0;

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

  /** How far the stage has come, in per cent. */
  abstract get progress(): number;

  /** To be called with every frame, in milliseconds. */
  abstract update(elapsed: number): void;

  /** Ends it, wherever it stands, and clears the field. */
  destroy(): void {
    this.state = FieldState.end;
    FieldUnit.clearField();
  }

  /** What happens on the field after its end changes nothing any more. */
  protected end(won: boolean): void {
    if (this.state === FieldState.end) return;
    this.state = FieldState.end;
    this.onEnd?.(won);
  }
}
