/*
 * Checks what happens to daily rewards that a player leaves unclaimed until the next day.
 * `playForADay` prepares a player with rewards from tasks, guild, sharing and online time. The
 * first test lets one such player claim everything and another nothing, then compares the claimed
 * goods with the mailed ones. The second test follows the badge of a single reward.
 */
import { expect, it } from 'vitest';
import { Currency } from '#app/enum/goods';
import { TaskShowType } from '#app/enum/task';
import { CmdRedPointType, CmdShareGiftRewardType } from '#app/generated/enums';
import type { Goods } from '#app/ref/row-shapes';
import { mergeGoods } from '#app/utils/merge-goods';
import { day, minute } from '#sandbox/core/durations';
import { rulesOf } from '#sandbox/core/rules-of';
import { rows } from '#sandbox/core/tables';
import { enterAsNewRole } from '#sandbox/core/test-client';
import { mailsOf } from '#sandbox/mail/mails';
import { countAction } from './actions';

const rules = await rulesOf('guild', 'lord', 'mail', 'share-gift');
const { COMMON_SHARE } = CmdShareGiftRewardType;

/** Creates a player with claimable rewards in every daily feature. */
function playForADay() {
  // An object rather than a number, so that each player has a clock of his own that the caller can
  // move. Starting at noon keeps the following minutes within the same day.
  const clock = { now: Date.parse('2027-03-03T12:00:00+08:00') };
  const client = enterAsNewRole({ rules, now: () => clock.now });
  const { player, world } = client;
  Object.assign(player.role, { level: 60, vipLevel: 6, diamond: 1e6 });
  const guild = { name: '桃园', notice: '', autoApply: true, levelLimit: 16, headRefId: 1 };
  client.ask('CmdGuildCreateReqMsg', guild);
  client.ask('CmdGuildDonateReqMsg', { refId: rows('guildContributionRef').rows.at(-1)!.refId });
  client.ask('CmdShareGiftNoticeReqMsg', { type: COMMON_SHARE });
  // These counters are changed directly instead of by a request, hence the wrapper.
  world.change(() => {
    countAction(player, 'battle 1', 3);
    countAction(player, 'CmdShopPurchaseReqMsg', 3);
  });
  // Sends heartbeats at 0, 1 and 2 minutes and leaves the clock at 3. They also come after the
  // counted actions, and claimable rewards are saved after requests.
  for (const end = clock.now + 3 * minute; clock.now < end; clock.now += minute)
    client.ask('CmdHeartBeatReqMsg');
  return { client, clock };
}

it('sends the unclaimed rewards of a day in one mail, with the same goods as if claimed in time', () => {
  const [late, early] = [playForADay(), playForADay()];
  const { client } = early;
  const guildTasks = client.ask('CmdGuildActiveInfoReqMsg').task.filter(({ status }) => status === 2);
  const { todayPrestige } = client.ask('CmdGuildDonateInfoReqMsg');
  // Chests whose required prestige has been reached today. Returning an empty array drops the
  // others.
  const chests = rows('guildDonateRewardRef').rows.flatMap(({ refId, need }) =>
    need <= todayPrestige ? refId : [],
  );
  const claimed = [
    ...[TaskShowType.Daily, TaskShowType.LordAssist].map(
      taskType => client.ask('CmdTaskTakeRewardReqMsg', { taskRefId: 0, taskType }).reward,
    ),
    ...guildTasks.map(
      ({ taskRefId }) => client.ask('CmdGuildTaskTakeRewardReqMsg', { refId: taskRefId }).reward,
    ),
    client.ask('CmdGuildDonateTakeRewardReqMsg', { reward: chests }).cmdGoodsList,
    client.ask('CmdShareGiftRewardReqMsg', { type: COMMON_SHARE }).reward,
    client.ask('CmdOnlineRewardTakeReqMsg', { refId: [1] }).reward,
  ];

  const [lateGoods, earlyGoods] = [late, early].map(({ client, clock }) => {
    clock.now += day;
    // The first request of the new day triggers the mail. The second one would reveal a reward
    // that is sent twice.
    client.ask('CmdHeartBeatReqMsg');
    client.ask('CmdHeartBeatReqMsg');
    const mails = mailsOf(client.player).filter(({ title }) => title === '每日奖励：未领奖励');
    return mails.map(({ goods }) => goods);
  });
  expect(earlyGoods).toEqual([]);
  expect(lateGoods).toHaveLength(1);
  // Merges equal goods and keys them by id, so that neither order nor stacking affects the
  // comparison: 5 and 3 of one item become 8.
  const amounts = (goods: readonly Goods[]) =>
    Object.fromEntries(mergeGoods(goods).map(({ refId, number }) => [refId, number]));
  // Activity points are taken out because the mail doesn't contain them, although claiming in time
  // yields them.
  const { [Currency.activityPoints]: points, ...expected } = amounts(
    claimed.flatMap(goods => goods!.tlCmdGoods),
  );
  // Makes sure that points were really among the claimed goods, so that leaving them out above
  // means something.
  expect(points).toBeGreaterThan(0);
  expect(amounts(lateGoods[0])).toEqual(expected);
});

it('turns off the badge of an expired reward', () => {
  const { client, clock } = playForADay();
  const badge = () =>
    client.player.records.CmdRedPointVO.find(CmdRedPointType.shareGift, COMMON_SHARE)?.number;
  expect(badge()).toBe(1);
  clock.now += day;
  // Moving the clock changes nothing by itself. The badge is updated with the next request.
  client.ask('CmdHeartBeatReqMsg');
  expect(badge()).toBe(0);
});
