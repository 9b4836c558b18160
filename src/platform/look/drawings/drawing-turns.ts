import { frames } from '../../time/time';

interface Waiting {
  isWanted(): boolean;
  begin(wanted: boolean): void;
}

const waiting: Waiting[] = [];
const unfinished = new Set<Promise<void>>();
let stopTurning: (() => void) | undefined;
let hurried = false;

/**
 * Resolves when it is the caller's turn to make pixels: one caller a frame, so that a screen full of new
 * pictures never holds up the game. False when the picture is no longer wanted by then; that costs no frame.
 */
export async function drawingTurn(isWanted: () => boolean): Promise<boolean> {
  if (hurried) return isWanted();
  return new Promise(begin => {
    waiting.push({ isWanted, begin });
    stopTurning ??= frames.everyTurn(giveTurn);
  });
}

function giveTurn(): void {
  for (let next = waiting.shift(); next; next = waiting.shift()) {
    const wanted = next.isWanted();
    next.begin(wanted);
    if (wanted) break;
  }
  if (waiting.length) return;
  stopTurning?.();
  stopTurning = undefined;
}

/** Does drawing work that nobody waits for. A failure is reported. */
export function drawInBackground(work: () => Promise<void>): void {
  const done = work()
    .catch(reportError)
    .finally(() => unfinished.delete(done));
  unfinished.add(done);
}

/** Whether a picture that was asked for can't be seen yet. */
export function isDrawing(): boolean {
  return unfinished.size > 0;
}

/** Finishes every picture asked for so far without waiting for frames: for pictures taken in Node. */
export async function finishDrawings(): Promise<void> {
  hurried = true;
  while (waiting.length) giveTurn();
  while (unfinished.size) await Promise.all(unfinished);
  hurried = false;
}
