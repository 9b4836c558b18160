/*
 * Describes gems to the shared gear screens: which pieces exist, who wears them, how they are
 * ordered and how to put them on or take them off. Reads go to the gem model, and both changes go
 * out as the same request with a different operation.
 */
import { DI } from '#app/controller/di';
import type { GearKind, HeroSlot } from '../gear/gear-kind';
import type { Gem } from './gem';
import { GemOperation } from './gem-operations';

/** Gems as gear. Every slot of a hero's gem mount accepts any gem. */
export const gems: GearKind<Gem> = {
  piecesFor: () => DI.ModelMgr.ModelGem.Gems,
  refIdOf: ({ gemRefId }) => gemRefId,
  isFree: ({ hadPutOn }) => !hadPutOn,
  // Finds the gem by the hero and slot stored on it, not through the hero's own gem data.
  wornAt: ({ hero, slot }) =>
    DI.ModelMgr.ModelGem.Gems.find(
      ({ monUniqueId, getPos }) => monUniqueId === hero.monsterUniqueId && getPos === slot,
    ),
  order: (left, right) => DI.ModelMgr.ModelGem.sort(left, right),
  // Builds a changed copy with the slot's old entry removed, so the hero passed in stays
  // untouched. Without a gem the slot ends up empty; a hero without gem data keeps that value.
  heroWith: ({ hero: { gemstone }, slot }, gem) => ({
    gemstone: gemstone && {
      ...gemstone,
      tlCmdGemstoneInfo: [
        ...gemstone.tlCmdGemstoneInfo.filter(({ location }) => location !== slot),
        ...(gem ? [{ location: slot, gemstoneUniqueId: gem.gemUniqueId, gemstoneRefId: gem.gemRefId }] : []),
      ],
    },
  }),
  putOn: (place, gem) => ask(GemOperation.putOn, place, gem),
  takeOff: (place, gem) => ask(GemOperation.takeOff, place, gem),
};

function ask(operation: GemOperation, { hero, slot }: HeroSlot, { gemUniqueId }: Gem) {
  return DI.ModelMgr.ModelGem.CmdGemstonePutOnOrTakeOffReqMsg(
    operation,
    gemUniqueId,
    hero.monsterUniqueId,
    slot,
  );
}
