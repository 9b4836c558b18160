/*
 * Checks which addresses may receive passwords, first with the default setting and then with the
 * developers' network allowed. The second table also varies the host name of the page, since both
 * ends must be private or on this machine.
 */
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { isPrivateAddress, trustPrivateNetwork } from './private-address';

const { canParse } = URL;

// Older phones lack `URL.canParse`, so the code must not use it.
beforeAll(() => void Object.assign(URL, { canParse: undefined }));
// Puts the function taken out above back.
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

it.each([
  ['http://192.168.1.5:5173/login', '192.168.1.20', true],
  ['ws://10.0.0.7/server', '172.16.3.1', true],
  ['ws://10.0.0.7/server', 'localhost', true],
  ['http://172.32.0.1/login', '192.168.1.20', false],
  ['http://10.0.0.7.game.example/login', '192.168.1.20', false],
  ['http://game.example/login', '192.168.1.20', false],
  ['http://192.168.1.5/login', 'game.example', false],
])(
  "in a build for the developers' network, what is sent to %s from a page of %s stays private: %s",
  (address, hostname, isPrivate) => {
    vi.stubGlobal('location', { href: `http://${hostname}/`, hostname });
    // Without the setting even private addresses are refused, so the next result is due to the
    // setting alone.
    expect(isPrivateAddress(address)).toBe(false);
    trustPrivateNetwork(true);
    expect(isPrivateAddress(address)).toBe(isPrivate);
    // The setting belongs to the module and would carry over to the next row.
    trustPrivateNetwork(false);
    vi.unstubAllGlobals();
  },
);
