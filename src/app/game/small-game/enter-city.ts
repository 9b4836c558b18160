import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';

/** Shows the city, behind a transition that ends when the city is loaded. */
export async function enterCity(): Promise<void> {
  const { CtrlMainCity } = DI.CtrlMgr;
  await CtrlMainCity.showTransformationView(false);
  await CtrlMainCity.try2MainCity();
  await FW.Task.waitUntil(() => CtrlMainCity.isEnterMainCity);
  CtrlMainCity.playTransformationView();
}
