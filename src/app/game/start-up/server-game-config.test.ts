/*
 * Checks how `toGameConfig` merges a channel's `extra` with the common settings and converts each
 * value to the type of its default.
 */
import { expect, it } from 'vitest';
import { type ServerGameConfig, toGameConfig } from './server-game-config';

it.each<[Record<string, unknown>, Partial<ServerGameConfig>]>([
  [{}, { agreementKey: 'ceshi', vestCode: 0, discount: false, openNeiZhiTips: true }],
  [
    { vestCode: '2', autoLogin: 1 },
    { vestCode: 2, autoLogin: 1 },
  ],
  [{ vestCode: 'abc' }, { vestCode: 0 }],
  [{ discount: '0' }, { discount: true }],
  [
    { discount: 0, csOpen: '' },
    { discount: false, csOpen: '' },
  ],
  [{ openNeiZhiTips: true }, { openNeiZhiTips: false }],
  [{ openNeiZhiTips: 'true' }, { openNeiZhiTips: true }],
  [
    { freeGiftOpen: 2, centerUrl: 'elsewhere' },
    { freeGiftOpen: '2', centerUrl: 'center' },
  ],
])('a channel that sets %o', (extra, expected) => {
  // The texts "0" count as set, so `isWss` becomes 1. The common `discount` is ignored, since that
  // setting is read only from the channel.
  const gameConfig = { centerUrl: 'center', csOpen: '1', isWss: '0', openNeiZhiTips: true, discount: 1 };
  const config = toGameConfig({ gameConfig, creative: { extra }, versionConfig: {} });
  expect(config).toMatchObject({ isWss: 1, ...expected });
});
