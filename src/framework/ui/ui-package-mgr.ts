import { ResourceMgr } from '#engine/resource-mgr';
import { loadWithRetry } from '#platform/host/load-with-retry';
import type { Component } from '#platform/ui/component';
import type { PackageData } from '#platform/ui/design-data';
import { loadDesigns } from '#platform/ui/design-packages';
import { findPackage, splitAddress } from '#platform/ui/factory';
import '#platform/ui/kinds';
import type { PackageIndex } from '#platform/ui/package-index';
import { FW } from '../fw';
import { ScriptObject } from '../script-object';
import { StringUtil } from '../string-util';
import { type ItemInfo, PackageTable } from './package-table';
import { UIPackageProxy } from './ui-package-proxy';

/** In `FW` the name of the class means its only instance. */
type PackageMgr = UIPackageMgr;

declare module '../fw' {
  namespace FW {
    let UIPackageMgr: PackageMgr;
  }
}

/** What becomes of a component that is no longer needed: it waits to be used again, or is destroyed. */
export type RemoveType = 'pool' | 'destroy';

interface Made {
  readonly proxy: UIPackageProxy;
  readonly resourceObjName: string;
  readonly removeType: RemoveType;
}

const indexPath = 'uiConfig/uipkginfo.json';
/** Pause before the index is asked for again, in milliseconds. */
const indexRetryDelay = 500;
/** Pauses before a package that does not arrive is asked for again, in milliseconds. */
const packagePauses = [500, 2000];

/**
 * Loads UI packages and makes their components, reached as `FW.UIPackageMgr`.
 *
 * ```ts
 * const tip = FW.UIPackageMgr.createCom('ui://提示/组件_提示_飘字', 'pool'); // its package is loaded
 * const box = await FW.UIPackageMgr.createComAsync('ui://任务/组件_宝箱'); // loads what it needs
 * FW.UIPackageMgr.deleteObject(tip);
 * ```
 *
 * Whoever makes a component gives it back with `deleteObject`.
 */
export class UIPackageMgr extends ScriptObject {
  static readonly instance = new UIPackageMgr();

  readonly uiPackageProxyMap = new Map<string, UIPackageProxy>();

  private table = new PackageTable({ d: {} });
  private loadingTable: Promise<void> | undefined;
  /** The components in use that were made here, and those that wait in their pools. */
  private readonly made = new WeakMap<Component, Made>();
  private readonly idle = new WeakSet<Component>();

  // ---- The index

  /** Loads the index of all packages. Everything here that waits does it by itself. */
  loadPackageAsync(): Promise<void> {
    this.loadingTable ??= this.loadTable();
    return this.loadingTable;
  }

  private async loadTable(): Promise<void> {
    let index = await ResourceMgr.loadJson<PackageIndex>(indexPath);
    while (!index) {
      this.log('packageData null ', indexPath);
      await FW.Task.delay(indexRetryDelay);
      index = await ResourceMgr.loadJson<PackageIndex>(indexPath);
    }
    this.table = new PackageTable(index);
    ResourceMgr.release(indexPath);
  }

  getItemInfoByUrlId(url: string): ItemInfo | undefined {
    return this.table.tmUrl.get(url);
  }

  /** The packages that a component needs, or nothing when it needs none. */
  getItemNeedAllPkgName(packageName: string, componentName: string): readonly string[] | undefined {
    return this.table.neededBy(packageName, componentName);
  }

  // ---- Packages

  /** The package and all those that the component needs, or any of its components when none is named. */
  neededPackages(packageName: string, componentName?: string): readonly string[] {
    return componentName === undefined
      ? this.table.neededByPackage(packageName)
      : (this.table.neededBy(packageName, componentName) ?? [packageName]);
  }

  /** Loads those packages, without drawings: from then on what they hold can be made at once. */
  async loadNeeded(packageName: string, componentName?: string): Promise<void> {
    await this.loadPackageAsync();
    const asked = new Set<string>();
    // What a package needs is known once it is there.
    let names = this.neededPackages(packageName, componentName);
    while (names.length) {
      await Promise.all(names.map(name => this.loadPackageDesigns(name)));
      for (const name of names) asked.add(name);
      names = this.neededPackages(packageName, componentName).filter(name => !asked.has(name));
    }
    this.proxyOf(packageName);
  }

