import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { ResourceMgr } from '#engine/resource-mgr';
import { setWatched } from '#platform/look/drawings/draw-queue';
import { sheetsInUse } from '#platform/look/drawings/shared-sheets';
import { frames, timers } from '#platform/time/time';
import type { ComponentData, PackageData } from '#platform/ui/design-data';
import { definePackages } from '#platform/ui/design-packages';
import { addPackage, hasPackage } from '#platform/ui/factory';
import { Log } from '../log';
import { Pool } from '../pool';
import { UIPackageMgr } from './ui-package-mgr';

const blank: ComponentData = { width: 10, height: 10, children: [] };
let packages: UIPackageMgr;

beforeEach(async () => {
  vi.spyOn(Log.instance, 'log').mockImplementation(() => {});
  vi.spyOn(Log.instance, 'error').mockImplementation(() => {});
  // A row uses a shared frame, which uses a badge, which uses the row: a cycle.
  vi.spyOn(ResourceMgr, 'loadJson').mockResolvedValueOnce({
    t: ['component', 'image'],
    d: {
      任务: {
        i: 'k1',
        u: {
          行: { i: 'a', x: 'r', n: ['f'] },
          页: { i: 'b', n: ['r'] },
          图: { i: 'c', t: 1 },
          签: { i: 'd' },
        },
      },
      公用: { i: 'k2', u: { 框: { i: 'a', x: 'f', n: ['b', 'r'] } } },
      红点: { i: 'k3', u: { 点: { i: 'a', x: 'b' } } },
    },
  });
  addPackage('任务', { 行: blank, 页: blank, 签: blank });
  addPackage('公用', { 框: blank });
  addPackage('红点', { 点: blank });
  packages = new UIPackageMgr();
  await packages.loadPackageAsync();
});

afterEach(() => {
  for (const pool of Pool.tmPool.values()) pool.destroy();
  vi.restoreAllMocks();
});

it('finds the packages that a component needs, directly or not', () => {
  expect(packages.getItemNeedAllPkgName('任务', '页')).toEqual(['任务', '公用', '红点']);
  expect(packages.getItemNeedAllPkgName('公用', '框')).toEqual(['公用', '红点', '任务']);
  expect(packages.getItemNeedAllPkgName('红点', '点')).toBeUndefined();
  expect(packages.getItemInfoByUrlId('ui://k1c')).toMatchObject({
    name: '图',
    t: 'image',
    pkgInfo: { name: '任务' },
  });
  expect(packages.getItemInfoByUrlId('')).toBeUndefined();
});

it('creates a component synchronously only if its package is loaded', async () => {
  expect(packages.createCom('ui://任务/行')).toBeUndefined();
  await Promise.all([packages.loadByPkgNameAsync('任务'), packages.loadByPkgNameAsync('任务')]);
  expect(packages.getUIPackageProxy('任务')?.isLoadFinish()).toBe(true);
  expect(packages.createCom('ui://任务/行')?.width).toBe(10);
  expect(packages.createCom('ui://任务/没有')).toBeUndefined();
  expect(Log.instance.error).toHaveBeenCalledWith('[UIPackageProxy]', '没有不存在');
});

it('also creates a component synchronously if only the designs are loaded', async () => {
  await packages.loadNeeded('任务');
  expect(packages.createCom('ui://任务/行')?.width).toBe(10);
});

it('loads what a component uses, and nothing that only its neighbours use', async () => {
  const using = (...uses: string[]): ComponentData => ({ ...blank, uses });
  const arriving: Record<string, PackageData> = {
    甲: { 页: using('ui://乙/框'), 邻: using('ui://丁/点') },
    乙: { 框: using('ui://丙/角') },
    丙: { 角: blank },
    丁: { 点: blank },
  };
  definePackages(name => arriving[name]);
  const arrived = () => Object.keys(arriving).filter(hasPackage);
  expect(await packages.createComAsync('ui://甲/页')).toBeDefined();
  expect(arrived()).toEqual(['甲', '乙', '丙']);
  expect(packages.getItemNeedAllPkgName('甲', '页')).toEqual(['甲', '乙', '丙']);
  expect(packages.createCom('ui://甲/邻')).toBeUndefined();
  expect(await packages.createComAsync('ui://甲/邻')).toBeDefined();
});

it('retries to load a package', async () => {
  const arrive = vi
    .fn(() => ({ 点: blank }))
    .mockImplementationOnce(() => {
      throw new TypeError('offline');
    });
  definePackages(name => (name === '远' ? arrive() : undefined));
  const coming = packages.createComAsync('ui://远/点');
  await new Promise(setImmediate);
  timers.turn(500);
  expect(await coming).toBeDefined();
});

it('reuses pooled components and destroys the others', async () => {
  const tip = (await packages.createComAsync('ui://任务/行', 'pool'))!;
  tip.visible = false;
  packages.deleteObject(tip);
  packages.deleteObject(tip);
  expect(packages.createCom('ui://任务/行')).toBe(tip);
  expect(tip.visible).toBe(true);
  expect(packages.createCom('ui://任务/行')).not.toBe(tip);
  packages.deleteObject(tip);
  expect(tip.destroyed).toBe(true);
  packages.deleteObject(undefined);
  expect(Log.instance.error).toHaveBeenCalledWith('[UIPackageMgr]', '回池对象为空  null');
});

it('releases a package when nothing uses it any more', async () => {
  const row = await packages.createComAsync('ui://任务/行');
  const users = () => ['任务', '公用', '红点'].map(name => packages.getUIPackageProxy(name)?.packageUseNum);
  expect(users()).toEqual([1, 1, 1]);
  packages.removeUnUsedByPkgName('公用');
  expect(packages.getUIPackage('公用')).toBeDefined();
  packages.deleteObject(row);
  expect(users()).toEqual([0, 0, 0]);
  packages.getUIPackageProxy('红点')?.setIsRedsident(true);
  packages.removeUnUsedFindPkgKey('公');
  packages.removeUnUsedFindPkgKey('红');
  expect(['任务', '公用', '红点'].map(name => !!packages.getUIPackage(name))).toEqual([true, false, true]);
  // Components that don't need the package can still be created.
  expect(['行', '签'].map(name => !!packages.createCom(`ui://任务/${name}`))).toEqual([false, true]);
});

it('keeps the drawings of a package in the cache until it is released', async () => {
  setWatched(true);
  const picture = { kind: 'picture', icon: 'fx/coin', box: [0, 0, 10, 10] } as const;
  addPackage('红点', { 点: { ...blank, children: [picture] } });
  const load = async () => {
    let isReady = false;
    packages.loadByPkgNameAsync('红点').then(() => {
      isReady = true;
    });
    while (!isReady) {
      await new Promise(setImmediate);
      frames.turn(16);
    }
  };
  await load();
  expect([sheetsInUse(), packages.getUIPackageProxy('红点')?.isLoadFinish()]).toEqual([1, true]);
  packages.removeUnUsedByPkgName('红点');
  expect(sheetsInUse()).toBe(0);

  // Released while it is still loading.
  definePackages(name => (name === '红点' ? { 点: { ...blank, children: [picture] } } : undefined));
  const loading = load();
  packages.removeUnUsedByPkgName('红点');
  await loading;
  frames.turn(16);
  await new Promise(setImmediate);
  expect(sheetsInUse()).toBe(0);
});
