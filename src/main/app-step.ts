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

/** Waits between the tries to load a bundle that the start cannot do without, in milliseconds. */
const bundlePauses = [1000, 2000, 4000];

/**
 * Starts the client step by step, while the rest of it is still on its way: the `engine` bundle, the first loading
 * screen, `framework`, `libutil` and, once the start component asks for it, `app`, which takes over.
 */
export class AppStep {
  static readonly __cname = 'AppStep';

  readonly defStep = new AppStepBase();
  curStep = this.defStep;
  /** The background of the first loading screen, from when it is drawn until the next step begins. */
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

  /** Loads the application and hands the client over to it. */
  initModuleApp(manifestUrl: string, startCom: AppMain): void {
    this.loadBundle(ENModuleName.tm.app, () => globalThis.initAppCallback?.(manifestUrl, startCom));
  }

  /** Gives a picture of the client's own resources, or null when it does not load. */
  loadSp(path: string): Promise<Texture | null> {
    return resources.load('picture', path);
  }

  /** Nothing more can be done without the player. A browser may remember the failure until the page reloads. */
  async giveUp(): Promise<void> {
    // The very first bundle is loaded before there is a screen to say it on.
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
        // They take longer than all code together, and nothing before the login needs them.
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
        const ready = await retry(() => ModuleMgr.inst.loadModule(name), bundlePauses);
        if (!ready) await this.giveUp();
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
