import type { Sound, Verse } from '#platform/host/audio/sound';

/** A flute calls from the tower, drums are far away. */
const call: Verse = {
  beats: 32,
  parts: [
    {
      instrument: 'flute',
      volume: 0.097,
      side: 0.2,
      notes: `
        B4:1.5 D5:.5 A5:2               F#5:1.5 E5:.5 B4:2
        D5:1 E5:.5 F#5:.5 E5:1 D5:1     B4:1 D5:.5 B4:.5 E5:2
        B4:1.5 D5:.5 A5:2               B5:1.5 A5:.5 F#5:2
        E5:1 F#5:.5 E5:.5 D5:1 A4:1     B4:3 -:1`,
    },
    {
      instrument: 'zither',
      volume: 0.19,
      side: -0.2,
      notes: `
        B2:1 F#3:1 B3|D4:1 F#3|-:1      D3:1 A3:1 D4|F#4:1 A3|-:1
        G2:1 D3:1 B3|D4:1 D3|-:1        E3:1 B3:1 E4:1 B3|-:1
        B2:1 F#3:1 B3|D4:1 F#3|-:1      G2:1 D3:1 B3:1 F#4|-:1
        A2:1 E3:1 A3:1 E4|-:1           B2:1 F#3:1 B3:2`,
    },
    { instrument: 'drum', volume: 0.18, notes: 'B1:1.5 B1:14.5 B1:1.5 B1:10.5 B1:2 F#2:2' },
    { instrument: 'gong', volume: 0.098, notes: 'E3:32' },
  ],
};

/** The gates open, and an army moves out. */
const gate: Verse = {
  beats: 32,
  parts: [
    {
      instrument: 'fiddle',
      volume: 0.097,
      side: 0.15,
      notes: `
        F#5:3 E5:1                      D5:1.5 E5:.5 B4:2
        E5:3 F#5:1                      A5:1 F#5:.5 E5:.5 F#5:2
        B4:1.5 D5:.5 A5:2               B5:3 A5:1
        F#5:1 A5:.5 F#5:.5 E5:1 D5:1    B4:3 -:1`,
    },
    {
      instrument: 'zither',
      volume: 0.18,
      side: -0.2,
      notes: `
        B2:.5 F#3:.5 B3:.5 D4:.5 F#4|B3:1 D4|-:1    G2:.5 D3:.5 G3:.5 B3:.5 D4|G3:1 B3|-:1
        A2:.5 E3:.5 A3:.5 B3:.5 E4|A3:1 B3|-:1      D3:.5 A3:.5 D4:.5 E4:.5 F#4|D4:1 A3|-:1
        B2:.5 F#3:.5 B3:.5 D4:.5 F#4|B3:1 D4|-:1    G2:.5 D3:.5 G3:.5 B3:.5 D4|G3:1 B3|-:1
        A2:.5 E3:.5 A3:.5 B3:.5 E4|A3:1 B3|-:1      B2:.5 F#3:.5 B3:3`,
    },
    { instrument: 'drum', volume: 0.2, notes: 'B1:1.5 B1:.5 F#2:1 B1|-:1 B1:3 F#2|-:1 '.repeat(4) },
  ],
};

/** Daybreak at the pass. */
export default { tempo: 60, reverb: 0.25, ...call, verses: [gate] } satisfies Sound;
