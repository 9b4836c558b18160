/*
 * Fills the shared `DI` object step by step, mostly with singletons, so that other code can reach
 * the services through it. Afterwards it gives the framework two functions that look up their
 * service in `DI` when they are called, not when they are set.
 */
import { CtrlMgr } from '#app/controller/ctrl-mgr';
import { DI } from '#app/controller/di';
import { DIEventCenter } from '#app/controller/di-event-center';
import { DIEventType } from '#app/controller/di-event-type';
import { ModelMgr } from '#app/controller/model-mgr';
import { SDKMgr } from '#app/game/sdk/sdk-mgr';
import { SDKUtil } from '#app/game/sdk/sdk-util';
import { CacheMgr } from '#app/net/cache-mgr';
import { NetMgr } from '#app/net/net-mgr';
import { Ref } from '#app/ref/ref';
import type { TableName } from '#app/ref/table-names';
import { GameStateMgr } from '#app/state/game-state-mgr';
import { FW } from '#framework/fw';
import { ToolSet } from '#framework/tool-set';

/**
 * Creates the services and stores them in `DI`, with the models and controllers of the login. A service's constructor
 * may only use the services above it.
 */
export function createServices(): void {
  DI.Ref = Ref.instance;
  DI.CacheMgr = CacheMgr.instance;
  DI.GameStateMgr = GameStateMgr.instance;
  DI.CtrlMgr = CtrlMgr.instance;
  // One manager hands out all three connections. The call without a name gives the default one.
  DI.Net = NetMgr.instance.get();
  DI.Net_Ladder = NetMgr.instance.get('ladder');
  DI.Net_Across = NetMgr.instance.get('Across');
  DI.ModelMgr = ModelMgr.instance;
  DI.SDkUti = SDKUtil.instance;
  DI.SDKMgr = SDKMgr.instance;
  DI.DIEvent = DIEventCenter.instance;
  DI.toolSet = ToolSet.createToolSet();
  FW.preloadTables = names => DI.Ref.preload(...(names as TableName[]));
  // Ties the screen to an event: when `OPEN_FIRST_LAYER` is raised on `DI.DIEvent`, its `unload`
  // runs.
  FW.closeForOthers = screen => screen.listen(DI.DIEvent, DIEventType.OPEN_FIRST_LAYER, screen.unload);
}
