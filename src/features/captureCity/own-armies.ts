import { DI } from '#app/controller/di';
import type { CmdCityCSFormation } from '#app/generated/messages';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import type { Component } from '#platform/ui/component';

/** The player's armies that stand in a city. */
export function ownArmiesIn(city: number): CmdCityCSFormation[] {
  const armies = DI.ModelMgr.ModelCaptureCity.formationInfo ?? [];
  return armies.filter(({ cityRefId }) => cityRefId === city);
}

/** Marks a place on a map where the player has an army: his head stands above it. */
export function markOwn(place: Component, isHere: boolean): void {
  place.setSelectedPage('自己', isHere);
  if (!isHere) return;
  void place.tm('com_head', ViewNewPlayerHeadItem).updateHead2(DI.CacheMgr.getCmdPlayer()?.avatarId);
}
