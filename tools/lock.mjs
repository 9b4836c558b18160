import { mkdirSync, readdirSync, renameSync, rmdirSync, rmSync, statSync } from 'node:fs';

/** Milliseconds after which nobody is still at work: the number of a process that was killed can be another's by then. */
const lockTimeout = 600_000;
const retryInterval = 200;

/**
 * Waits until no other process has the turn, and keeps it until this one ends, however it does.
 *
 * @param folder - stands for the turn, and holds the number of the process that has it. No other folder can take its
 * place until it is empty, and whoever finds a dead process there takes out that one only.
 */
export function acquireLock(folder) {
  let waitsFor;
  while (!tryAcquire(folder)) {
    const owner = ownerOf(folder);
    if (!owner) continue;
    if (!isRunning(owner, folder)) {
      release(folder, owner);
      continue;
    }
    if (owner !== waitsFor) console.log(`Waiting for process ${owner}, which does the same (${folder}).`);
    waitsFor = owner;
    Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, retryInterval);
  }
  process.on('exit', () => release(folder, process.pid));
}

function tryAcquire(folder) {
  const own = `${folder}-${process.pid}`;
  mkdirSync(`${own}/${process.pid}`, { recursive: true });
  try {
    renameSync(own, folder);
    return true;
  } catch (error) {
    rmSync(own, { recursive: true });
    if (!['ENOTEMPTY', 'EEXIST', 'EPERM'].includes(error.code)) throw error;
    return false;
  }
}

function ownerOf(folder) {
  return attempt(() => readdirSync(folder)[0]);
}

function isRunning(owner, folder) {
  const since = attempt(() => statSync(`${folder}/${owner}`).mtimeMs) ?? 0;
  const isOther = Number(owner) !== process.pid;
  return isOther && Date.now() - since < lockTimeout && !!attempt(() => process.kill(Number(owner), 0));
}

function release(folder, owner) {
  attempt(() => rmdirSync(`${folder}/${owner}`));
  attempt(() => rmdirSync(folder));
}

/** Another process can be quicker at any of these steps. */
function attempt(step) {
  try {
    return step();
  } catch {
    return undefined;
  }
}
