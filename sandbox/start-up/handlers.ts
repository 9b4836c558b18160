import { readFileSync } from 'node:fs';
import { freeGift } from '#sandbox/activity/free-gift/handlers';
import { openingTime, servers } from '#sandbox/core/servers';
import type { Services } from '#sandbox/core/service';
import { beginsGrown } from '#sandbox/grown/start';

const versionCode = 1;
const versionName = '1.0.0';
const channel = 'neiwang-neiwang-01';
/** Shown after the version on the login screen. */
const channelCode = 'local';
/** Selects the login page that names the publisher. */
const publisher = '默认';

const notice = [
  '各位主公：',
  '关山已开，烽烟再起。新区“官渡风云”已经开放，诚邀天下英雄共逐中原！',
  '',
  '一、创建角色，即得六名武将。',
  '二、点将布阵，推图闯关，挂机亦有所得。',
  '三、每日签到、完成任务皆有赏赐，切莫错过。',
  '四、礼包码“GUANSHAN”，在君主页或设置中兑换，每位主公限用一次。',
  '',
  '行军途中如遇异常，请先检查网络，再重新登录。',
  '祝各位主公旗开得胜，马到成功！',
];

/**
 * Number of the mini-game with which new players begin, for example `FIRST_GAME=2 npm start`. App stores review such a
 * build. By default, all three mini-games are in the city.
 */
const firstGame = (): string | undefined => process.env.FIRST_GAME;

/** Optional file that leads clients to another server: `VERSION_FILE=version.json npm start`. */
const versionFile = process.env.VERSION_FILE;

/** Configuration that a client loads at startup, with the addresses of all other services. */
export const services: Services = {
  '/version.json': ({ origin }) => {
    if (versionFile) return JSON.parse(readFileSync(versionFile, 'utf8'));
    const build = {
      name: 'local',
      channel,
      url: `${origin}/backstage`,
      url_server: `${origin}/servers`,
      version: versionName,
      versionCode,
      version_type: '0',
      versionKey: publisher,
      gmOpen: true,
      miniGameType: firstGame() ? `shootGame${firstGame()}` : 'all',
    };
    const url = `${build.url}?sharing=1`;
    const weixin = { ...build, name: 'weixin', sdkType: 'Weixin', version_type: '1', versionKey: '', url };
    return { index: 'local', tl: { local: build, weixin } };
  },

  /** Only some builds run on hosts that support sharing: these pass `sharing`. */
  '/backstage': ({ origin, parameters: { sharing } }) => ({
    gameConfig: {
      centerUrl: `${origin}/center`,
      registerUrl: `${origin}/account/register`,
      loginUrl: `${origin}/account/login`,
      sdkLoginUrl: `${origin}/channel/verify`,
      allServer: `${origin}/servers`,
      trackUrl: `${origin}/track`,
      noticeUrl: `${origin}/notices`,
      iapProduceIdsUrl: `${origin}/pay/products`,
      payUrl: `${origin}/pay/order`,
      // One server per group: players call the groups the first zone, the second, and so on.
      oneGroupCount: 1,
      serverGroup: servers.map(({ id }) => ({ name: `${id}区`, sort: id })),
      hideGuideOpenAni: Number(beginsGrown()),
      isShowShareGift: sharing,
      openNeiZhiTips: true,
    },
    creative: {
      channelCode,
      channelName: '内网',
      creativeId: 'neiwang-01',
      rootChannelCode: 'neiwang',
      extra: {
        coinFix: '{0}元',
        randomServer: '1',
        svipOpen: 'offer/steward-code',
        extraVipOpen: 'offer/steward-code',
        freeGiftOpen: freeGift,
        ...(firstGame() && { tishenVerCode: versionCode, vestCode: 1 }),
      },
    },
    versionConfig: { verCode: versionCode, verName: versionName },
  }),

  /** Accepts tracking events and ignores them. */
  '/track': () => ({}),

  [`/notices/${channel}.json`]: () => ({ list: [{ title: '开服公告', content: notice.join('<br/>') }] }),

  '/servers': ({ world, origin }) => {
    const { hostname, port, protocol } = new URL(origin);
    // Grown players only see servers that were opened some time ago.
    const offered = beginsGrown() ? servers.filter(({ openDays }) => openDays) : servers;
    return {
      serverList: offered.map(({ id, name, state }) => ({
        serverId: id,
        name,
        status: state,
        host: hostname,
        port: Number(port || (protocol === 'https:' ? 443 : 80)),
        priority: id,
        recommend: 1,
        serverOpenTime: openingTime(world, id),
      })),
    };
  },
};
