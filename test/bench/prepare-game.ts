import { UIExtendMgr } from '#app/base/ui-extend-mgr';
import { DI } from '#app/controller/di';
import { createServices } from '#test/headless/create-services';
import type { Display } from './display';

/** Creates the game's services and loads the tables of the start. There is no server, so its time is the device's. */
export async function prepareGame(display: Display): Promise<void> {
  createServices();
  UIExtendMgr.initUIExtend();
  await display.whileLoading(DI.Ref.initAsync());
  DI.ModelMgr.ModelTime.setServerTimeByPlayerEnter(Date.now());
}
