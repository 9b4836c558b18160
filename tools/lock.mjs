import { mkdirSync, readdirSync, renameSync, rmdirSync, rmSync, statSync } from 'node:fs';

/** Milliseconds after which a lock expires. By then another process may have the id of the one that held it. */
const lockTimeout = 600_000;
const retryInterval = 200;

/**
 * Waits for the lock and holds it until this process ends, even if it is killed.
 *
 * @param folder - represents the lock and contains the owner's process id. A rename can only replace an empty folder,
 * so
 * two processes can't acquire the lock at once.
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

/** Runs a file operation that may fail because another process was faster. */
function attempt(step) {
  try {
    return step();
  } catch {
    return undefined;
  }
}
