import { FW } from '#framework/fw';

/** Loads a UI package and logs how long that took. */
export async function loadPackage(packageName: string): Promise<void> {
  const start = performance.now();
  await FW.UIPackageMgr.loadByPkgNameAsync(packageName);
  console.log('加载ui包：', packageName, `${Math.round(performance.now() - start)}ms`);
}
