import { DI } from '#app/controller/di';

const editionPackages: Readonly<Record<number, string | undefined>> = {
  1: '马甲包',
  2: '马甲包2',
  3: '马甲包3',
};

/** Returns the UI package of the current skin. The default edition uses the first one. */
export function editionPackage(): string | undefined {
  return editionPackages[DI.ModelMgr.ModelPublicData.vestCode || 1];
}

/** Returns the address of the city's design for the current edition. */
export function cityUrl(): string {
  const { freeGiftOpen } = DI.ModelMgr.ModelPublicData.serverBackstageData.serverGameConfig;
  const edition = freeGiftOpen === '2' || freeGiftOpen === '3' ? undefined : editionPackage();
  return edition ? `ui://${edition}/马甲包_主界面_主城` : 'ui://主界面/组件_主界面_主城';
}
