import { DI } from '#app/controller/di';
import { GameSession } from '#app/state/game-session';

/** Shows the city, behind a transition that ends when the city is loaded. Returns to the login if it fails to open. */
export async function enterCity(): Promise<void> {
  const { CtrlMainCity } = DI.CtrlMgr;
  await CtrlMainCity.showTransformationView(false);
  await CtrlMainCity.try2MainCity();
  await GameSession.current.waitForScreen(CtrlMainCity.mainCity, () => CtrlMainCity.isEnterMainCity);
  CtrlMainCity.playTransformationView();
}
