/*
 * Times the expedition map while the player walks towards smaller gy values. The model is first
 * filled by hand with an empty stage state and completed obstacles, then the main screen is loaded
 * and the dialogue that opens over it is dismissed. After that, each click on a free cell and each
 * frame of the walk it starts adds one sample.
 */
import { DI } from '#app/controller/di';
import { ExpeditionGridEvent } from '#app/enum/expedition';
import { CmdEpicEventStatus } from '#app/generated/enums';
import { type Display, median } from './display';
import { prepareGame } from './prepare-game';

/** Id of the largest map. */
const stageId = 3;
const rowsToWalk = 30;

/** Returns the median script time per frame, in milliseconds, while the player walks through a map of 704 cells. */
export async function walkThroughLand(display: Display): Promise<number> {
  await prepareGame(display);
  await display.whileLoading(DI.Ref.preload('epicStageRef', 'epicGridRef', 'epicEventRef'));
  // No server answers, and obstacles count as cleared.
  DI.Net.send = async () => undefined;
  const { ModelExpediton } = DI.ModelMgr;
  ModelExpediton.playInfo = {
    curStageRefId: stageId,
    siteInfo: [],
    position: null,
    stages: [],
    savePosition: [],
  };
  const { monster, roadBlock } = ExpeditionGridEvent;
  const obstacles = DI.Ref.RefMgrepicEventRef.getRefAll().filter(({ model }) =>
    [monster, roadBlock].includes(model),
  );
  ModelExpediton.rebuildEvents([
    {
      position: { x: 0, y: 0 },
      event: obstacles.map(({ refId }) => ({
        eventRefId: refId,
        status: CmdEpicEventStatus.complete,
        items: [],
      })),
    },
  ]);

  await import('#features/expedition/index');
  const { expeditionMain, expeditionEvenTALK } = (await display.whileLoading(
    DI.CtrlMgr.getCtrlExpedition(),
  ))!;
  expeditionMain.load(DI.Ref.RefMgrepicStageRef.getRef('refId', stageId)!);
  // The dialogue has to finish entering before it is unloaded, and the walk starts only once its
  // ui is gone.
  await display.until(() => expeditionEvenTALK.ui?.isEnter);
  expeditionEvenTALK.unload();
  await display.until(() => !expeditionEvenTALK.ui);

  const map = expeditionMain.ui!.map!;
  const player = map.player!;
  const times: number[] = [];
  const end = player.gy - rowsToWalk;
  while (player.gy > end) {
    // Picks a cell exactly six rows ahead, with a falsy type and at most two columns to the side.
    // From gy 40 that is row 34, so 30 rows take five clicks if each walk arrives.
    const next = map.tlPos2
      .flat()
      .find(({ y, type, x }) => y === player.gy - 6 && !type && Math.abs(x - player.gx) < 3)!;
    times.push(await display.timeFrame(() => map.onClick(next.x, next.y)));
    // Waits out the walk, because the next target is computed from the player's new position.
    while (map.moveLock) times.push(await display.timeFrame(() => {}));
  }
  expeditionMain.unload();
  return median(times);
}
