/*
 * Adapts runes to the shared handling of gear: which pieces exist, what a slot holds, how a hero
 * would look with another rune, and how to equip or take off. Reading goes through `ModelRune`,
 * and both changes end in the same request, built by `ask`.
 */
import { DI } from '#app/controller/di';
import type { GearKind } from '#app/game/hero/gear/gear-kind';
import { lockText, unlocks } from '#app/game/hero/gear/unlocks';
import { CmdLeftOrRightVO } from '#app/generated/enums';
import type { Rune } from './rune';
import { RunePutOnOrTakeOffType } from './rune-operations';

/** Runes as gear. Every rune fits both slots of a hero. */
export const runes: GearKind<Rune> = {
  piecesFor: () => DI.ModelMgr.ModelRune.Runes,
  refIdOf: ({ runeRefId }) => runeRefId,
  isFree: ({ hadPutOn }) => !hadPutOn,
  // The hero's record just names the rune; the full object comes from the model. An empty slot
  // gives `undefined`.
  wornAt({ hero, slot }) {
    const worn = hero.rune.find(({ leftOrRightVO }) => leftOrRightVO === slot);
    return worn && DI.ModelMgr.ModelRune.getRuneVo(worn.runeUniqueId);
  },
  order: (left, right) => DI.ModelMgr.ModelRune.sort(left, right),
  // Builds a copy and leaves the hero as he is. The other slot is kept, and without a rune this
  // slot ends up empty.
  heroWith: ({ hero, slot }, rune) => ({
    rune: [
      ...hero.rune.filter(({ leftOrRightVO }) => leftOrRightVO !== slot),
      ...(rune ? [{ ...rune.data, leftOrRightVO: slot }] : []),
    ],
  }),
  async putOn(place, rune) {
    // A hero whose levels were reset keeps his rune, but can't equip another one.
    const lock = lockText(
      place.hero,
      place.slot === CmdLeftOrRightVO.left ? unlocks.leftRune() : unlocks.rightRune(),
    );
    // If the slot is locked, shows why and sends nothing; the result is `undefined`.
    if (lock) DI.showTip(lock);
    return lock ? undefined : ask(RunePutOnOrTakeOffType.PutOn, rune, place);
  },
  takeOff: (place, rune) => ask(RunePutOnOrTakeOffType.TakeOff, rune, place),
};

function ask(
  operation: RunePutOnOrTakeOffType,
  { runeUniqueId }: Rune,
  { slot, hero: { monsterUniqueId } }: Parameters<(typeof runes)['takeOff']>[0],
): Promise<true | undefined> {
  const { ModelRune } = DI.ModelMgr;
  return ModelRune.CmdRunePutOnOrTakeOffReqMsg(operation, runeUniqueId, slot, monsterUniqueId);
}
