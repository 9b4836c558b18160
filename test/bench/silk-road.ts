import { UIExtendMgr } from '#app/base/ui-extend-mgr';
import { DI } from '#app/controller/di';
import { createServices } from '#app/create-services';
import type { CmdSilkCamel, CmdSilkInfoCSRspMsg } from '#app/generated/messages';
import { SilkRoadMain } from '#features/silkRoad/silk-road-main';
import { UIMgr } from '#framework/ui/ui-mgr';
import { UIProxyMgr } from '#framework/ui/ui-proxy-mgr';
import type { Component } from '#platform/ui/component';
import { type Display, median } from './display';

const count = 60;
const frameCount = 300;
/** As fast as a finger moves, in UI units a frame. */
const speed = 12;

/** The median of the milliseconds that scripts take for a frame while a crowded silk road follows a finger. */
export async function followSilkRoad(display: Display): Promise<number> {
  createServices();
  UIExtendMgr.initUIExtend();
  await display.whileLoading(DI.Ref.initAsync());
  DI.ModelMgr.ModelTime.setServerTimeByPlayerEnter(Date.now());
  const { ModelSilk } = DI.ModelMgr;
  ModelSilk.cmdSilkInfoReqMsg = async () => {};
  ModelSilk.askGroup = async () => crowdedRoad() as never;
  const road = UIProxyMgr.instance.addUIProxy(SilkRoadMain);
  road.load(false);
  while (!road.ui?.com || UIMgr.instance.isWorking()) await display.whileLoading(display.rest());
  const { scrollPane } = road.ui.com.tm<Component>('list');
  const times: number[] = [];
  for (let frame = -60; frame < frameCount; frame++) {
    const distance = frame % 120 < 60 ? speed : -speed;
    const time = await display.timeFrame(() => {
      scrollPane!.posX += distance;
    });
    if (frame >= 0) times.push(time);
  }
  road.unload();
  return median(times);
}

function crowdedRoad(): CmdSilkInfoCSRspMsg {
  const now = Math.floor(Date.now() / 1000);
  return {
    camel: Array.from({ length: count }, (_caravan, at) => caravanOf(at, now)),
    scene: 1,
    myCamel: [],
    bossOpenTime: now - 600,
    bossCloseTime: now + 3000,
    bossLine: 3,
    total: count,
    sc: [{ number: count }],
  };
}

function caravanOf(at: number, now: number): CmdSilkCamel {
  const start = now - ((at * 97) % 3400);
  return {
    id: at + 1,
    playerId: at + 1,
    info: null,
    camelLevel: 1 + (at % 6),
    status: at % 6 ? 1 : 2,
    pickup: false,
    scene: 1,
    line: 1 + (at % 8),
    startTime: start,
    endTime: start + 3600,
    protectEndTime: 0,
  };
}
