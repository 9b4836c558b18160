/*
 * Answers a starting client by path, with addresses built from the origin that the request brings.
 * /version.json leads on to /backstage and /servers, and /backstage names the places for login,
 * notices and payment.
 */
import { openingTime, servers } from '../servers';
import type { Services } from '../service';

/**
 * Sent by /version.json and again by /backstage, which agree because both read the same constants.
 */
const versionCode = 1;
const versionName = '1.0.0';
/**
 * It is part of a path too: the notices lie under /notices/neiwang-neiwang-01.json, so another
 * channel moves them.
 */
const channel = 'neiwang-neiwang-01';

/** Where a starting client learns what it is and where everything else lives. */
export const services: Services = {
  '/version.json': ({ origin }) => ({
    index: 'local',
    tl: {
      local: {
        name: 'local',
        channel,
        url: `${origin}/backstage`,
        url_server: `${origin}/servers`,
        version: versionName,
        versionCode,
        version_type: '0',
        gmOpen: true,
      },
    },
  }),

  '/backstage': ({ origin }) => ({
    gameConfig: {
      centerUrl: `${origin}/center`,
      registerUrl: `${origin}/account/register`,
      loginUrl: `${origin}/account/login`,
      allServer: `${origin}/servers`,
      noticeUrl: `${origin}/notices`,
      iapProduceIdsUrl: `${origin}/pay/products`,
      payUrl: `${origin}/pay/order`,
      serverGroup: [{ name: '群雄逐鹿', sort: 1 }],
      hideGuideOpenAni: 1,
    },
    creative: {
      channelCode: channel,
      channelName: '内网',
      creativeId: 'neiwang-01',
      rootChannelCode: 'neiwang',
      extra: { coinFix: '{0}元', randomServer: '1' },
    },
    versionConfig: { verCode: versionCode, verName: versionName },
  }),

  [`/notices/${channel}.json`]: () => ({
    list: [
      {
        title: '开服公告',
        content:
          '关山已开，烽烟再起。<br/>新区「官渡风云」今日开放，创建角色即可率六名武将出征。<br/>祝各位主公旗开得胜！',
      },
    ],
  }),

  '/servers': ({ world, origin }) => {
    // URL leaves the port empty when it is the default of the protocol, so the list below has to
    // fill in 443 for https and 80 otherwise.
    const { hostname, port, protocol } = new URL(origin);
    return {
      serverList: servers.map(({ id, name, state }) => ({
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
