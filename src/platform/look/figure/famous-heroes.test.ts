/*
 * Checks that additions to a famous hero's name, clothes in front or a side at the end, don't hide
 * who he is.
 */
import { expect, it } from 'vitest';
import { kindByName } from './figure-kind';
import { heroLook } from './hero-look';
import { hitKindOf } from './hit-kind';

it('recognises a hero in other clothes', () => {
  const [own, other] = [heroLook('貂蝉', 'lady'), heroLook('红妆貂蝉', 'lady')];
  expect([kindByName('红妆貂蝉'), other.hat, other.face, other.weapon]).toEqual([
    'lady',
    own.hat,
    own.face,
    own.weapon,
  ]);
  // Without this, the test would also pass if the clothes were ignored and both names gave the
  // same look.
  expect(other.torso).not.toBe(own.torso);
});

it('returns the same kind of hit for heroes of both sides', () => {
  // The suffix _敌 must not change the result.
  const bodies = ['soldierAni_赵云', 'soldierAni_赵云_敌', 'soldierAni_关羽', 'soldierAni_关羽_敌'];
  expect(bodies.map(hitKindOf)).toEqual(['thrust', 'thrust', 'cut', 'cut']);
});
