import { ToolSet } from '#framework/tool-set';
import { CtrlMgr } from './controller/ctrl-mgr';
import { DI } from './controller/di';
import { DIEventCenter } from './controller/di-event-center';
import { ModelMgr } from './controller/model-mgr';
import { placeholder } from './controller/placeholder';

/**
 * Makes the services and puts them into `DI`, with all models and core controllers behind them. What one makes while
 * it is constructed may use only the services above it.
 */
export function createServices(): void {
  DI.Ref = placeholder();
  DI.CacheMgr = placeholder({ removeEventCallerAllCache() {} });
  DI.GameStateMgr = placeholder();
  DI.CtrlMgr = CtrlMgr.instance;
  DI.Net = placeholder();
  DI.Net_Ladder = placeholder();
  DI.Net_Across = placeholder();
  DI.ModelMgr = ModelMgr.instance;
  DI.SDkUti = placeholder();
  DI.SDKMgr = placeholder();
  DI.DIEvent = DIEventCenter.instance;
  DI.toolSet = ToolSet.createToolSet();
}
