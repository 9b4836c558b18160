import { frames } from '../../time/time';

interface Waiting {
  pixels: number;
  isWanted(): boolean;
  isShown(): boolean;
  begin(wanted: boolean): void;
}

/** So many are made in a frame, or those of one picture that has more. */
const pixelsInFrame = 512 * 512;

const waiting: Waiting[] = [];
const unfinished = new Set<Promise<void>>();
/** Failures that were reported. What is gone is asked for again and again, by all drawings that it holds. */
const reported = new Set<string>();
let stopTurning: (() => void) | undefined;
let hurried = false;
let isWatched = true;
/** Drawings that wait until somebody asks for a picture. */
const unseen: (() => void)[] = [];

/**
 * Resolves when it is the caller's turn to make so many pixels: one large picture a frame or a few small ones, so that
 * a screen full of new pictures never holds up the game. What is shown already comes before what is only made ready.
 * False when the picture is no longer wanted by then; that costs no time.
 */
export async function nextDrawSlot(
  pixels: number,
  isWanted: () => boolean,
  isShown: () => boolean,
): Promise<boolean> {
  if (hurried) return isWanted();
  return new Promise(begin => {
    waiting.push({ pixels, isWanted, isShown, begin });
    stopTurning ??= frames.everyTurn(giveTurn);
  });
}

function giveTurn(): void {
  // A battle has dozens made ready while somebody speaks: he would stay unseen for as many frames.
  waiting.sort((one, other) => Number(other.isShown()) - Number(one.isShown()));
  let left = pixelsInFrame;
  while (waiting.length && (left === pixelsInFrame || waiting[0].pixels <= left)) {
    const next = waiting.shift()!;
    const wanted = next.isWanted();
    next.begin(wanted);
    if (wanted) left -= next.pixels;
  }
  if (waiting.length) return;
  stopTurning?.();
  stopTurning = undefined;
}

/** Does drawing work that nobody waits for. A failure is reported once. */
export function drawInBackground(work: () => Promise<void>): void {
  const done = work()
    .catch(reportOnce)
    .finally(() => unfinished.delete(done));
  unfinished.add(done);
}

function reportOnce(error: unknown): void {
  if (reported.has(String(error))) return;
  reported.add(String(error));
  reportError(error);
}

/** Says whether somebody watches. Where nobody does, drawings wait until a picture is taken: most are never seen. */
export function setWatched(watched: boolean): void {
  isWatched = watched;
}

/** Begins with a drawing when it can be seen. */
export function whenSeen(begin: () => void): void {
  if (isWatched || hurried) begin();
  else unseen.push(begin);
}

/** Whether a picture that was asked for can't be seen yet. */
export function isDrawing(): boolean {
  return unfinished.size > 0;
}

/** Settles when every picture asked for so far can be seen, or has failed. */
export async function drawingsSoFar(): Promise<void> {
  await Promise.all(unfinished);
}

/** Finishes every picture asked for so far without waiting for frames: for pictures taken in Node. */
export async function finishDrawings(): Promise<void> {
  hurried = true;
  for (const begin of unseen.splice(0)) begin();
  while (waiting.length) giveTurn();
  while (unfinished.size) await Promise.all(unfinished);
  hurried = false;
}
