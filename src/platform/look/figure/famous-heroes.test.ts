import { expect, it } from 'vitest';
import { kindByName } from './figure-kind';
import { heroLook } from './hero-look';

it('knows a hero also in other clothes', () => {
  const [own, other] = [heroLook('貂蝉', 'lady'), heroLook('红妆貂蝉', 'lady')];
  expect([kindByName('红妆貂蝉'), other.hat, other.face, other.weapon]).toEqual([
    'lady',
    own.hat,
    own.face,
    own.weapon,
  ]);
  expect(other.torso).not.toBe(own.torso);
});
