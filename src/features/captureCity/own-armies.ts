import { DI } from '#app/controller/di';
import type { CmdCityCSFormation } from '#app/generated/messages';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import type { Component } from '#platform/ui/component';

/** Returns the player's armies in a city. */
export function ownArmiesIn(city: number): CmdCityCSFormation[] {
  const armies = DI.ModelMgr.ModelCaptureCity.formationInfo ?? [];
  return armies.filter(({ cityRefId }) => cityRefId === city);
}

/** Shows the player's avatar above a city in which he has an army. */
export function markOwn(place: Component, isHere: boolean): void {
  place.setSelectedPage('自己', isHere);
  if (!isHere) return;
  void place.tm('com_head', ViewNewPlayerHeadItem).updateHead2(DI.CacheMgr.getCmdPlayer()?.avatarId);
}
