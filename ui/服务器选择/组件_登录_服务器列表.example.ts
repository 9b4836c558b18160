/*
 * Opens the server selection with twelve invented servers and two characters. The services are
 * created first, then ModelServer receives the servers and the characters, which refer to their
 * servers by serverId.
 */
import { DI } from '#app/controller/di';
import { Server } from '#app/game/login/server';
import { toServerRecords } from '#app/game/start-up/server-record';
import { screenExample } from '#design/example';
import { createServices } from '#test/headless/create-services';

const names = [
  '函谷关',
  '雁门关',
  '潼关',
  '虎牢关',
  '剑门关',
  '玉门关',
  '山海关',
  '嘉峪关',
  '阳关',
  '娘子关',
  '武关',
  '大散关',
];

/** Sets up servers of every state, two of them with a character. */
function prepareServers(): void {
  createServices();
  const { ModelServer } = DI.ModelMgr;
  // The twelve names run through the six statuses twice, so 0 and 1 occur four times each, 2 and 3
  // twice each. Priority falls from 12 to 1.
  const servers = names.map((name, index) => ({
    serverId: index + 1,
    name,
    recommend: true,
    priority: names.length - index,
    status: [0, 0, 1, 1, 2, 3][index % 6],
  }));
  ModelServer.injectServerListData(toServerRecords(servers, false));
  // Server 1 has status 0 and server 5 has status 2.
  ModelServer.tlRoleInfo = [1, 5].map(serverId => ({
    serverId,
    cmdBasePlayer: {
      id: serverId,
      name: '常山赵子龙',
      gender: 1,
      level: 68,
      img: '311001',
      headFrameRefId: 320002,
    },
    lastLoginTime: 0,
    cmdUserChannel: null,
  }));
}

export default screenExample(Server, { prepare: prepareServers, typical: undefined });
