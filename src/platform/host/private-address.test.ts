import { afterAll, beforeAll, expect, it } from 'vitest';
import { isPrivateAddress } from './private-address';

const { canParse } = URL;

// Phones that still play lack it, and could not log in.
beforeAll(() => void Object.assign(URL, { canParse: undefined }));
afterAll(() => void Object.assign(URL, { canParse }));

it.each([
  ['https://game.example/login', true],
  ['wss://game.example:443/server', true],
  ['http://localhost:5173/login', true],
  ['ws://127.0.0.1:8080/server', true],
  ['http://[::1]/login', true],
  ['http://game.example/login', false],
  ['http://192.168.1.5/login', false],
  ['ws://game.example/server', false],
  ['http://localhost.game.example/login', false],
  ['http://127.0.0.1.game.example/login', false],
  ['http://localhost@game.example/login', false],
  ['', false],
])('what is sent to %s stays private: %s', (address, isPrivate) => {
  expect(isPrivateAddress(address)).toBe(isPrivate);
});
