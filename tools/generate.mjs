// Generates the client's sources from the wire schema in proto/ and from the font packages. Run it with `npm run
// generate`. Start, tests and build also call it.
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { generateFonts } from '../design/fonts/generate-fonts.mjs';

const root = fileURLToPath(new URL('..', import.meta.url));
const inputs = ['proto', 'tools/proto'];
const outputs = {
  messages: 'src/app/generated/messages.ts',
  requests: 'src/app/generated/requests.ts',
  enumerations: 'src/app/generated/enums.ts',
  cacheGetters: 'src/app/generated/cache-getters.ts',
  /** Written last: its first line identifies the inputs of all generated files. */
  schema: 'src/protobuf/generated/schema.ts',
};

/** Writes the generated files that have changed, and returns their names. Throws if the schema breaks a rule. */
export async function generate() {
  return [...(await generateFonts()), ...(await generateProtocol())];
}

async function generateProtocol() {
  const mark = `// Made by \`npm run generate\` from inputs with the hash ${hashOfInputs()}.\n`;
  if (isUpToDate(mark)) return [];

  const [{ readSchema }, { checkSchema }, { schemaText }, types] = await Promise.all([
    import('./proto/read-schema.mjs'),
    import('./proto/check-schema.mjs'),
    import('./proto/schema-text.mjs'),
    import('./proto/type-files.mjs'),
  ]);
  const schema = readSchema(join(root, 'proto'));
  checkSchema(schema);
  const texts = {
    messages: types.messagesFile(schema),
    requests: types.requestsFile(schema),
    enumerations: types.enumerationsFile(schema),
    cacheGetters: types.cacheGettersFile(schema),
    schema: `${mark}export const schemaText = \`${schemaText(schema)}\`;\n`,
  };
  return Object.keys(outputs).flatMap(name =>
    writeIfChanged(outputs[name], texts[name]) ? outputs[name] : [],
  );
}

function isUpToDate(mark) {
  if (!Object.values(outputs).every(file => existsSync(join(root, file)))) return false;
  return readFileSync(join(root, outputs.schema), 'utf8').startsWith(mark);
}

function hashOfInputs() {
  const hash = createHash('sha256');
  for (const folder of inputs) {
    for (const file of readdirSync(join(root, folder), { recursive: true }).sort()) {
      if (/\.(proto|mjs)$/.test(file)) hash.update(file).update(readFileSync(join(root, folder, file)));
    }
  }
  return hash.digest('hex').slice(0, 16);
}

function writeIfChanged(file, text) {
  const path = join(root, file);
  if (existsSync(path) && readFileSync(path, 'utf8') === text) return false;
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(path, text);
  return true;
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const written = await generate();
  console.log(written.length ? `Written:\n  ${written.join('\n  ')}` : 'Nothing changed.');
}
