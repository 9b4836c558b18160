import { CmdRedPointType } from '#app/generated/enums';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { settingOf } from '#sandbox/core/tables';
import { setBadge } from '#sandbox/red-dot/badges';

/** Kinds of heroes that the player has had, and those whose reward was claimed. */
const codex = playerState('heroCodex', () => ({ met: [] as number[], rewarded: [] as number[] }));

/** Records new kinds of heroes after every request: the heroes may be used up before the player opens the codex. */
export function afterRequest(player: Player): void {
  const state = codex(player);
  const kinds = player.records.CmdMonsterVO.all().map(({ monsterRefId }) => monsterRefId);
  const met = new Set([...state.met, ...kinds]);
  if (met.size > state.met.length) state.met = [...met];
  setBadge(player, CmdRedPointType.monster_has, unclaimedKinds(player).length);
}

export default handlers({
  CmdMonsterHasInfoReqMsg: player => ({ refId: unclaimedKinds(player) }),

  CmdMonsterHasTakeRewardReqMsg(player, { refId }) {
    const taken = unclaimedKinds(player).filter(kind => refId.includes(kind));
    if (!taken.length) refuse('没有可领取的奖励');
    const reward = settingOf('monsterConfigRef', 'monsterHasReward');
    codex(player).rewarded.push(...taken);
    return { refId: unclaimedKinds(player), reward: player.gain(reward, taken.length) };
  },
});

function unclaimedKinds(player: Player): number[] {
  const { met, rewarded } = codex(player);
  return met.filter(kind => !rewarded.includes(kind));
}
