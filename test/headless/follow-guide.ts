import { DI } from '#app/controller/di';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { displaySize } from '#platform/ui/display-size';
import { findGuidance, findPlace, readAll } from '../flows/in-page';
import { Client } from './client';

/** What players press without being told. */
const obviousButtons = ['GuideStart.按钮_出战', 'Regist.按钮_开始游戏', 'BattleFail.btn_confirm'];
/** Milliseconds that a player takes to read what he is told, and how long a battle may last. */
const readingTime = 1000;
const guideTimeout = 120_000;
const interval = 120;
/** Many don't wait until something has opened. */
const maxUnopenedTaps = 4;

/** Starts the client with all that the guide leads to, and takes a new player as far as his first battle. */
export async function startGuided(): Promise<Client> {
  const client = await Client.start('summon', 'task', 'mail', 'sign-in-act');
  await Promise.all([
    import('#features/summon/index'),
    import('#features/task/index'),
    import('#features/signInAct/index'),
  ]);
  client.isGuided = true;
  await client.register();
  await client.tap('Login.btn_login');
  return client;
}

/** The gifts of the first day that still wait for the player. */
export function unclaimedGifts(): string[] {
  const gifts = ['RDTaskDaily', 'RDMail0', 'RDSignInAct'] as const;
  return gifts.filter(name => DI.ModelMgr.ModelRedDot.getIsActive([RedDotType[name]]));
}

/**
 * Does what the guide asks for and nothing else, until it has led the player through everything.
 *
 * @param afterStep - called after every tap in the city that no earlier one was like
 */
export async function followGuide(
  client: Client,
  afterStep?: (steps: number) => Promise<void> | void,
): Promise<void> {
  const steps = new Set<string>();
  for (let waited = 0; waited < guideTimeout; waited += interval) {
    const { CtrlGuide, CtrlMainCity } = DI.CtrlMgr;
    const next = findGuidance() ?? obviousButtons.map(findPlace).find(place => place);
    if (!next) {
      if (CtrlGuide.isFinishAll()) return;
      await client.pass(interval);
      continue;
    }
    waited = 0;
    await client.pass(readingTime);
    // It may have stepped aside meanwhile.
    const place = findGuidance() ?? next;
    if (!canRead()) throw new Error(`What the guide says leaves the display: ${readAll().join(' | ')}`);
    const section = CtrlGuide.getRunningGuideSectionMgr();
    const step = `${section?.getRefId()} ${section?.stepIndex} ${readAll().at(-1)} ${place.x} ${place.y}`;
    for (let tap = 0; tap < maxUnopenedTaps; tap++) {
      client.touch(place);
      await client.pass(interval);
    }
    if (!CtrlMainCity.isEnterMainCity || steps.has(step)) continue;
    steps.add(step);
    await afterStep?.(steps.size);
  }
  await client.until(() => DI.CtrlMgr.CtrlGuide.isFinishAll(), 'the guide');
}

/** Whether all stands on the display that the guide says beside its finger. */
function canRead(): boolean {
  const words = DI.guideRoot?.children.map(layer => layer.find('com_info')).find(info => info?.shown);
  return !words || (words.y >= 0 && words.y + words.height <= displaySize.height);
}
