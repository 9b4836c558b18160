/*
 * Rewards players for two things: putting the game on the desktop, and, for accounts of channels,
 * a daily login task. The shortcut reward moves through three states that are stored per player,
 * from NOT_ACHIEVE by the client's notice to CAN_ACHIEVE and by the claim to ACHIEVE_REWARD. Both
 * changes go through set, which keeps the badge in step.
 */
import { TaskShowType } from '#app/enum/task';
import { CmdCollectRewardStatus, CmdRedPointType } from '#app/generated/enums';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { settingOf } from '#sandbox/core/tables';
import type { Displays } from '#sandbox/events/activities';
import { setBadge } from '#sandbox/red-dot/badges';
import { everyDay, type TaskLists, type TaskProgress } from '#sandbox/task/progress';

const shortcut = playerState('shortcut', () => ({ status: CmdCollectRewardStatus.NOT_ACHIEVE }));

/** Only the apps of channels have a sidebar from which players can enter. */
const isFromChannel = ({ world, accountId }: Player) => world.accounts.isChannelAccount(accountId);

/**
 * An empty object shows the button without an end time; undefined hides it.
 */
export const displays: Displays = { douYinDayReward: player => (isFromChannel(player) ? {} : undefined) };

export const taskLists: TaskLists = {
  [TaskShowType.DouyinLogin]: { cycle: everyDay, expiryMail: false, isOpen: isFromChannel },
};

export const taskProgress: TaskProgress = { cameToday: () => 1 };

export default handlers({
  CmdCollectInfoReqMsg: player => ({ collectStatus: shortcut(player).status }),

  /** Trusts the client: only the client can tell whether the game has an icon on the desktop. */
  CmdCollectNoticeReqMsg(player) {
    // The same object that set changes, so the answer below contains the new status.
    const state = shortcut(player);
    // A repeated notice changes nothing, so a claimed reward cannot become claimable again.
    if (state.status === CmdCollectRewardStatus.NOT_ACHIEVE) set(player, CmdCollectRewardStatus.CAN_ACHIEVE);
    return { collectStatus: state.status };
  },

  CmdCollectRewardReqMsg(player) {
    if (shortcut(player).status !== CmdCollectRewardStatus.CAN_ACHIEVE) refuse('请先添加到桌面');
    // Leaves CAN_ACHIEVE before the goods are granted, so a second claim is refused.
    set(player, CmdCollectRewardStatus.ACHIEVE_REWARD);
    return { reward: player.gain(settingOf('constantConfigRef', 'shortcutReward')) };
  },
});

function set(player: Player, status: CmdCollectRewardStatus): void {
  shortcut(player).status = status;
  setBadge(player, CmdRedPointType.collect, Number(status === CmdCollectRewardStatus.CAN_ACHIEVE));
}
