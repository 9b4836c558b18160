import type { Point } from '#platform/point';
import type { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';
import type { UIObject } from '#platform/ui/ui-object';

/** How large fighters stand: their drawings are 120 high. */
export const figureScale = 1.4;

// Seconds.
const flightTime = 0.09;
const restTime = 0.06;
const returnTime = 0.2;
const fallTime = 0.36;
const lieTime = 0.25;
const fadeTime = 0.4;

/** The share of his way that somebody has gone while he still trembles. */
const firstPush = 0.3;
/** A body grows as much wider as it grows lower; less under blows that throw it less far than this. */
const squash = 0.09;
const fullWay = 40;
const mostTremble = 4;

/** So far back somebody leans before he falls. */
const offBalance = -15;
/** A body that falls turns to this angle, and lies this far to its back: those in the last row stay in the picture. */
const lying = -84;
const lieWay = 84;
const bounceWay = 30;
const bounceHeight = 54;

const jumpTime = 0.34;
const jumpHeight = 34;
const jumps = 4;

export interface Throw {
  /** How far. */
  way: number;
  /** Seconds that he trembles before. */
  stop: number;
  speed: number;
}

/** Throws a body back: it trembles while time stands still, slides away and comes back. */
export function throwBack(body: Component, { way, stop, speed }: Throw): void {
  Tween.kill(body);
  const target = body;
  const most = squash * Math.min(way / fullWay, 1);
  const stand = (x: number, share: number): void => {
    body.x = x;
    body.setScale(figureScale * (1 + most * share), figureScale * (1 - most * share));
  };
  const start = -way * firstPush;
  let tremble = Math.min(way / 10, mostTremble);
  const onStep = (): void => {
    tremble = -tremble;
    stand(start + tremble, 1);
  };
  Tween.to(0, 1, stop / speed, { target, onStep });
  const flight = { target, delay: stop / speed, ease: 'quadOut', onStep: stand } as const;
  Tween.to([start, 1], [-way, 0.3], flightTime / speed, flight);
  const delay = (stop + flightTime + restTime) / speed;
  Tween.to([-way, 0.3], [0, 0], returnTime / speed, { target, delay, ease: 'sineInOut', onStep: stand });
}

/** Lets a body jump a few times. Nobody jumps quite as his neighbours do. */
export function jumpForJoy(body: Component): void {
  Tween.kill(body);
  const onStep = (share: number): void => {
    body.y = -jumpHeight * Math.sin(share * Math.PI);
  };
  const delay = Math.random() * jumpTime;
  Tween.to(0, 1, jumpTime, { target: body, delay, repeat: jumps - 1, ease: 'linear', onStep });
}

/** Lets a body lose its balance, even while a blow throws it back. */
export function reel(body: Component, seconds: number): void {
  const onStep = (angle: number): void => {
    body.rotation = angle;
  };
  Tween.to(0, offBalance, seconds, { target: body.view, ease: 'quadOut', onStep });
}

function comeToRest(body: Component): void {
  Tween.kill(body);
  Tween.kill(body.view);
}

/** Lets a body fall on its back and fade away, with its shadow. */
export function throwDown(body: Component, shadow: UIObject, speed: number, onEnd: () => void): void {
  comeToRest(body);
  const target = body;
  const { rotation, x } = body;
  const lie = (share: number): void => {
    const height = Math.sin(share * Math.PI);
    body.rotation = rotation + (lying - rotation) * share;
    body.setPosition(x + (lieWay - x) * share - bounceWay * height, -bounceHeight * height);
  };
  const fade = (alpha: number): void => {
    body.alpha = alpha;
    shadow.alpha = alpha;
  };
  Tween.to(0, 1, fallTime / speed, { target, ease: 'linear', onStep: lie });
  const delay = (fallTime + lieTime) / speed;
  Tween.to(1, 0, fadeTime / speed, { target, delay, onStep: fade, onEnd });
}

/** Puts a body back on its feet. */
export function setUpright(body: Component, shadow: UIObject, place: Point): void {
  comeToRest(body);
  body.rotation = 0;
  body.setPosition(place.x, place.y);
  body.setScale(figureScale, figureScale);
  body.alpha = 1;
  shadow.alpha = 1;
}
