import { splitAddress } from '#platform/ui/factory';
import { designsEdited } from '#platform/ui/live-designs';
import type { AnyProxy } from './ui-base-proxy';
import { UIMgr } from './ui-mgr';
import { UIPackageMgr } from './ui-package-mgr';

/** In development, reopens the open screens whose design was edited. */
designsEdited.add(addresses => {
  const edited = new Set(addresses.map(address => splitAddress(address).packageName));
  for (const name of edited) UIPackageMgr.instance.clearCacheByPkgName(name);
  for (const proxy of UIMgr.instance.getAllRunning()) {
    if (!packagesOf(proxy).some(name => edited.has(name))) continue;
    const { initParams } = proxy;
    proxy.unload();
    proxy.load(initParams);
  }
});

function packagesOf(proxy: AnyProxy): string[] {
  return [proxy, ...proxy.tmTab.values()].flatMap(shown => {
    const { packageName, componentName } = splitAddress(shown.getUrl());
    return UIPackageMgr.instance.getItemNeedAllPkgName(packageName, componentName) ?? [packageName];
  });
}
