/*
 * Checks that a sky book without a ploy reports its end synchronously, so that the action waiting
 * for it can go on.
 */
import { expect, it, vi } from 'vitest';
import { ActionType } from '#app/generated/enums';
import type { CmdBattleAction } from '#app/generated/messages';
import type { Battlefield } from '../battlefield';
import { CompanionShows } from './companion-shows';

it('ends the entrance of a sky book at once when no ploy is due', () => {
  const onEnd = vi.fn();
  const action = {
    type: ActionType.skyBook,
    round: 1,
    skyBookInfo: { ploy: [] },
  } as unknown as CmdBattleAction;
  // An empty field will do, because the method returns before it reads the field.
  new CompanionShows({} as Battlefield).playSkyBookAni(action, onEnd);
  expect(onEnd).toHaveBeenCalledOnce();
});
