/*
 * Runs the light to every field of boards with 8 and 12 fields, and checks when it stops, what
 * stays lit, and that `onEnd` follows `onRest`.
 */
import { expect, it } from 'vitest';
import { ToolSet } from '#framework/tool-set';
import type { Component } from '#platform/ui/component';
import { clock } from '#test/headless/clock';
import { RunningLight } from './running-light';

/** Milliseconds until the light stops: by number of fields, then by field. */
const boards = {
  8: [1850, 2000, 2200, 2400, 2600, 2800, 1400, 1600],
  12: [1850, 2000, 2200, 2400, 2600, 2800, 900, 950, 1000, 1200, 1400, 1600],
};

/**
 * With 8 fields the light may stop after 22 steps: 20 within 1000 ms, then one per 200 ms. Field 6
 * is thus first, at 1400 ms. Field 0 takes 1850 ms, not 1800, because the position wraps round one
 * tick later.
 */
const cases = Object.values(boards).flatMap(times =>
  times.map((time, at) => [times.length, at, time] as const),
);

it.each(cases)(
  'of %i fields it reaches field %i after %i ms, and rests there',
  async (count, field, time) => {
    const pages = Array<unknown>(count).fill(undefined);
    const fields = pages.map((_page, at) => ({
      setSelectedPage: (_name: string, isLit: boolean) => void (pages[at] = isLit),
    }));
    const toolSet = new ToolSet();
    const events: string[] = [];
    // The cast is enough because the light calls nothing but `setSelectedPage` on a field.
    const light = new RunningLight({ toolSet }, fields as unknown as Component[]);
    light.runTo(field, { onRest: () => events.push('rests'), onEnd: () => events.push('ends') });
    // Stopping 10 ms short shows that the light doesn't rest too early.
    await clock.pass(time - 10, 10);
    expect(events).toEqual([]);
    await clock.pass(10, 10);
    expect(events).toEqual(['rests']);
    expect(pages.indexOf(true)).toBe(field);
    expect(pages.filter(Boolean)).toHaveLength(1);
    await clock.pass(1000, 10);
    expect(events).toEqual(['rests', 'ends']);
    toolSet.removeAll();
  },
);
