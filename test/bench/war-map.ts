/*
 * Measures how costly the war map is on the client alone. It opens the map with server requests
 * stubbed out, then runs 600 frames in which a pressed finger circles and, once every 60 frames,
 * new city data goes straight into the model. The frame times are reduced to their median.
 */
import { DI } from '#app/controller/di';
import { CmdCityStatus } from '#app/generated/enums';
import { root } from '#platform/ui/ui-root';
import { type Display, median } from './display';
import { prepareGame } from './prepare-game';

const frameCount = 600;
const framesOfSecond = 60;
const camps = 4;

/**
 * Returns the median script time per frame, in milliseconds, while a finger drags the war map and all cities change.
 */
export async function moveWarMap(display: Display): Promise<number> {
  await prepareGame(display);
  const { ModelCaptureCity, ModelServer } = DI.ModelMgr;
  // There is no server: `changeCities` updates the map.
  ModelServer.askGroup = async () => undefined;
  await import('#features/captureCity/index');
  const war = await display.whileLoading(DI.CtrlMgr.getCtrlCaptureCity());
  war!.captureCityMain.load();
  await display.until(() => war!.captureCityMain.ui?.isEnter);
  ModelCaptureCity.camp = 1;
  // In seconds, so the war ends a day from now, well after the measurement.
  ModelCaptureCity.endTime = Date.now() / 1000 + 86_400;

  const times: number[] = [];
  root.pointerDown(0, 360, 600);
  for (let frame = 0; frame < frameCount; frame++) {
    const change = () => {
      if (frame % framesOfSecond === 0) changeCities(frame / framesOfSecond);
      const turn = (frame / frameCount) * 4 * Math.PI;
      // Two full circles of radius 900 around the point pressed: frame 0 moves to (360, 1500),
      // frame 150 to (360, -300).
      root.pointerMove(0, 360 + 900 * Math.sin(turn), 600 + 900 * Math.cos(turn));
    };
    times.push(await display.timeFrame(change));
  }
  root.pointerUp(0, 360, 600);
  war!.captureCityMain.unload();
  return median(times);
}

/** Gives every city another owner and toggles sieges. */
function changeCities(second: number): void {
  const now = Date.now() / 1000;
  // City 7 gets camp 4 and a battle in second 0, then camp 1 and no battle in second 1.
  const cities = DI.Ref.RefMgrcityRef.getRefAll().map(({ refId }) => ({
    refId,
    camp: ((refId + second) % camps) + 1,
    status: (refId + second) % 2 ? CmdCityStatus.Battle : CmdCityStatus.Normal,
    statusEndTime: now + 600,
    wall: 1,
    wallValue: 0,
    playerNumber: (refId * second) % 30,
  }));
  DI.ModelMgr.ModelCaptureCity.updateCityInfo(cities);
}
