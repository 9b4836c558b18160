// Draws screens and their parts to PNG files in shots/, without a browser:
//   npm run look -- ui://军功/组件_军功榜 [more addresses] [--size 720x1480] [--page 状态=已领取]
import { mkdirSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { parseArgs } from 'node:util';
import { createTypeScriptRunner } from './typescript-runner.mjs';

const root = fileURLToPath(new URL('..', import.meta.url));

const { positionals: addresses, values } = parseArgs({
  allowPositionals: true,
  options: {
    size: { type: 'string', default: '720x1280' },
    page: { type: 'string', multiple: true, default: [] },
  },
});
const [width, height] = values.size.split('x').map(Number);
const wishes = { display: { width, height }, pages: values.page.map(page => page.split('=')) };

const runner = createTypeScriptRunner();
const { picturesOf } = await runner.import(`${root}design/look/picture-of.ts`);
const { Designs } = await runner.import(`${root}design/designs.ts`);
const designs = new Designs(runner.import);

mkdirSync(`${root}shots`, { recursive: true });
for (const address of addresses) {
  for (const { state, png } of await picturesOf(address, designs, runner.import, wishes)) {
    const file = `shots/${address.split('/').at(-1)}${state === 'fullest' ? '-fullest' : ''}.png`;
    writeFileSync(root + file, png);
    console.log(file);
  }
}
