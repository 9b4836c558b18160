import type { Component } from '#platform/ui/component';
import type { PackageData } from '#platform/ui/design-data';
import { createObject, findPackage, hasPackage, removePackage } from '#platform/ui/factory';
import { Pool } from '../pool';
import { ScriptObject } from '../script-object';
import { StringUtil } from '../string-util';
import { Task } from '../task';
import { PackageDrawings } from './package-drawings';
import type { UIPackageMgr } from './ui-package-mgr';

/** One UI package: loads it, counts its users and pools its components. */
export class UIPackageProxy extends ScriptObject {
  /** Number of components in use that need the package, plus callers of `addRef`. */
  packageUseNum = 0;
  /** A resident package is never released. */
  isResident = false;
  /** Pools of idle components by component name. */
  readonly poolMmap = new Map<string, Pool<Component | undefined>>();

  private drawings: PackageDrawings | undefined;
  private loads = 0;
  /** Whether `removeUnUsed` was called while the package was loading. */
  private releaseAfterLoading = false;

  constructor(
    readonly packageName: string,
    private readonly packages: UIPackageMgr,
  ) {
    super();
  }

  // ---- Loading

  /**
   * Loads the package and all others that its components need. Unless `packageOnly` is set, also draws its pictures and
   * keeps them in the cache.
   */
  async loadFinish(packageOnly = false): Promise<void> {
    this.loads++;
    this.releaseAfterLoading = false;
    try {
      await this.packages.loadNeeded(this.packageName);
      if (packageOnly) return;
      this.drawings ??= new PackageDrawings(this.getUIPackage() ?? {});
      await this.drawings.ready;
    } finally {
      this.loads--;
      if (this.releaseAfterLoading) void this.releaseNextFrame();
    }
  }

  /**
   * Releases the package in the next frame, so that other callers of `loadFinish` can create their components first.
   */
  private async releaseNextFrame(): Promise<void> {
    await Task.instance.delayFrame(1);
    if (this.releaseAfterLoading) this.removeUnUsed();
  }

  isLoadFinish(packageOnly = false): boolean {
    const isLoaded = this.packages.neededPackages(this.packageName).every(hasPackage);
    return isLoaded && (packageOnly || !!this.drawings?.areReady);
  }

  getUIPackage(): PackageData | undefined {
    return findPackage(this.packageName);
  }

  // ---- Components

  /** Returns a pooled or new component, or `undefined` if a package that it needs isn't loaded. */
  createObject(componentName: string): Component | undefined {
    const isLoaded = this.packages.neededPackages(this.packageName, componentName).every(hasPackage);
    const component = isLoaded ? this.getPool(componentName).get() : undefined;
    if (!component) return undefined;
    component.visible = true;
    this.checkRelyOnPackage(componentName, true);
    return component;
  }

  returnToPool(component: Component, componentName: string): void {
    component.removeFromParent();
    for (const transition of component.transitions.values()) transition.stop();
    this.getPool(componentName).put(component);
    this.checkRelyOnPackage(componentName, false);
  }

  destroyObject(component: Component, componentName: string): void {
    component.destroy();
    this.checkRelyOnPackage(componentName, false);
  }

  getPool(componentName: string): Pool<Component | undefined> {
    let pool = this.poolMmap.get(componentName);
    if (!pool) {
      pool = new Pool({
        name: `ui://${this.packageName}/${componentName}`,
        create: () => this.poolCreateObject(componentName),
        destroy: component => component?.destroy(),
      });
      this.poolMmap.set(componentName, pool);
    }
    return pool;
  }

  private poolCreateObject(componentName: string): Component | undefined {
    const component = createObject(`ui://${this.packageName}/${componentName}`);
    if (!component) this.error(StringUtil.format('{0}不存在', componentName));
    return component;
  }

  // ---- Reference counting

  addRef(): void {
    this.packageUseNum++;
  }

  removeRef(): void {
    this.packageUseNum--;
  }

  setIsRedsident(isResident: boolean): void {
    this.isResident = isResident;
  }

  /** Adds or removes a component as a user of every package that it needs. */
  private checkRelyOnPackage(componentName: string, add: boolean): void {
    for (const name of this.packages.neededPackages(this.packageName, componentName)) {
      const needed = this.packages.proxyOf(name);
      if (add) needed.addRef();
      else needed.removeRef();
    }
  }

  // ---- Releasing

  /** Destroys the idle components with this name. Default: all idle components. */
  clearCache(componentName?: string): void {
    for (const [name, pool] of this.poolMmap) {
      if (componentName === undefined || componentName === name) pool.clear();
    }
  }

  /** Releases the package and its drawings, unless it is in use or resident. It can be loaded again. */
  removeUnUsed(): void {
    this.releaseAfterLoading = this.loads > 0;
    if (this.releaseAfterLoading || this.packageUseNum || this.isResident) return;
    for (const pool of this.poolMmap.values()) pool.destroy();
    this.poolMmap.clear();
    removePackage(this.packageName);
    this.drawings?.release();
    this.drawings = undefined;
  }
}
