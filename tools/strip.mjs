import { execFile } from 'node:child_process';
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { promisify } from 'node:util';
import { createCanvas, loadImage } from '@napi-rs/canvas';

const root = fileURLToPath(new URL('..', import.meta.url));
const target = 'docs/screens.webp';

/** City, battle, heroes and a festival, each in the fullest state of its example. */
const screens = [
  { name: 'ui://主界面/组件_主界面_主城' },
  // Shows the skill of Zhou Yu.
  { name: 'SceneBattleNew', options: ['--at', '2.6'], settings: { HERO: '800303' } },
  { name: 'ui://武将/组件_武将信息' },
  { name: 'ui://新春贺喜/组件_新春贺喜_主界面' },
];

const [width, height, gap, radius] = [288, 512, 16, 12];
const quality = 90;

/** Draws the README's screenshots side by side. Returns the path of the picture. */
export async function drawStrip() {
  const canvas = createCanvas(screens.length * (width + gap) - gap, height);
  const context = canvas.getContext('2d');
  for (const [at, screen] of screens.entries()) {
    const left = at * (width + gap);
    context.save();
    context.beginPath();
    context.roundRect(left, 0, width, height, radius);
    context.clip();
    context.imageSmoothingQuality = 'high';
    context.drawImage(await loadImage(await draw(screen)), left, 0, width, height);
    context.restore();
  }
  writeFileSync(join(root, target), await canvas.encode('webp', quality));
  return target;
}

/** Draws each screen in its own process, because examples modify shared services. */
async function draw({ name, options = [], settings }) {
  const look = fileURLToPath(new URL('look.mjs', import.meta.url));
  const env = { ...process.env, ...settings };
  const { stdout } = await promisify(execFile)(process.execPath, [look, name, ...options], { env });
  return readFileSync(join(root, stdout.trim().split('\n').at(-1)));
}
