/*
 * Decides whether the main UI shows the mine button and which status text it carries. Both use the
 * display record, whose extension holds the state.
 */
import { DI } from '#app/controller/di';
import { PLAYER_RES } from '#app/enum/goods';
import { readExtend } from '#app/game/main-ui/entries/display-records';
import type { Entries } from '#app/game/main-ui/entries/entry';
import type { CmdDisplayVO } from '#app/generated/messages';
import { FW } from '#framework/fw';

/** States in which the player can do something at the mine. The button is hidden in all others. */
const openStates = ['未占领', '已满'];

function stateOf(record: CmdDisplayVO | undefined): string {
  return readExtend(record?.extend, 'CmdDisplayExtendMine')?.status ?? '';
}

function isReached({ actFunctionOpenRefId }: CmdDisplayVO): boolean {
  // Without a row there are no conditions, and `every` is true for an empty list.
  const { openNeed = [] } = DI.Ref.RefMgrfunctionOpenRef.getRef('refId', actFunctionOpenRefId) ?? {};
  const level = DI.CacheMgr.getCmdPlayer()?.level ?? 0;
  // Checks level conditions only and lets others pass: if level 30 is required, level 29 fails and
  // level 30 passes.
  return openNeed.every(({ subType, value }) => subType !== PLAYER_RES.LEVEL || level >= value);
}

export default {
  baoshikuangchang: {
    badges: ['RDMineAll'],
    isShown: record => !!record && isReached(record) && openStates.includes(stateOf(record)),
    status: record => FW.G_W(stateOf(record)),
  },
} satisfies Entries;
