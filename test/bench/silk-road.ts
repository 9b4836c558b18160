/*
 * Times the silk road screen while its list is dragged back and forth. The model's two request
 * methods are replaced before the screen loads, so the caravans come from crowdedRoad instead of a
 * server. Once the screen is open, each frame shifts the scroll pane and draws, and the samples
 * from frame 0 onwards give the median.
 */
import { DI } from '#app/controller/di';
import type { CmdSilkCamel, CmdSilkInfoCSRspMsg } from '#app/generated/messages';
import { SilkRoadMain } from '#features/silkRoad/silk-road-main';
import { UIMgr } from '#framework/ui/ui-mgr';
import { UIProxyMgr } from '#framework/ui/ui-proxy-mgr';
import { Component } from '#platform/ui/component';
import { type Display, median } from './display';
import { prepareGame } from './prepare-game';

const count = 60;
const frameCount = 300;
/** UI units per frame that the finger moves. */
const speed = 12;

/** Returns the median script time per frame, in milliseconds, while a finger scrolls a silk road with 60 caravans. */
export async function followSilkRoad(display: Display): Promise<number> {
  await prepareGame(display);
  const { ModelSilk } = DI.ModelMgr;
  ModelSilk.cmdSilkInfoReqMsg = async () => {};
  ModelSilk.askGroup = async () => crowdedRoad() as never;
  const road = UIProxyMgr.instance.addUIProxy(SilkRoadMain);
  road.load(false);
  await display.until(() => road.ui?.com && !UIMgr.instance.isWorking());
  const { scrollPane } = road.ui!.com.tm('list', Component);
  const times: number[] = [];
  // The 60 frames below zero are a warm-up without samples. A negative remainder is also below 60,
  // so the list first moves forward for 120 frames (1,440 units), then alternates between 60 back
  // and 60 forward.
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
  // Spreads the starts over the past 3,399 seconds at most. Caravan 40 started 480 seconds ago
  // (3,880 % 3,400) and ends in 3,120. As a trip lasts 3,600 seconds, each still has over 200 left
  // when the data is made.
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
