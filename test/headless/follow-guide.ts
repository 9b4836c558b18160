import { DI } from '#app/controller/di';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { displaySize } from '#platform/ui/display-size';
import { findGuidance, findPlace, readAll } from '../flows/in-page';
import { Client } from './client';

/** Buttons that players tap without the guide. */
const obviousButtons = ['GuideStart.按钮_出战', 'Regist.按钮_开始游戏', 'BattleFail.btn_confirm'];
/**
 * Milliseconds that a player reads before each tap, and milliseconds without guidance after which the test gives up.
 */
const readingTime = 1000;
const guideTimeout = 120_000;
const interval = 120;
/** Number of taps on the same spot in each step: impatient players don't wait until a screen has opened. */
const tapsPerStep = 4;

/** Starts the client with the features that the guide uses, and takes a new player to the first battle. */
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

/** Badges of first-day gifts that are still unclaimed. */
export function unclaimedGifts(): string[] {
  const gifts = ['RDTaskDaily', 'RDMail0', 'RDSignInAct'] as const;
  return gifts.filter(name => DI.ModelMgr.ModelRedDot.getIsActive([RedDotType[name]]));
}

/**
 * Taps only what the guide asks for, until it is over.
 *
 * @param afterStep - called after each new step in the city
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
    // The guide's hand may have moved meanwhile.
    const place = findGuidance() ?? next;
    if (!canRead()) throw new Error(`What the guide says leaves the display: ${readAll().join(' | ')}`);
    const section = CtrlGuide.getRunningGuideSectionMgr();
    const step = `${section?.getRefId()} ${section?.stepIndex} ${readAll().at(-1)} ${place.x} ${place.y}`;
    for (let tap = 0; tap < tapsPerStep; tap++) {
      client.touch(place);
      await client.pass(interval);
    }
    if (!CtrlMainCity.isEnterMainCity || steps.has(step)) continue;
    steps.add(step);
    await afterStep?.(steps.size);
  }
  await client.until(() => DI.CtrlMgr.CtrlGuide.isFinishAll(), 'the guide');
}

/** Whether the guide's speech bubble is inside the display. */
function canRead(): boolean {
  const words = DI.guideRoot?.children.map(layer => layer.find('com_info')).find(info => info?.shown);
  return !words || (words.y >= 0 && words.y + words.height <= displaySize.height);
}
