import { Currency } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import { MemberType } from '#app/generated/enums';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import { numbers, rounded } from './shared/curves';
import { goods } from './shared/goods';
import { helpText } from './shared/help-text';

const diamonds = (number: number) => [goods(Currency.diamonds, number)];

const highestLevel = 20;

/** Banners and the pictures on them. */
const banners = {
  龙: '龙魂',
  虎: '虎',
  凤: '凤',
  剑: '七星剑',
  盾: '防御',
  马: '战马',
  弓: '流星短弓',
  斧: '破阵巨斧',
  枪: '龙胆亮银枪',
  火: '火',
  雷: '闪电',
  水: '碧波',
  风: '风',
  塔: '塔',
  鼎: '鼎',
  鼓: '鼓',
};

const mayNothing = {
  nameAlter: 0,
  head: 0,
  notice: 0,
  mail: 0,
  apply: 0,
  recruit: 0,
  dissolve: 0,
  quit: 0,
  memberSetting: 0,
  transferPresident: 0,
  appoint: 0,
  fire: 0,
  maxMember: 0,
};

/** Rights of both the leader and the officers. */
const office = { notice: 1, mail: 1, apply: 1, recruit: 1, memberSetting: 1, fire: 1, maxMember: 1 };

/** Kind of log entries about everything except donations, bosses and wars. */
const membership = 0;
const [war, donation, boss] = [1, 2, 3];

function position(
  refId: MemberType,
  name: string,
  rights: Partial<typeof mayNothing>,
): RefRow<'guildAuthorityRef'> {
  return { refId, name, ...mayNothing, ...rights };
}

export default {
  guildRef: numbers(1, highestLevel).map(refId => ({
    refId,
    // There is no level after the highest one.
    needExp: refId < highestLevel ? rounded(800 * refId ** 1.6) : 0,
    maxMember: 10 + 2 * (refId - 1),
    vicePresident: refId < 5 ? 1 : refId < 12 ? 2 : 3,
  })),

  guildAuthorityRef: [
    position(MemberType.PRESIDENT, '盟主', {
      ...office,
      nameAlter: 1,
      head: 1,
      dissolve: 1,
      transferPresident: 1,
      appoint: 1,
    }),
    position(MemberType.VICE_PRESIDENT, '副盟主', { ...office, quit: 1 }),
    position(MemberType.MEMBER, '成员', { quit: 1 }),
  ],

  guildIconRef: Object.entries(banners).map(([name, key], index) => ({
    refId: index + 1,
    key,
    name: `${name}旗`,
    level: index + 1,
  })),

  guildLogRef: [
    { refId: 1, tgType: membership },
    { refId: 11, tgType: war },
    { refId: 21, tgType: donation },
    { refId: 31, tgType: boss },
  ],

  guildConfigRef: [
    // Settings for founding and joining. Guilds unlock at level 16.
    { key: 'guildJointLevelLimit', value: [16, 20, 25, 30, 40, 50, 60, 70, 80] },
    { key: 'guildCreateCost', value: diamonds(500) },
    { key: 'guildCreateVIPLevel', value: 1 },
    { key: 'guildDefaultNotice', value: '一面战旗，百人同袍。凡我盟友，守望相助！' },
    // Price of the nth notice of a day. The last price applies to all later ones.
    { key: 'recruitConsume', value: [[], [], diamonds(50), diamonds(100), diamonds(200)] },
    // Prices of more member slots, by number of purchases.
    { key: 'maxNumberBuy', value: Object.fromEntries(numbers(1, 5).map(at => [at, diamonds(200 * at)])) },
    { key: 'maxNumberBuyInc', value: 2 },
    // Hours after which an offline leader can be replaced.
    { key: 'impeachAfterHours', value: 72 },
    { key: 'impeachConsume', value: diamonds(300) },
    { key: 'nameAlter', value: diamonds(500) },
    { key: 'guildMailTitleDefault', value: '联盟来信' },
    { key: 'mailSendTimes', value: 3 },
  ],

  // Minimum and maximum number of characters.
  mLTypeRef: [
    { key: 'guildName', length: { 'zh-CN': [2, 10] } },
    { key: 'guildNotice', length: { 'zh-CN': [0, 120] } },
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.lianmengchengyuanshuoming,
      '联盟成员',
      '盟主可转让盟主之位，任命或罢免副盟主。',
      '盟主与副盟主可审批申请、发布招募公告、移除成员。',
      '盟主离线满三日，其他成员可以弹劾，弹劾者接任盟主。',
      '首次退出联盟后可立即加入其他联盟，此后每次退出须等待60分钟。',
    ),
  ],
} satisfies Tables;
