/*
 * Checks the note parser on small texts, then runs it over the game's real scores, so that a
 * syntax error or an overlong part in one of them fails here.
 */
import { describe, expect, it, vi } from 'vitest';
import { readNotes, type Sound } from './sound';

describe('readNotes', () => {
  it('parses chords, rests and lengths', () => {
    // The rest yields no note but moves the start from 1.5 to 2.
    expect(readNotes('A4+A5:1.5 -:.5\n C4:1')).toEqual([
      { start: 0, beats: 1.5, frequency: 440 },
      { start: 0, beats: 1.5, frequency: 880 },
      { start: 2, beats: 1, frequency: expect.closeTo(261.63, 1) },
    ]);
  });

  it('chooses randomly between alternatives', () => {
    const chance = vi.spyOn(Math, 'random');
    const read = (value: number) => {
      chance.mockReturnValue(value);
      return readNotes('A4|A5|-:1 A3:1').map(({ frequency }) => frequency);
    };
    // With three alternatives, 0.5 gives index 1 and 0.99 gives index 2, the rest. A3 has no
    // alternative, so it sounds each time.
    expect([0, 0.5, 0.99].map(read)).toEqual([[440, 220], [880, 220], [220]]);
    chance.mockRestore();
  });

  // The last text fails whichever alternative is chosen, because all are parsed before the choice.
  it.each(['A4', 'H4:1', 'A4:0', 'A4:x', 'A4|H4:1'])('refuses %s', text => {
    expect(() => readNotes(text)).toThrow();
  });
});

const scores = import.meta.glob<Sound>('../../../../art/sound/*.ts', { import: 'default', eager: true });

it.each(Object.entries(scores))('%s can be played and ends in time', (_, sound) => {
  for (const { parts, beats } of [sound, ...(sound.verses ?? [])]) {
    for (const part of parts) {
      // A part with random notes may be silent.
      const ends = readNotes(part.notes).map(note => note.start + note.beats);
      // The margin absorbs rounding errors from adding up fractional beats.
      expect(Math.max(0, ...ends)).toBeLessThanOrEqual(beats + 1e-9);
    }
  }
});
