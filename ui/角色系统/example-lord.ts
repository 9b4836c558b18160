import { DI } from '#app/controller/di';
import { toServerRecords } from '#app/game/start-up/server-record';
import { prepareHome } from '../主界面/example-home';

/** The player of the other examples, with a face, a home and a server. */
export function prepareLord(): void {
  prepareHome();
  DI.ModelMgr.ModelServer.injectServerListData(toServerRecords([{ serverId: 1, name: '桃园结义' }], false));
  Object.assign(DI.CacheMgr.getCmdPlayer()!, {
    nickname: '常山赵子龙',
    avatarId: '311001',
    avatarFrameId: 320002,
    zoneCityRefId: 303,
    guildName: '千里江山',
  });
}
