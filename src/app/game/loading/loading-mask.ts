import { FW } from '#framework/fw';
import { ScriptObject } from '#framework/script-object';
import { Timer } from '#framework/timer';
import { UIOrder } from '#framework/ui/ui-order';
import { Button } from '#platform/ui/button';
import { Component } from '#platform/ui/component';
import { root } from '#platform/ui/ui-root';

/** Mask that blocks input while at least one key holds it. */
export class LoadingMask extends ScriptObject {
  /** Keys that hold the mask, each with the timer that releases it. */
  private readonly held = new Map<string, Timer | undefined>();
  private mask: Component | undefined;

  get isHeld(): boolean {
    return this.held.size > 0;
  }

  /** @param timeout - milliseconds after which the key is released in any case */
  hold(key: string, timeout?: number): void {
    if (this.held.has(key)) {
      this.warn(`add repeatedly ${key}`);
      return;
    }
    const timer = timeout ? Timer.getTimer(() => this.release(key), this, timeout) : undefined;
    this.held.set(key, timer);
    timer?.start();
    this.show();
  }

  release(key: string): void {
    if (!this.held.has(key)) {
      this.warn(`not key by ${key}`);
      return;
    }
    this.forget(key);
  }

  releaseAll(): void {
    for (const key of this.held.keys()) this.forget(key);
  }

  private forget(key: string): void {
    this.held.get(key)?.destroy();
    this.held.delete(key);
    this.log(`removeLoading@key:${key}@_loadCounter:${this.held.size}`);
    if (!this.isHeld) this.hide();
  }

  /** Covers the screen if a key holds the mask. Does nothing while the first loading screen is still visible. */
  show(): void {
    if (!this.isHeld || globalThis.removeFirstLoading) return;
    this.mask ??= this.create();
    if (!this.mask || this.mask.visible) return;
    this.mask.visible = true;
    this.mask.tm('com_loading_ani').tmt('t0').play();
  }

  private hide(): void {
    if (!this.mask) return;
    this.mask.visible = false;
    for (const transition of this.mask.tm('com_loading_ani', Component).transitions.values()) {
      transition.stop();
    }
  }

  /** Returns `undefined` while the UI package is loading. */
  private create(): Component | undefined {
    const mask = FW.UIPackageMgr.createCom('ui://提示/组件_通用_加载中', 'pool');
    if (!mask) return undefined;
    mask.sortingOrder = UIOrder.Loading;
    mask.toFullCenterParent(root);
    mask.visible = false;
    const button = mask.tm('按钮_点击', Button);
    button.soundCustom = '';
    button.setClick(() => {
      for (const key of this.held.keys()) this.log(`loading:${key}`);
    });
    return mask;
  }
}
