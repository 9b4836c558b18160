import { DI } from '#app/controller/di';

const vestPackages: Readonly<Record<number, string | undefined>> = {
  1: '马甲包',
  2: '马甲包2',
  3: '马甲包3',
};

/** The UI package of this edition's skin. The usual edition has the first one. */
export function vestPackage(): string | undefined {
  return vestPackages[DI.ModelMgr.ModelPublicData.vestCode || 1];
}

/** The city as this edition shows it. */
export function cityUrl(): string {
  const { freeGiftOpen } = DI.ModelMgr.ModelPublicData.serverBackstageData.serverGameConfig;
  const vest = freeGiftOpen === '2' || freeGiftOpen === '3' ? undefined : vestPackage();
  return vest ? `ui://${vest}/马甲包_主界面_主城` : 'ui://主界面/组件_主界面_主城';
}
