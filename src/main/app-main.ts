import { Container } from 'pixi.js';
import { Signal } from '#platform/signal';
import { stage } from '#platform/stage/stage';
import type { ClockTimer } from '#platform/time/clock';
import { frames } from '#platform/time/time';
import { AppStep } from './app-step';
import { newScreenAdapter } from './new-screen-adapter';

/** Kept with the application for whoever updates the client's files; nothing in the client reads it. */
const manifestUrl = 'manifest.json';

/**
 * The start component: the one thing that stands on the stage when the client begins. It drives the start and then
 * serves the application as its scheduler.
 */
export class AppMain {
  static readonly __cname = 'AppMain';

  /** Holds what is drawn before the user interface exists. */
  readonly node = new Container({ label: 'NodeMain' });
  readonly screenAdapter = new newScreenAdapter();
  /** Raised when the first loading screen is there, before its first frame. */
  readonly shown = new Signal();

  private readonly appStep = new AppStep(() => this.appStep.initModuleApp(manifestUrl, this), this);
  private readonly scheduled = new Map<() => void, ClockTimer>();

  start(): void {
    console.log('AppMain start');
    stage.scene.addChild(this.node);
    this.appStep.start();
    frames.everyTurn(elapsed => this.appStep.update(elapsed));
  }

  /** Says on the first loading screen, if that is still there, that the client can't start. A tap starts it anew. */
  giveUp(): void {
    // The application may have put something over it.
    stage.scene.addChild(this.node);
    void this.appStep.giveUp();
  }

  /** Calls back every so many milliseconds, or every frame. */
  schedule(callback: () => void, every = 0): void {
    this.unschedule(callback);
    this.scheduled.set(callback, frames.after(every, callback, -1));
  }

  unschedule(callback: () => void): void {
    this.scheduled.get(callback)?.stop();
    this.scheduled.delete(callback);
  }

  unscheduleAllCallbacks(): void {
    for (const callback of [...this.scheduled.keys()]) this.unschedule(callback);
  }
}
