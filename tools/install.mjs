// Runs before `npm start` and `npm test`: installs missing packages and browsers. Uses only Node's own modules.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { findBrowser, findFirefox, findWebKitDriver, findXvfb } from './browser.mjs';
import { acquireLock } from './lock.mjs';

const installedMark = 'node_modules/.installed';

/** Browsers for the tests, and the effect if they are missing. Only Chromium is required. */
const browsers = [
  {
    find: findBrowser,
    debianPackage: 'chromium',
    effect: 'install it, or set CHROMIUM to the path of a Chromium',
  },
  { find: findFirefox, debianPackage: 'firefox-esr', effect: 'tests in Firefox are skipped' },
  { find: findWebKitDriver, debianPackage: 'webkit2gtk-driver', effect: 'tests in WebKit are skipped' },
  { find: findXvfb, debianPackage: 'xvfb', effect: 'tests in Firefox and WebKit are skipped' },
];

function installPackages() {
  const wanted = createHash('sha256')
    .update(readFileSync('package-lock.json'))
    .update(process.version + process.platform + process.arch)
    .digest('hex');
  if (existsSync(installedMark) && readFileSync(installedMark, 'utf8') === wanted) return;

  // Remove settings inherited from `npm start`, such as `prefix` and `omit`, which would change the behavior of `npm
  // ci`.
  const inherited = /^npm_(lifecycle|package|config_(prefix|omit|production))/i;
  const env = Object.fromEntries(Object.entries(process.env).filter(([name]) => !inherited.test(name)));
  const npm = process.env.npm_execpath;
  const [command, ...args] = npm ? [process.execPath, npm] : ['npm'];
  run(command, [...args, 'ci', '--include=dev', '--no-audit', '--no-fund'], { env });
  writeFileSync(installedMark, wanted);
}

function installBrowsers() {
  const missing = browsers.filter(({ find }) => !find());
  if (missing.length && process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    const apt = (...args) =>
      spawnSync('apt-get', [...args, '-qq'], {
        stdio: 'inherit',
        env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
      });
    apt('update');
    // One at a time, because a distribution may lack some packages.
    for (const { debianPackage } of missing) apt('install', '-y', '--no-install-recommends', debianPackage);
  }
  for (const { find, debianPackage, effect } of missing) {
    if (!find()) console.error(`The package ${debianPackage} is missing: ${effect}.`);
  }
  if (!findBrowser()) process.exit(1);
}

function run(command, args, options = {}) {
  const { status, error } = spawnSync(command, args, { stdio: 'inherit', ...options });
  if (error) console.error(`${command}: ${error.message}`);
  if (status !== 0) process.exit(status ?? 1);
}

// Two installations at once would delete each other's packages.
acquireLock('.cache/installing');
installPackages();
if (process.argv.includes('--browser')) installBrowsers();
