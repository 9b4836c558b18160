import { eCARD_FUNCTION_TYPE, type FunctionName } from '#app/enum/function-id';
import { day, secondsPerDay } from '#sandbox/core/durations';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { type Activities, buttonOf } from './activities';
import { isButtonHidden } from './displays';
import { runOfType, runsNow } from './runs';

/** Announcements of events, by the function of their button. */
const announcements: { readonly [Name in FunctionName]?: [name: string, desc: string] } = {
  serverManeuver: ['七日演武', '校场已备，七日之内逐日操练，日日皆有厚赏。'],
  luckStar: ['福星转盘', '福星高照，转盘已开。完成任务可得福星，试试今日手气。'],
  XIN_CHUN_HE_XI: ['新春贺喜', '爆竹声中一岁除，登门贺岁者皆有红包。'],
  qingmingtaqing: ['清明踏青', '春风正好，备下青团纸鸢，同往郊外踏青。'],
  laodongguangrong: ['劳动光荣', '田间正忙，主公亲自下地，必有收获。'],
  laodongguangrong2: ['勤劳致富', '一分耕耘，一分收获。集市已开，奇珍待换。'],
  DuanWu: ['端午粽意', '艾草悬门，粽香满城，龙舟即将竞渡。'],
  midAutumn: ['中秋赏月', '今夜月明，邀君登楼共赏，灯谜已悬。'],
  panda: ['熊猫滚滚', '山中来客憨态可掬，喂以嫩竹，必有回礼。'],
  mergeCarnival: ['合服狂欢', '群雄会师，普天同庆，盛会限时七日。'],
  tongquexunfang: ['铜雀寻芳', '铜雀台上灯火通明，持令登台，可结识美人赵飞燕。'],
  lieyanqilin: ['烈焰麒麟', '火山异动，麒麟现世。寻其踪迹，可得其形。'],
  soulRecruit: ['魂将招募', '招魂幡起，古之名将应声而来。'],
  godbeast: ['神兽探宝', '携罗盘入深山，或可寻得神兽辟邪。'],
};

const table = 'activityPopupRef';

/** Seconds until an event can be announced again: more than the rest of a run, less than the time to the next one. */
const announcementInterval = 14 * secondsPerDay;
/** Seconds after the login without announcements, since players look at other things first. */
const loginDelay = 300;

/** Times of the latest announcements, in seconds. */
const lastAnnounced = playerState('eventNews', () => ({}) as { [Name in FunctionName]?: number });

/** The client's list of announcements. It has no button. */
export const activities: Activities = {
  popup: {
    name: '活动预告',
    days: 7,
    tables: {
      [table]: Object.entries(announcements).map(([button, [name, desc]]) => {
        const refId = eCARD_FUNCTION_TYPE[button as FunctionName];
        // Jump targets have the id of their function.
        return { refId, name, desc, goto: refId };
      }),
    },
  },
};

/** Announces at most one event every other day. */
export function afterRequest(player: Player): void {
  const { world, lastLogin } = player;
  const { seconds } = world;
  const state = lastAnnounced(player);
  const latest = Math.max(0, ...Object.values(state));
  if (seconds < lastLogin + loginDelay || latest * 1000 >= world.today - day) return;
  const isNew = (button: FunctionName) => seconds - (state[button] ?? 0) > announcementInterval;
  const run = runOfType(world, 'popup');
  if (!run) return;
  const running = new Set(runsNow(world).map(({ activity }) => buttonOf(activity)));
  const button = (Object.keys(announcements) as FunctionName[]).find(
    name => isNew(name) && isFound(player, name, running),
  );
  if (!button) return;
  state[button] = seconds;
  const [name, desc] = announcements[button]!;
  const refId = eCARD_FUNCTION_TYPE[button];
  player.push('CmdActivityPopupBC', { activityId: run.id, jsonName: table, refId, name, desc });
}

/** Returns whether the player currently has the event's button. */
function isFound(
  player: Player,
  button: FunctionName,
  running: ReadonlySet<FunctionName | undefined>,
): boolean {
  const { display } = player.records.CmdDisplayVO.find(eCARD_FUNCTION_TYPE[button]) ?? {};
  return !!display || (running.has(button) && !isButtonHidden(player, button));
}
