import { Container } from 'pixi.js';
import { Signal } from '#platform/signal';
import { stage } from '#platform/stage/stage';
import type { ClockTimer } from '#platform/time/clock';
import { frames } from '#platform/time/time';
import { AppStep } from './app-step';
import { newScreenAdapter } from './new-screen-adapter';

/** Passed on to the application. The client itself doesn't read this file; an updater of the client's files may. */
const manifestUrl = 'manifest.json';

/**
 * The start component: the first object on the stage. Loads the client, then serves the application as its scheduler.
 */
export class AppMain {
  static readonly __cname = 'AppMain';

  /** Contains what is drawn before the UI toolkit is loaded. */
  readonly node = new Container({ label: 'NodeMain' });
  readonly screenAdapter = new newScreenAdapter();
  /** Raised when the first loading screen has been built, just before its first frame. */
  readonly shown = new Signal();

  private readonly appStep = new AppStep(() => this.appStep.initModuleApp(manifestUrl, this), this);
  private readonly scheduled = new Map<() => void, ClockTimer>();

  start(): void {
    console.log('AppMain start');
    stage.scene.addChild(this.node);
    this.appStep.start();
    frames.onTick(elapsed => this.appStep.update(elapsed));
  }

  /** Shows on the first loading screen that the client can't start. A tap restarts it. */
  showFailure(): void {
    // Back to the top: the application may have drawn over it.
    stage.scene.addChild(this.node);
    void this.appStep.showFailure();
  }

  /** Calls the function every `every` milliseconds. Default: every frame. */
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
