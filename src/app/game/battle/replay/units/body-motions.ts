import type { Point } from '#platform/point';
import type { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';
import type { UIObject } from '#platform/ui/ui-object';

/** Scale of fighters. Their drawings are 120 pixels high. */
export const figureScale = 1.4;

// Durations in seconds.
const flightTime = 0.09;
const restTime = 0.06;
const returnTime = 0.2;
const fallTime = 0.36;
const lieTime = 0.25;
const fadeTime = 0.4;

/** Share of the push that the body covers at once, before it trembles. */
const firstPush = 0.3;
/** Share by which a hit body gets wider and lower. Less for pushes below `maxDistance` pixels. */
const squash = 0.09;
const maxDistance = 40;
const maxTremble = 4;

/** Degrees that a staggering body leans back. */
const offBalance = -15;
/** Rotation and offset of a fallen body. The offset keeps fighters in the back row on the screen. */
const lying = -84;
const lieDistance = 84;
const bounceDistance = 30;
const bounceHeight = 54;

const jumpTime = 0.34;
const jumpHeight = 34;
const jumps = 4;

export interface Throw {
  /** Distance in pixels. */
  distance: number;
  /** Seconds that the body trembles before it moves. */
  stop: number;
  speed: number;
}

/** Plays the push of a hit: the body trembles, slides back and returns. */
export function throwBack(body: Component, { distance: way, stop, speed }: Throw): void {
  Tween.kill(body);
  const target = body;
  const most = squash * Math.min(way / maxDistance, 1);
  const stand = (x: number, share: number): void => {
    body.x = x;
    body.setScale(figureScale * (1 + most * share), figureScale * (1 - most * share));
  };
  const start = -way * firstPush;
  let tremble = Math.min(way / 10, maxTremble);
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

/** Makes the body jump a few times, with a random delay. */
export function jumpForJoy(body: Component): void {
  Tween.kill(body);
  const onStep = (share: number): void => {
    body.y = -jumpHeight * Math.sin(share * Math.PI);
  };
  const delay = Math.random() * jumpTime;
  Tween.to(0, 1, jumpTime, { target: body, delay, repeat: jumps - 1, ease: 'linear', onStep });
}

/** Makes the body lean back slowly. Can run together with `throwBack`. */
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

/** Makes the body fall on its back and fade out together with its shadow. */
export function throwDown(body: Component, shadow: UIObject, speed: number, onEnd: () => void): void {
  comeToRest(body);
  const target = body;
  const { rotation, x } = body;
  const lie = (share: number): void => {
    const height = Math.sin(share * Math.PI);
    body.rotation = rotation + (lying - rotation) * share;
    body.setPosition(x + (lieDistance - x) * share - bounceDistance * height, -bounceHeight * height);
  };
  const fade = (alpha: number): void => {
    body.alpha = alpha;
    shadow.alpha = alpha;
  };
  Tween.to(0, 1, fallTime / speed, { target, ease: 'linear', onStep: lie });
  const delay = (fallTime + lieTime) / speed;
  Tween.to(1, 0, fadeTime / speed, { target, delay, onStep: fade, onEnd });
}

/** Resets all changes of the other motions. */
export function setUpright(body: Component, shadow: UIObject, place: Point): void {
  comeToRest(body);
  body.rotation = 0;
  body.setPosition(place.x, place.y);
  body.setScale(figureScale, figureScale);
  body.alpha = 1;
  shadow.alpha = 1;
}
