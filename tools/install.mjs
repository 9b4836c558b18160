// Runs before `npm start` and `npm test`: installs what is missing, with nothing but Node.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { findBrowser } from './browser.mjs';
import { takeTurn } from './take-turn.mjs';

const installedMark = 'node_modules/.installed';

function installPackages() {
  const wanted = createHash('sha256')
    .update(readFileSync('package-lock.json'))
    .update(process.version + process.platform + process.arch)
    .digest('hex');
  if (existsSync(installedMark) && readFileSync(installedMark, 'utf8') === wanted) return;

  // A surrounding `npm start` hands down settings (a prefix, an omit) that would change what `npm ci` does.
  const inherited = /^npm_(lifecycle|package|config_(prefix|omit|production))/i;
  const env = Object.fromEntries(Object.entries(process.env).filter(([name]) => !inherited.test(name)));
  const npm = process.env.npm_execpath;
  const [command, ...args] = npm ? [process.execPath, npm] : ['npm'];
  run(command, [...args, 'ci', '--include=dev', '--no-audit', '--no-fund'], { env });
  writeFileSync(installedMark, wanted);
}

function installBrowser() {
  if (findBrowser()) return;
  const mayInstall = process.getuid?.() === 0 && existsSync('/usr/bin/apt-get');
  if (!mayInstall) {
    console.error(
      'The tests need Chromium. Install it (on Debian: apt-get install chromium) or set CHROMIUM to its path.',
    );
    process.exit(1);
  }
  run('apt-get', ['update', '-qq']);
  run('apt-get', ['install', '-y', '-qq', 'chromium'], {
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  });
}

function run(command, args, options = {}) {
  const { status, error } = spawnSync(command, args, { stdio: 'inherit', ...options });
  if (error) console.error(`${command}: ${error.message}`);
  if (status !== 0) process.exit(status ?? 1);
}

// Two at once would delete the packages under each other's hands.
takeTurn('.cache/installing');
installPackages();
if (process.argv.includes('--browser')) installBrowser();
