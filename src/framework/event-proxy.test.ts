/*
 * Checks which listeners an `EventProxy` calls and in what order: after double adding, with
 * changes during a call, after an error and after removal. Listeners write to a shared list, so a
 * missing, extra or misplaced call shows in the comparison.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { EventProxy } from './event-proxy';
import { Log } from './log';

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

class Listener {
  constructor(
    readonly name: string,
    readonly calls: string[],
  ) {}

  /**
   * Reads `this`, so an entry such as 'a 3 gems' also proves that the function was called on its
   * own caller.
   */
  hear(...values: unknown[]): void {
    this.calls.push([this.name, ...values].join(' '));
  }
}

it('calls each pair of caller and function once, in the order added', () => {
  const error = vi.spyOn(Log.instance, 'error').mockImplementation(() => {});
  const events = new EventProxy();
  const calls: string[] = [];
  const [a, b] = [new Listener('a', calls), new Listener('b', calls)];
  events.addListener('sold', a, a.hear);
  events.addListener('sold', b, b.hear);
  // The same pair for the same event is refused with a logged error. Under the event 7 below it
  // counts as new and logs none.
  events.addListener('sold', a, a.hear);
  events.addListener(7, a, a.hear);
  events.execute('sold', 3, 'gems');
  events.execute('unheard');
  expect(calls).toEqual(['a 3 gems', 'b 3 gems']);
  expect(error.mock.calls).toEqual([['事件重复添加', 'sold']]);
});

it('listeners may change the list while it is being called', () => {
  const events = new EventProxy();
  const calls: string[] = [];
  const [late, removed] = [new Listener('late', calls), new Listener('removed', calls)];
  const first = {
    hear(): void {
      calls.push('first');
      events.removeListener('tick', first, first.hear);
      events.removeListener('tick', removed, removed.hear);
      events.addListener('tick', late, late.hear);
      events.execute('other');
    },
  };
  events.addListener('tick', first, first.hear);
  events.addListener('tick', removed, removed.hear);
  events.addListener('other', null, () => calls.push('inner'));
  events.addListener('tick', null, () => calls.push('last'));
  events.execute('tick');
  // A removal takes effect in the running round, so `removed` is not called, whereas `late` has to
  // wait for the next one. 'inner' comes from the event executed in between.
  expect(calls).toEqual(['first', 'inner', 'last']);
  events.execute('tick');
  expect(calls.slice(3)).toEqual(['last', 'late']);
});

it('reports a listener that throws and calls the others, now and the next time', () => {
  const report = vi.fn();
  vi.stubGlobal('reportError', report);
  const events = new EventProxy();
  const heard = vi.fn();
  events.addListener('tick', null, () => {
    throw new Error('broken');
  });
  events.addListener('tick', null, heard);
  events.execute('tick');
  // The second round shows that the failing listener stays registered: two rounds make two reports
  // and two calls of `heard`.
  events.execute('tick');
  expect(heard).toHaveBeenCalledTimes(2);
  expect(report).toHaveBeenCalledTimes(2);
});

it('removes all listeners of one caller, and all listeners', () => {
  const events = new EventProxy();
  const calls: string[] = [];
  const [a, b] = [new Listener('a', calls), new Listener('b', calls)];
  for (const name of ['one', 'two']) {
    events.addListener(name, a, a.hear);
    events.addListener(name, b, b.hear);
  }
  // Takes `a` off both events at once, so that each of them reaches `b` alone.
  events.removeCallerListener(a);
  events.execute('one');
  events.execute('two');
  expect(calls).toEqual(['b', 'b']);
  events.removeAll();
  events.execute('one');
  expect(calls).toHaveLength(2);
  expect(events.size).toBe(0);
});
