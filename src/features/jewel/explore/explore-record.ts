/*
 * Loads the record of finds once on entering and splits it by player id into two lists, the
 * player's own and everyone else's.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { List } from '#platform/ui/list';
import { showFinds } from './explore-finds';

/** Panel with the beads that the player has found, and those of other players. */
export class ExploreRecord extends GamePanelProxy {
  override getUIClass = () => PanelExploreRecord;
  override getUrl = () => 'ui://宝珠/组件_宝珠_探寻记录';
}

class PanelExploreRecord extends GamePanel<ExploreRecord> {
  override async enter(): Promise<void> {
    const finds = (await DI.ModelMgr.ModelJewel.requestExploreRecord())?.record;
    // The panel may have been closed during the request, and a failed request gives no record. In
    // both cases the lists are left alone.
    if (!finds || !this.isValid) return;
    const ownId = DI.CacheMgr.getCmdPlayer()?.playerId;
    const own = finds.filter(({ playerId }) => playerId === ownId);
    const others = finds.filter(({ playerId }) => playerId !== ownId);
    const { com } = this;
    // Each list has its own page, switched by whether it has entries.
    com.setSelectedPage('个人记录', own.length > 0);
    com.setSelectedPage('全服记录', others.length > 0);
    showFinds(com.tm('list_record', List), own);
    showFinds(com.tm('list_server_record', List), others);
  }
}
