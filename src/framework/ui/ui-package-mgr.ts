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

/** In `FW`, the class name stands for the only instance. */
type PackageMgr = UIPackageMgr;

declare module '../fw' {
  namespace FW {
    let UIPackageMgr: PackageMgr;
  }
}

/** What `deleteObject` does with a component: return it to its pool or destroy it. */
export type RemoveType = 'pool' | 'destroy';

interface Made {
  readonly proxy: UIPackageProxy;
  readonly resourceObjName: string;
  readonly removeType: RemoveType;
}

const indexPath = 'uiConfig/uipkginfo.json';
/** Delay before the index is loaded again, in milliseconds. */
const indexRetryDelay = 500;
/** Delays before a package is loaded again, in milliseconds. */
const packageRetryDelays = [500, 2000];

/**
 * Loads UI packages and creates their components, reached as `FW.UIPackageMgr`.
 *
 * ```ts
 * const tip = FW.UIPackageMgr.createCom('ui://提示/组件_提示_飘字', 'pool'); // its package is loaded
 * const box = await FW.UIPackageMgr.createComAsync('ui://任务/组件_宝箱'); // loads what it needs
 * FW.UIPackageMgr.deleteObject(tip);
 * ```
 *
 * The caller returns each component with `deleteObject`.
 */
export class UIPackageMgr extends ScriptObject {
  static readonly instance = new UIPackageMgr();

  readonly uiPackageProxyMap = new Map<string, UIPackageProxy>();

  private table = new PackageTable({ d: {} });
  private loadingTable: Promise<void> | undefined;
  /** `made`: created here and in use. `idle`: waiting in a pool. */
  private readonly made = new WeakMap<Component, Made>();
  private readonly idle = new WeakSet<Component>();

  // ---- The index

  /** Loads the index of all packages. The asynchronous methods of this class call it themselves. */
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

  /** Returns the packages that a component needs, or `undefined` if it uses nothing. */
  getItemNeedAllPkgName(packageName: string, componentName: string): readonly string[] | undefined {
    return this.table.neededBy(packageName, componentName);
  }

  // ---- Packages

  /**
   * Returns the package and those that the component needs. Without a component name: those that any of its components
   * needs.
   */
  neededPackages(packageName: string, componentName?: string): readonly string[] {
    return componentName === undefined
      ? this.table.neededByPackage(packageName)
      : (this.table.neededBy(packageName, componentName) ?? [packageName]);
  }

  /** Loads the {@link neededPackages}, without drawings. Their components can be created synchronously from then on. */
  async loadNeeded(packageName: string, componentName?: string): Promise<void> {
    await this.loadPackageAsync();
    const asked = new Set<string>();
    // A loaded package may name further packages, so this loops until none is missing.
    let names = this.neededPackages(packageName, componentName);
    while (names.length) {
      await Promise.all(names.map(name => this.loadPackageDesigns(name)));
      for (const name of names) asked.add(name);
      names = this.neededPackages(packageName, componentName).filter(name => !asked.has(name));
    }
    this.proxyOf(packageName);
  }

  private async loadPackageDesigns(packageName: string): Promise<void> {
    if (await loadWithRetry(() => loadDesigns(packageName), packageRetryDelays)) {
      this.table.add(packageName, findPackage(packageName)!);
    } else {
      this.warn(StringUtil.format('{0}不存在', packageName));
    }
  }

  /** Loads a package with its drawings. They stay until the package is removed. */
  async loadByPkgNameAsync(packageName: string): Promise<void> {
    if (!packageName) {
      this.error('packageName is null');
      return;
    }
    await this.proxyOf(packageName).loadFinish();
  }

  /** Loads a package and marks it as used, so that it is never removed. */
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

  /** Destroys the idle components of a package. */
  clearCacheByPkgName(packageName: string): void {
    this.getUIPackageProxy(packageName)?.clearCache();
  }

  /** Releases a package, unless it is in use. */
  removeUnUsedByPkgName(packageName: string): void {
    this.getUIPackageProxy(packageName)?.removeUnUsed();
  }

  /** Destroys the idle components of all packages whose name contains the text. */
  clearCacheFindPkgKey(key: string): void {
    for (const name of this.namesWith(key)) this.clearCacheByPkgName(name);
  }

  /** Releases all unused packages whose name contains the text. */
  removeUnUsedFindPkgKey(key: string): void {
    for (const name of this.namesWith(key)) this.removeUnUsedByPkgName(name);
  }

  private namesWith(key: string): string[] {
    return [...this.uiPackageProxyMap.keys()].filter(name => name.includes(key));
  }

  // ---- Components

  /** Creates a component synchronously. Returns `undefined` if its package isn't loaded. */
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

  /** Loads what a component needs and creates it. Returns `undefined` if there is no such component. */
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

  /** Returns a component to its pool or destroys it. Default: as `removeType` said when it was created. */
  deleteObject(component: Component | null | undefined, removeType?: RemoveType): void {
    if (!component) {
      this.error('回池对象为空  null');
      return;
    }
    // A component may be returned twice, for example by the end of an animation and by a timer.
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
