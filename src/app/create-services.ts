import { CtrlMgr } from '#app/controller/ctrl-mgr';
import { DI } from '#app/controller/di';
import { DIEventCenter } from '#app/controller/di-event-center';
import { ModelMgr } from '#app/controller/model-mgr';
import { SDKMgr } from '#app/game/sdk/sdk-mgr';
import { SDKUtil } from '#app/game/sdk/sdk-util';
import { CacheMgr } from '#app/net/cache-mgr';
import { NetMgr } from '#app/net/net-mgr';
import { Ref } from '#app/ref/ref';
import { GameStateMgr } from '#app/state/game-state-mgr';
import { FW } from '#framework/fw';
import { ToolSet } from '#framework/tool-set';
import { LayerOrder } from '#framework/ui/layer-order';
import type { AnyView } from '#framework/ui/ui-base';
import { DIEventType } from './controller/di-event-type';
import type { TableName } from './ref/table-names';

/**
 * Makes the services and puts them into `DI`, with all models and core controllers behind them. What one makes while
 * it is constructed may use only the services above it.
 */
export function createServices(): void {
  DI.Ref = Ref.instance;
  DI.CacheMgr = CacheMgr.instance;
  DI.GameStateMgr = GameStateMgr.instance;
  DI.CtrlMgr = CtrlMgr.instance;
  DI.Net = NetMgr.instance.get();
  DI.Net_Ladder = NetMgr.instance.get('ladder');
  DI.Net_Across = NetMgr.instance.get('Across');
  DI.ModelMgr = ModelMgr.instance;
  DI.SDkUti = SDKUtil.instance;
  DI.SDKMgr = SDKMgr.instance;
  DI.DIEvent = DIEventCenter.instance;
  DI.toolSet = ToolSet.createToolSet();
  FW.preloadTables = names => DI.Ref.preload(...(names as TableName[]));
  FW.closeForOthers = closeForOthers;
}

/** Closes a screen when the player turns to another feature, by a key of the city or by a way to some goods. */
function closeForOthers(screen: AnyView): void {
  screen.listen(DI.DIEvent, DIEventType.OPEN_FIRST_LAYER, screen.unload);
  // What the way leads to would open unseen below it.
  const isAbove = screen.proxy.sortOrder > LayerOrder.OneLevel;
  if (isAbove) screen.listen(DI.DIEvent, DIEventType.GOT_GET_WAY_CALL, () => screen.unload());
}
