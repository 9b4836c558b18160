/*
 * Drives tweens by turning the frame clock by hand, and checks their values, their ends and that
 * they leave the clock when done.
 */
import { describe, expect, it, vi } from 'vitest';
import { frames } from '../time/time';
import { type EaseName, easing } from './easings';
import { Tween } from './tween';

describe('Tween', () => {
  it('animates all its numbers to their exact ends and leaves no timer', () => {
    const steps: number[][] = [];
    const onEnd = vi.fn();
    const before = frames.size;
    Tween.to([0, 100], [10, 200], 0.1, { ease: 'linear', onStep: (...values) => steps.push(values), onEnd });
    for (let i = 0; i < 3; i++) frames.turn(50);
    // 0.1 s take two turns of 50 ms. The third turn must not add a step.
    expect(steps).toEqual([
      [5, 150],
      [10, 200],
    ]);
    expect(onEnd).toHaveBeenCalledOnce();
    expect(frames.size).toBe(before);
  });

  it('stops by target, or when its target is destroyed', () => {
    const killed = {};
    const dying = { destroyed: false };
    const onStep = vi.fn();
    Tween.to(0, 1, 1, { target: killed, onStep });
    Tween.to(0, 1, 1, { target: dying, onStep });
    Tween.kill(killed);
    // Nothing is called here to stop the tween. It notices the flag on the next turn, before its
    // first step.
    dying.destroyed = true;
    frames.turn(16);
    expect(onStep).not.toHaveBeenCalled();
    expect(Tween.isRunning(dying)).toBe(false);
  });

  it('goes back and forth', () => {
    const values: number[] = [];
    Tween.to(0, 1, 0.1, { ease: 'linear', repeat: 1, yoyo: true, onStep: value => values.push(value) });
    for (let i = 0; i < 4; i++) frames.turn(50);
    // One repeat makes two runs of two turns each; the second runs backwards from 1 to 0.
    expect(values).toEqual([0.5, 1, 0.5, 0]);
  });

  it('has easings that start at 0 and end at 1', () => {
    for (const curve of ['quad', 'sine', 'expo', 'circ', 'back', 'elastic', 'bounce']) {
      for (const side of ['In', 'Out', 'InOut']) {
        const ease = easing(`${curve}${side}` as EaseName);
        // Two digits of precision tolerate curves that miss their ends by less than 0.005.
        expect(ease(0), curve + side).toBeCloseTo(0, 2);
        expect(ease(1), curve + side).toBeCloseTo(1, 2);
      }
    }
  });
});
