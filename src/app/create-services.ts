import { ToolSet } from '#framework/tool-set';
import { CtrlMgr } from './controller/ctrl-mgr';
import { DI } from './controller/di';
import { DIEventCenter } from './controller/di-event-center';
import { ModelMgr } from './controller/model-mgr';
import { SDKMgr } from './game/model/sdk/sdk-mgr';
import { SDKUtil } from './game/model/sdk/sdk-util';
import { GameStateMgr } from './game/state/game-state-mgr';
import { CacheMgr } from './net/cache-mgr';
import { NetMgr } from './net/net-mgr';
import { Ref } from './ref/ref';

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
}
