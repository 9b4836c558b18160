import { DI } from '#app/controller/di';
import { MainCityUiType } from '#app/enum/main-city-ui-type';
import { FW } from '#framework/fw';
import { UIMgr } from '#framework/ui/ui-mgr';
import type { Bar } from './entry';
import { allEntries } from './found-entries';

/** Milliseconds between two looks at whether the player has time for an offer. */
const interval = 500;

/**
 * Opens what opens by itself when the player has come into the city, one after the other. Each waits until he has
 * closed the one before, and all of them until the guide has led him through his first minutes.
 */
export async function openOffers(bar: Bar): Promise<void> {
  const offers = allEntries.flatMap(({ offer }) => offer ?? []).sort((a, b) => a.place - b.place);
  for (const offer of offers) {
    await FW.Task.waitUntil(() => !bar.isValid || isAtLeisure(), undefined, interval);
    if (bar.isValid) await offer.open(bar);
  }
}

/** Whether he stands in the city, and nothing wants his attention. */
function isAtLeisure(): boolean {
  const { CtrlGuide, CtrlMainCity } = DI.CtrlMgr;
  const { instance } = UIMgr;
  const isGuided = CtrlGuide.isGuideRunning() || (CtrlGuide.debugGuide && !CtrlGuide.isFinishAll());
  const hasOpened = instance.getAllRunningByNotRedsident().some(({ className }) => className !== 'MainCity');
  const isInCity = CtrlMainCity.mianCityUiType === MainCityUiType.City;
  return !isGuided && !hasOpened && !instance.isWorking() && isInCity;
}
