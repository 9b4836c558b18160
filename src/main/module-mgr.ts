import { loadBundle } from '#platform/host/bundles';
import { ENModuleName, type ModuleKey } from './en-module-name';

/**
 * Loads asset bundles by name.
 *
 * ```ts
 * if (await ModuleMgr.inst.loadModule(ENModuleName.tm.guild)) openGuild();
 * ```
 */
export class ModuleMgr {
  static readonly __cname = 'ModuleMgr';
  static readonly inst = new ModuleMgr();
  /** If false, every bundle counts as ready and none is loaded. */
  static enableSubpackages = true;

  private readonly _tmModuleReady = new Map<string, true>();

  isModuleReady(name: string): boolean {
    return !ModuleMgr.enableSubpackages || this._tmModuleReady.has(name);
  }

  /** Returns whether the bundle is ready. After a failure the next call tries again. */
  async loadModule(name: string, callback?: (ready: boolean) => void): Promise<boolean> {
    const ready = this.isModuleReady(name) || (await this.load(name));
    callback?.(ready);
    return ready;
  }

  loadModuleProto(): Promise<boolean> {
    return this.loadModule(ENModuleName.tm.protobuf);
  }

  private async load(name: string): Promise<boolean> {
    console.log('loadModule start: ', name);
    const start = performance.now();
    const logTime = () =>
      console.log(`loadModule time:${name}`, `${Math.round(performance.now() - start)}ms`);
    try {
      await loadBundle(name);
      console.log('loadModule end: ', name);
      logTime();
      this._tmModuleReady.set(name, true);
      return true;
    } catch (error) {
      console.error('loadModule error: ', name);
      logTime();
      console.error(error);
      return false;
    }
  }
}

console.log('ModuleMgr start');
if (globalThis._m_name_n_) ENModuleName.tm = globalThis._m_name_n_ as Record<ModuleKey, string>;