  private async loadPackageDesigns(packageName: string): Promise<void> {
    if (await loadWithRetry(() => loadDesigns(packageName), packagePauses)) {
      this.table.add(packageName, findPackage(packageName)!);
    } else {
      this.warn(StringUtil.format('{0}不存在', packageName));
    }
  }

  /** Loads a package with its drawings. It stays until it is removed. */
  async loadByPkgNameAsync(packageName: string): Promise<void> {
    if (!packageName) {
      this.error('packageName is null');
      return;
    }
    await this.proxyOf(packageName).loadFinish();
  }

  /** Loads a package for a caller that will need it from now on: it can't be removed any more. */
  async addUIPackageProxyAsync(packageName: string): Promise<void> {
    await this.loadByPkgNameAsync(packageName);
    this.proxyOf(packageName).addRef();
  }

  getUIPackageProxy(packageName: string): UIPackageProxy | undefined {
    return this.uiPackageProxyMap.get(packageName);
  }

  getUIPackage(packageName: string): PackageData | undefined {
    return this.getUIPackageProxy(packageName)?.getUIPackage();
  }

  proxyOf(packageName: string): UIPackageProxy {
    let proxy = this.uiPackageProxyMap.get(packageName);
    if (!proxy) {
      proxy = new UIPackageProxy(packageName, this);
      this.uiPackageProxyMap.set(packageName, proxy);
    }
    return proxy;
  }

  /** Ends the idle components of a package. */
  clearCacheByPkgName(packageName: string): void {
    this.getUIPackageProxy(packageName)?.clearCache();
  }

  /** Releases a package that nobody uses. */
  removeUnUsedByPkgName(packageName: string): void {
    this.getUIPackageProxy(packageName)?.removeUnUsed();
  }

  /** Ends the idle components of every package whose name contains the key. */
  clearCacheFindPkgKey(key: string): void {
    for (const name of this.namesWith(key)) this.clearCacheByPkgName(name);
  }

  /** Releases every package whose name contains the key and that nobody uses. */
  removeUnUsedFindPkgKey(key: string): void {
    for (const name of this.namesWith(key)) this.removeUnUsedByPkgName(name);
  }

  private namesWith(key: string): string[] {
    return [...this.uiPackageProxyMap.keys()].filter(name => name.includes(key));
  }

  // ---- Components

  /** Makes a component at once. Nothing while its package is not loaded. */
  createCom<Type extends Component = Component>(
    url: string,
    removeType: RemoveType = 'destroy',
  ): Type | undefined {
    const { packageName, componentName } = splitAddress(url);
    const proxy = this.getUIPackageProxy(packageName);
    const component = proxy?.createObject(componentName);
    if (!proxy || !component) return undefined;
    this.made.set(component, { proxy, resourceObjName: componentName, removeType });
    this.idle.delete(component);
    return component as Type;
  }

  createCom2 = this.createCom;
  createObject = this.createCom;

  /** Makes a component after loading what it needs. Nothing when there is none of that address. */
  async createComAsync<Type extends Component = Component>(
    url: string,
    removeType?: RemoveType,
  ): Promise<Type | undefined> {
    const { packageName, componentName } = splitAddress(url);
    await this.loadNeeded(packageName, componentName);
    return this.createCom<Type>(url, removeType);
  }

  createComAsync2 = this.createComAsync;
  createObjectAsync = this.createComAsync;

  /** Takes a component back. What becomes of it was said when it was made, unless it is said here. */
  deleteObject(component: Component | null | undefined, removeType?: RemoveType): void {
    if (!component) {
      this.error('回池对象为空  null');
      return;
    }
    // Two may both think that it is theirs to give back: the end of its movement and a timer.
    if (this.idle.has(component)) return;
    const made = this.made.get(component);
    this.made.delete(component);
    if (!made) {
      component.destroy();
    } else if ((removeType ?? made.removeType) === 'destroy') {
      made.proxy.destroyObject(component, made.resourceObjName);
    } else {
      this.idle.add(component);
      made.proxy.returnToPool(component, made.resourceObjName);
    }
  }
}

FW.UIPackageMgr = UIPackageMgr.instance;
