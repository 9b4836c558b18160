import { Clock } from '#platform/time/clock';
import { frames } from '#platform/time/time';

/** A clock that counts frames in place of milliseconds. */
export const frameCount = new Clock();

frames.onTick(() => frameCount.turn(1));
