import { DI } from '#app/controller/di';
import { Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { ORNAMENT_TYPE } from '#app/enum/ornament';
import { toServerRecords } from '#app/game/start-up/server-record';
import { giveLook, wear } from '#sandbox/people/looks';
import { InProcessServer } from '#test/net/in-process-server';

const { zhaoYun, guanYu, zhugeLiang, zhouYu, diaoChan } = HeroId;

const { titleStone } = Item;
const likeZhaoYun = { face: 311007, figure: 331007 };
const redFrame = 320005;
const redBubble = 350005;
export const [raisedTitle, lentTitle, highestTitle, movingTitle] = [340001, 340002, 340003, 340007];

const now = 1_800_000_000_000;
const server = await InProcessServer.open({ now: () => now });
const { client } = server;
const { player } = client;
const { role, records } = player;

Object.assign(role, {
  nickname: '常山赵子龙',
  level: 68,
  vipLevel: 3,
  guildName: '千里江山',
  zoneCityRefId: 303,
});
const heroes = [zhaoYun, guanYu, zhugeLiang, zhouYu, diaoChan].map(refId => ({ refId, number: 1 }));
player.gain([...heroes, { refId: titleStone, number: 12 }]);
for (const refId of [raisedTitle, lentTitle, highestTitle, redFrame, redBubble]) giveLook(player, refId);
records.CmdOrnamentVO.get(raisedTitle).level = 3;
records.CmdOrnamentVO.get(highestTitle).level = 10;
client.ask('CmdHeartBeatReqMsg');
wear(player, ORNAMENT_TYPE.head, likeZhaoYun.face);
wear(player, ORNAMENT_TYPE.headFrame, redFrame);
wear(player, ORNAMENT_TYPE.style, likeZhaoYun.figure);
wear(player, ORNAMENT_TYPE.title, lentTitle);
wear(player, ORNAMENT_TYPE.talk, redBubble);
player.world.flush();

/** A player with an avatar, a home and a server, who owns some of each decoration. */
export function prepareLord(): void {
  void DI.SDKMgr.createSDK('OstraSDK');
  DI.ModelMgr.ModelServer.injectServerListData(toServerRecords([{ serverId: 1, name: '桃园结义' }], false));
  server.activate();
}
