/*
 * Sends one machine through peace and war and compares the order in which the states log their
 * calls. Both tests share the machine and the log, so the second needs the Peace that the first
 * ends in.
 */
import { expect, it } from 'vitest';
import { AsyncFSM, AsyncFSMState } from './async-fsm';

const log: string[] = [];
const machine = new AsyncFSM();

class Peace extends AsyncFSMState {
  override async enter() {
    log.push('peace');
  }
  override async exit() {
    // This pause makes leaving take time: a machine that didn't wait would log the next state
    // before 'peace ends'.
    await Promise.resolve();
    log.push('peace ends');
  }
}

class War extends AsyncFSMState {
  override async enter(enemy?: string) {
    log.push(`war with ${enemy}`);
    // Without an enemy the war ends as soon as it begins.
    if (!enemy) await machine.switchTo(Peace);
  }
  override async exit() {
    log.push('war ends');
  }
}

machine.addState(Peace);
machine.addState(War);

it('leaves a state before it enters the next, also when a state itself requests the next one', async () => {
  await machine.switchTo(Peace);
  await machine.switchTo(War, 'Wei');
  expect(machine.getRunning()).toBeInstanceOf(War);
  await machine.switchTo(War);
  expect(machine.getRunning()).toBeInstanceOf(Peace);
  expect(log.splice(0)).toEqual([
    'peace',
    'peace ends',
    'war with Wei',
    'war ends',
    'war with undefined',
    'war ends',
    'peace',
  ]);
});

it('enters only the last of several states that are requested at once', async () => {
  // The three calls await the same exit; afterwards only the third still matches `lastRequest`, so
  // 'war with Wei' is missing.
  await Promise.all([machine.switchTo(War, 'Wei'), machine.switchTo(Peace), machine.switchTo(War, 'Wu')]);
  expect(log).toEqual(['peace ends', 'war with Wu']);
});
