import type { Container, Texture } from 'pixi.js';
import { resources } from '#platform/host/resources';
import { restartClient } from '#platform/host/restart';
import { loadFonts } from '#platform/look/load-fonts';
import type { AppMain } from './app-main';
import { AppStepBase } from './app-step-base';
import { ENModuleName } from './en-module-name';
import { FirstLoading } from './first-loading/first-loading';
import { ModuleMgr } from './module-mgr';
import { retry } from './retry';

/** Delays before a bundle that is needed for the start is loaded again, in milliseconds. */
const bundleRetryDelays = [1000, 2000, 4000];

/**
 * Starts the client step by step: loads the `engine` bundle, shows the first loading screen, loads `framework`,
 * `libutil` and, when the start component asks for it, `app`, which takes over.
 */
export class AppStep {
  static readonly __cname = 'AppStep';

  readonly defStep = new AppStepBase();
  curStep = this.defStep;
  /** Background of the first loading screen. Only set between drawing it and the next step. */
  nodeFirstLoading: Container | undefined;

  private readonly firstLoading = new FirstLoading(path => this.loadSp(path));

  constructor(
    private readonly startCallback: () => void,
    private startCom: AppMain | undefined,
  ) {}

  start(): void {
    this.loadBundle(ENModuleName.tm.engine, () => this.showFirstLoading());
  }

  update(elapsed: number): void {
    this.curStep.updateWrap(elapsed);
  }

  /** Loads the `app` bundle and starts the application. */
  initModuleApp(manifestUrl: string, startCom: AppMain): void {
    this.loadBundle(ENModuleName.tm.app, () => globalThis.initAppCallback?.(manifestUrl, startCom));
  }

  /** Loads one of the client's own pictures. Returns null if that fails. */
  loadSp(path: string): Promise<Texture | null> {
    return resources.load('picture', path);
  }

  /**
   * Shows an error and restarts the client on the next tap. Retrying wouldn't help: a browser may cache the failure
   * until the page reloads.
   */
  async showFailure(): Promise<void> {
    // If the first bundle failed, there is no screen for the error yet.
    await this.drawFirstLoading();
    this.firstLoading.showFailure(restartClient);
  }

  private showFirstLoading(): void {
    this.runStep('FirstLoading', {
      enter: () => this.drawFirstLoading(),
      isDone: () => !!this.nodeFirstLoading,
      next: () => {
        this.startCom?.shown.raise();
        this.nodeFirstLoading = undefined;
        this.startCom = undefined;
        // Fonts take longer than all code together, and nothing before the login needs them.
        void loadFonts();
        this.loadBundle(ENModuleName.tm.framework, () =>
          this.loadBundle(ENModuleName.tm.libutil, this.startCallback),
        );
      },
    });
  }

  private async drawFirstLoading(): Promise<void> {
    if (this.startCom) this.nodeFirstLoading = await this.firstLoading.draw(this.startCom.node);
  }

  private loadBundle(name: string, next: () => void): void {
    this.runStep(name, {
      enter: async () => {
        const ready = await retry(() => ModuleMgr.inst.loadModule(name), bundleRetryDelays);
        if (!ready) await this.showFailure();
      },
      isDone: () => ModuleMgr.inst.isModuleReady(name),
      next,
    });
  }

  private runStep(name: string, step: { enter(): void; isDone(): boolean; next(): void }): void {
    const { defStep } = this;
    defStep.init(name);
    defStep.setCallback(step.enter, () => {
      if (!step.isDone()) return;
      defStep.exitWrap();
      step.next();
    });
    defStep.enterWrap();
  }
}
