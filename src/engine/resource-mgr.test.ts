/*
 * Checks how `ResourceMgr` turns short names into paths through its folder table, and what `load`
 * delivers for found, missing and drawn resources. The table is static, so it is emptied after
 * each test.
 */
import { RenderTexture } from 'pixi.js';
import { afterEach, expect, it, vi } from 'vitest';
import { resources } from '#platform/host/resources';
import { pictureByName } from '#platform/look/pictures';
import { ResourceMgr } from './resource-mgr';

afterEach(() => {
  ResourceMgr.tmUIIconPath = {};
});

// `constructor` is in the list because a plain object inherits a property of that name, which must
// not pass for a folder.
it.each([
  ['emoji81', 'res/uiIcon/emoji81', 'emoji81'],
  ['emoji81.png', 'res/uiIcon/emoji81', 'res/uiIcon/emoji81'],
  ['res/uiIcon/登录_背景_武将集结.jpg', 'res/uiIcon/登录_背景_武将集结', 'res/uiIcon/登录_背景_武将集结'],
  ['constructor', 'constructor', 'constructor'],
  ['', '', ''],
])('finds the path of %o', (name, path, imagePath) => {
  ResourceMgr.tmUIIconPath = { 'emoji81.png': 'res/uiIcon' };
  expect(ResourceMgr.handlePath(name)).toBe(path);
  expect(ResourceMgr.handlePathImg(name)).toBe(imagePath);
});

it('loads the folder table and finds resources by short names', async () => {
  resources.addSource('json', path => (path === 'uiConfig/icons.json' ? { 'a.png': 'res/a' } : undefined));
  // The short name `a` matches `a.png` in the table, whose folder `res/a` gives the path
  // `res/a/a`.
  resources.addSource('json', path => (path === 'res/a/a' ? 'found' : undefined));
  await ResourceMgr.initUIIconConfig();
  const caller = {};
  const callback = vi.fn();
  expect(await ResourceMgr.load('a', callback, caller, 'json')).toBe('found');
  expect(await ResourceMgr.load('b', callback, caller, 'json')).toBeNull();
  // For a missing resource the promise yields null, but the callback receives undefined.
  expect(callback.mock.calls).toEqual([['found'], [undefined]]);
  expect(callback.mock.contexts).toEqual([caller, caller]);
});

it("loads a picture's file if there is one, else draws the picture from its name", async () => {
  const file = RenderTexture.create({ width: 8, height: 8 });
  // The source is asked without the extension, so `res/login.jpg` finds this file.
  resources.addSource('picture', path => (path === 'res/login' ? file : undefined));
  expect(await ResourceMgr.load('res/login.jpg')).toBe(file);
  expect(pictureByName('res/login', { width: 100, height: 100 })).toBe(file);
  expect((await ResourceMgr.load('道具_金币'))?.width).toBeGreaterThan(1);
});
