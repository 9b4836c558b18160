/*
 * Checks how `DelayUtil` merges and cancels requests, with `frames.turn` as the clock. The list of
 * pending calls is static, so each test has to let its calls run out before the next begins.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { frames } from '#platform/time/time';
import { DelayUtil } from './delay-util';
import { ScriptObject } from './script-object';
import { Timer } from './timer';

class LayerBagMain extends ScriptObject {
  readonly update = vi.fn();
}

/**
 * The name is a prefix of `LayerBagMain`: only the underscore in the key keeps
 * `clearDelayCallFunc` from cancelling the calls of both classes.
 */
class LayerBag extends LayerBagMain {}

afterEach(() => vi.unstubAllGlobals());

it('calls once per class and key, on the object that asked first', () => {
  const [first, second, other] = [new LayerBagMain(), new LayerBagMain(), new LayerBag()];
  for (const layer of [first, second, first, other]) {
    DelayUtil.addDelayCallFunc(layer.update, 'updateRD', layer);
  }
  frames.turn(19);
  expect(first.update).not.toHaveBeenCalled();
  frames.turn(1);
  frames.turn(100);
  expect([first, second, other].map(({ update }) => update.mock.calls.length)).toEqual([1, 0, 1]);
  expect(first.update.mock.contexts).toEqual([first]);
});

it('cancels the pending calls of a class and takes new requests', () => {
  const [layer, other] = [new LayerBag(), new LayerBagMain()];
  DelayUtil.addDelayCallFunc(layer.update, 'updateRD', layer);
  DelayUtil.addDelayCallFunc(other.update, 'updateRD', other);
  DelayUtil.clearDelayCallFunc(layer);
  frames.turn(10);
  DelayUtil.addDelayCallFunc(layer.update, 'updateRD', layer);
  frames.turn(10);
  expect(layer.update).not.toHaveBeenCalled();
  expect(other.update).toHaveBeenCalledOnce();
  // Requested anew at frame 10, the call is due at frame 30, not at 20.
  frames.turn(10);
  expect(layer.update).toHaveBeenCalledOnce();
});

it('frees a key whose function failed or whose owner stopped its timers', () => {
  vi.stubGlobal('reportError', vi.fn());
  const layer = new LayerBag();
  layer.update.mockImplementationOnce(() => {
    throw new Error('broken');
  });
  for (let i = 0; i < 3; i++) {
    DelayUtil.addDelayCallFunc(layer.update, 'updateRD', layer);
    // This doesn't stop the pending call, whose timer belongs to `DelayUtil`; so all three rounds
    // reach the function, the first of which throws.
    Timer.stopTimerByCaller(layer);
    frames.turn(20);
  }
  expect(layer.update).toHaveBeenCalledTimes(3);
});
