import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';

/** Leads into the city, behind a curtain that opens when all is there. */
export async function enterCity(): Promise<void> {
  const { CtrlMainCity } = DI.CtrlMgr;
  await CtrlMainCity.showTransformationView(false);
  await CtrlMainCity.try2MainCity();
  await FW.Task.waitUntil(() => CtrlMainCity.isEnterMainCity);
  CtrlMainCity.playTransformationView();
}
