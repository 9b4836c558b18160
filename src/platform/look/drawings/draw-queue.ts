import { frames } from '../../time/time';

interface DrawRequest {
  pixels: number;
  isWanted(): boolean;
  isShown(): boolean;
  begin(wanted: boolean): void;
}

/** Maximum number of pixels that are drawn per frame. A larger picture gets a frame of its own. */
const pixelsInFrame = 512 * 512;

const waiting: DrawRequest[] = [];
const unfinished = new Set<Promise<void>>();
/** Errors that were already reported. All drawings of a missing pack fail, and retry again and again. */
const reported = new Set<string>();
let stopTicks: (() => void) | undefined;
let isFinishing = false;
let isWatched = true;
/** Drawings that are postponed until a test takes a picture. */
const postponed: (() => void)[] = [];

/**
 * Limits the drawing per frame, so that a screen full of new pictures doesn't block the game. Resolves when the caller
 * may draw this many pixels, or to false if the picture isn't wanted any more. Visible pictures come first.
 */
export async function nextDrawSlot(
  pixels: number,
  isWanted: () => boolean,
  isShown: () => boolean,
): Promise<boolean> {
  if (isFinishing) return isWanted();
  return new Promise(begin => {
    waiting.push({ pixels, isWanted, isShown, begin });
    stopTicks ??= frames.onTick(drawNext);
  });
}

function drawNext(): void {
  // A battle prepares dozens of pictures in advance. They must not delay those that are visible already.
  waiting.sort((one, other) => Number(other.isShown()) - Number(one.isShown()));
  let left = pixelsInFrame;
  while (waiting.length && (left === pixelsInFrame || waiting[0].pixels <= left)) {
    const next = waiting.shift()!;
    const wanted = next.isWanted();
    next.begin(wanted);
    if (wanted) left -= next.pixels;
  }
  if (waiting.length) return;
  stopTicks?.();
  stopTicks = undefined;
}

/** Starts drawing without waiting for the result. Each error is reported once. */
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

/** Sets whether pictures are drawn immediately. Tests set false: pictures are then drawn only when a test takes one. */
export function setWatched(watched: boolean): void {
  isWatched = watched;
}

/** Starts a drawing now or, in tests, when a picture is taken. */
export function startWhenVisible(begin: () => void): void {
  if (isWatched || isFinishing) begin();
  else postponed.push(begin);
}

/** Whether any requested picture isn't drawn yet. */
export function isDrawing(): boolean {
  return unfinished.size > 0;
}

/** Resolves when all pictures requested so far are drawn or have failed. */
export async function pendingDrawings(): Promise<void> {
  await Promise.all(unfinished);
}

/** Draws all requested pictures immediately, without waiting for frames. For pictures taken in Node. */
export async function finishDrawings(): Promise<void> {
  isFinishing = true;
  for (const begin of postponed.splice(0)) begin();
  while (waiting.length) drawNext();
  while (unfinished.size) await Promise.all(unfinished);
  isFinishing = false;
}
