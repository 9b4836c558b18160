/*
 * Holds the expedition maps as text and finds cells in them by their mark. cellsOf cuts a map into
 * rows and cells, placeOf searches these for a mark, and exitOf looks around that place for a free
 * cell. The text is parsed again on each call and nothing is kept between calls. Both searches
 * throw when they find nothing, so a mistake in a map or a mark shows up as soon as a caller asks
 * for it. The default export passes the maps on as unparsed text.
 */
import type { Tables } from '#app/ref/ref-rows';
import { type Cell, neighbours } from '#features/expedition/land/neighbours';

/**
 * Maps of the expedition, in the format of `land/tile-map.ts` in the feature. A third letter marks an event of
 * `shared/expedition-journeys.ts`.
 */
const lands = {
  taoyuan: `
kR  k.  k.  k.  k.  k.  k.
  kp  k.  kR  k.  k.  k.  k.
kR  k.  k.  r.  k.g kx  kr
  k.  k.f k.  r.  k.  k.  kR
k.  k.  k.  r.E k.  k.  kR
  kp  k.  k.  r.  k.  k.  g.
k.  k.  k.U k.  r.  k.  g.
  k.  k.  k.  k.  r.  gt  g.e
k.  kr  k.  k.  kR  r.  g.
  kW  kW  kV  kW  gW  r.G gV
kp  k.  kR  k.  g.  r.  g.
  kr  k.  kr  g.  g.  r.  g.
kR  kp  k.  gt  gt  r.D g.
  kp  kr  gf  g.  r.  g.  g.H
kp  kp  g.  gb  r.  g.  g.
  k.  g.T g.  r.  g.  g.  g.
k.  g.  g.  r.  g.  g.d gt
  gt  g.  r.  gr  g.  g.  gt
g.Y g.  r.  gb  g.  g.  gb
  g.  r.  g.  gb  gb  gh  gt
gb  r.C g.  gt  g.  gb  gt
  gb  r.  g.  g.  g.W g.  w.
gb  r.  gf  g.  g.  gb  w.
  gt  r.  g.  g.c g.  w.  gt
gb  r.  gb  g.  g.  w.  gb
  g.S r.  gb  gf  w.  gb  gh
g.  r.  gt  gf  w.  g.  gb
  g.  r.  gf  w.  g.b gb  gh
gb  g.  r.  w.  g.  g.  gb
  gh  g.  wB  gb  g.  g.  gt
gr  gb  w.  r.B g.  gh  gb
  gb  w.  g.a r.  g.  gh  gb
gb  w.  g.  r.  g.  gb  gh
  w.  gb  g.  r.  gb  g.  gb
w.  gt  gb  g.  r.  g.A gb
  gb  gh  gb  r.  g.  g.  gf
gb  gb  g.  r.  g.  gb  gb
  gt  gb  gb  r.@ g.  gb  gt
gb  gh  gt  g.  g.  gb  gh
  gb  gt  gt  gb  gb  gb  gt
`,

  lushui: `
g.  gb  gb  g.  gb  gt  g.  gf  gt
  g.  g.  gp  g.  gp  gb  g.  g.  kC
gp  g.  g.  g.l r.  g.  g.  g.  kC
  g.  gp  g.  r.  g.  g.k g.  kR  k.
g.  g.  gb  g.  r.  g.  g.  k.  k.
  g.  g.  g.  r.I g.  g.  k.  kr  k.
gf  g.  gb  g.  r.  g.  k.  k.  k.
  gp  g.  g.j g.  r.  kC  k.  k.  w.
gb  g.  g.  g.  gb  r.  k.  k.X w.
  g.  g.  g.  gt  k.  r.F k.  w.  k.
g.  g.  gt  g.  kp  k.  r.  w.  k.i
  gb  gf  g.  k.  k.  k.  wB  k.  k.
g.  gf  gb  k.  k.  k.Q w.  r.  k.
  g.  gb  k.  kC  k.  w.  r.  k.  kC
g.  g.  k.  k.  k.  w.  r.  k.Z kr
  gb  k.  k.f kR  w.  r.  k.  k.  kp
gb  k.  k.  k.  w.  k.  r.  k.  kR
  k.  kR  k.  w.  kp  r.  k.  k.  g.
k.  k.  k.  w.  kR  r.E kr  kr  g.
  k.  k.  w.  kr  r.  k.  k.W g.  gr
kp  k.  w.  kx  r.  k.  k.  g.  gb
  kR  w.  k.P r.  kp  k.  g.  g.  gr
kp  w.  k.  r.  k.  k.  gb  gr  g.
  w.  k.  r.  k.  k.e g.  gC  g.  gb
w.  k.  r.D kR  k.  g.  g.  g.  gb
  k.  r.  k.  k.  g.  g.  g.  g.  g.
k.  kR  r.  k.  g.  gr  g.  gr  g.
  kW  kW  r.G gW  gW  gW  gV  gW  gW
kC  k.  k.  r.  g.  g.  g.  g.  gb
  k.  kr  g.  r.  g.  g.  g.  g.  w.
k.  k.d g.  g.  r.  g.  g.  gr  w.
  k.  g.  g.  g.  r.  g.  g.H w.  gt
kp  g.  g.  g.Y gC  r.  g.  w.  gt
  gb  g.  g.  g.  g.  r.  w.  g.  g.
gb  g.  gb  g.  g.  g.  wB  g.  g.c
  g.  g.  g.  gb  gt  w.  r.  g.  g.
gb  gr  g.  gb  gt  w.  g.  r.C g.
  gb  gb  g.  gr  w.  gb  g.  r.  gb
gb  g.  g.  g.  w.  g.  g.  r.  g.S
  g.  g.  g.  w.  g.  g.  r.  g.  g.
gb  g.  g.  w.  g.b gC  r.  gt  g.
  g.  g.  w.  g.  g.  r.  g.  g.  gt
g.  gC  w.  g.  g.  r.  gr  g.  g.
  g.  w.  gb  g.  r.B g.  g.  gb  g.
g.  w.  gb  gb  r.  g.  g.a g.  gt
  w.  g.  gt  gt  r.  g.  g.  gt  gb
w.  g.  g.  gt  g.A r.  g.  g.  g.
  g.  gt  g.  g.  r.  gt  g.  g.  gt
g.  gb  g.  g.  g.  r.  g.  gr  g.
  g.  gt  g.  g.  g.  r.@ g.  gb  gr
g.  gb  g.  g.  gr  g.  g.  gr  gb
  g.  g.  gb  gt  g.  g.  g.  gb  gt
`,

  saiwai: `
nP  n.  nR  nR  n.  nP  nP  n.  n.  n.  n.
  nN  n.  nN  nP  n.  n.  n.  n.  n.  n.  n.
n.  n.  n.  n.  n.p r.  nP  nP  nP  n.  nP
  n.  nP  n.  n.  n.  r.  n.  n.  n.o n.  nP
nP  n.  n.  n.  n.  r.  n.  n.  n.  n.  nR
  nP  nP  n.  nP  r.N n.  n.  n.  n.  n.  kR
nP  nN  nP  n.  r.  n.  n.  n.  n.  n.  k.
  n.n n.  n.  r.  n.  nN  n.  n.  n.  kR  k.
n.  n.  n.  n.  r.  n.  n.  n.  nN  k.  k.
  n.  n.  nP  n.  r.  n.  n.  n.m k.  k.  k.
nP  n.  n.  n.X n.  r.  n.  n.  k.  k.  k.
  n.  n.  n.  n.  nR  r.L nP  k.  k.  k.  k.
n.  nR  n.  n.Q n.  n.  r.  k.  k.  k.  k.
  n.  nP  n.  n.  n.  n.  r.  k.  k.  k.  k.
nW  nW  nV  nW  nW  nW  kV  r.M kW  kW  kV
  n.  n.  n.  n.  n.  kR  k.  r.  k.  k.  kR
n.  n.  nP  n.  n.  kR  kR  k.  r.  kx  k.l
  n.  n.  n.  n.  k.  k.  k.  kR  r.K k.  k.
n.  nP  n.  n.  k.  k.  k.k k.  k.  r.  k.
  nR  n.  n.  k.  k.  k.  k.  kx  r.  k.  k.
nP  n.  n.  k.  k.  k.  k.  k.  r.  k.  k.J
  nN  n.  kp  kR  k.  k.  k.  r.  kp  k.  k.
nN  n.  kR  k.  k.W k.  k.  r.  kr  kR  k.
  n.  k.  kr  k.  k.  k.  r.I kR  k.  k.  kr
n.  k.  k.  k.  k.  kR  k.  r.  k.  kR  kR
  k.  k.  kR  kr  kr  k.  r.  k.  kR  k.j k.
k.  kr  kR  kR  k.  k.  r.  k.  kR  k.  k.
  kR  k.  k.  k.Z kp  r.  kR  k.  k.  k.  kR
k.  k.  k.  k.  k.  r.F k.  k.  k.  kR  k.
  k.  k.  k.  k.  r.  k.  kr  k.  k.  k.  sS
kR  k.  k.  k.  r.  k.  kp  k.i kR  kr  s.
  k.  k.  k.  r.  k.  k.  k.  k.  k.  sr  s.
k.f k.  k.  r.  kp  k.  k.  k.  k.  s.  sr
  k.  kp  r.  k.  kr  k.P k.  kp  sr  s.  sr
k.  kp  k.  r.  k.  k.  k.  k.  s.  s.  s.
  k.  k.  k.  r.E kR  k.  kr  s.  s.  s.  sp
kR  k.  k.  k.  r.  k.  k.  sp  sp  s.  sp
  k.  k.  kr  k.  r.  kR  s.  s.e sp  sr  sS
k.  kR  k.  k.H k.  r.  s.  s.  s.  s.  s.
  k.  k.  k.  k.  k.  r.  sS  s.  s.  s.  w.
kW  kW  kV  kW  kW  sW  r.G sW  sW  sW  sV
  kR  k.  k.  k.  s.  s.  r.  sS  sr  w.  s.
k.  k.  k.  k.  sr  s.  s.  r.  s.  w.  s.d
  k.  kp  k.  s.  s.  s.  s.  r.D w.  s.  s.
kR  k.  k.  s.  s.  s.  s.Y s.  wB  s.  s.
  k.  k.  s.  sS  s.  s.  s.  w.  r.  s.  sS
k.  kR  sp  sr  s.  s.  s.  w.  r.  s.  s.c
  kr  s.  sp  s.  s.  s.  w.  sS  r.  s.  s.
k.  sp  s.  sp  s.  s.  w.  sp  r.C s.  s.
  s.  sp  s.  s.  s.  w.  s.  r.  s.  s.  s.
s.  s.  s.  s.  s.  w.  s.  r.  s.  s.S s.
  s.  s.  sr  s.  w.  s.  r.  s.  s.  s.  sr
sr  sS  s.  s.b w.  s.  r.  s.  s.  s.  sS
  s.  sS  s.  w.  sr  r.  s.  s.  s.  s.  gb
sr  s.  s.  w.  s.  r.  s.  s.  sr  s.  g.
  s.  s.  w.  s.  s.  r.B s.  s.  s.  g.  g.
s.  s.  w.  sp  s.  s.  r.  s.  s.  g.  gp
  s.  w.  s.  s.  s.  r.  sp  sS  g.a g.  gp
s.  w.  s.  s.  s.A r.  s.  s.  g.  g.  gb
  w.  s.  sp  s.  s.  r.  s.  g.  g.  g.  g.
w.  s.  sp  s.  s.  s.  r.  g.  g.  g.  g.
  s.  s.  sS  s.  s.  s.  r.@ gb  g.  gr  g.
s.  s.  sS  sS  sr  sr  g.  g.  gt  g.  gf
  s.  sx  sS  sS  sr  gp  g.  g.  g.  g.  g.
`,
};

/**
 * Follows the keys of lands, so a new map extends the type by itself. The same key is the mapId of
 * the exported row.
 */
export type Land = keyof typeof lands;

/**
 * The outer trim removes the line breaks around the template text; otherwise an empty first row
 * would move all y values by one. The inner trim removes the indentation of alternate rows, which
 * would otherwise become an empty first cell and move x by one. Cells are two or three characters
 * wide, so the split accepts runs of spaces of different length.
 */
const cellsOf = (land: Land): string[][] =>
  lands[land]
    .trim()
    .split('\n')
    .map(row => row.trim().split(/\s+/));

/** Position of a marked cell. */
export function placeOf(land: Land, mark: string): Cell {
  // Rows count from 0 at the top and cells from 0 at the left. In taoyuan, the mark g is in the
  // third row and fifth cell, which gives x 4 and y 2.
  const rows = cellsOf(land);
  // The third character is the mark. Cells of two characters have none, and their undefined equals
  // no mark. Capitals and small letters are different marks. The topmost match wins, so a mark
  // should occur once in a map.
  const y = rows.findIndex(row => row.some(cell => cell[2] === mark));
  // Without this check, y would be -1 and the next line would fail on a missing row, without
  // telling which mark and map are at fault.
  if (y < 0) throw new Error(`Nothing is marked ${mark} in ${land}`);
  // The row is known to contain the mark, so this search can't return -1. The indentation of a row
  // has no part in x.
  return { x: rows[y].findIndex(cell => cell[2] === mark), y };
}

/** A free cell next to a mark, where players arrive who use a teleport. */
export function exitOf(land: Land, mark: string): Cell {
  // placeOf parses the map for itself; these rows serve to test the cells around the mark.
  const rows = cellsOf(land);
  // Free means exactly two characters, a dot in second place and no w in front. So k. and r. pass,
  // while w., kR, wB and the marked r.G fail. The end anchor is what rejects marked cells.
  // Neighbours beyond the edge have no row or no cell; they become an empty text, which doesn't
  // match either.
  const isEmpty = ({ x, y }: Cell) => /^[^w]\.$/.test(rows[y]?.[x] ?? '');
  // Takes the last free cell in the order that neighbours returns, so changing that order would
  // move the places where players arrive.
  const exit = neighbours(placeOf(land, mark)).findLast(isEmpty);
  // Happens when all cells around the mark are taken, marked, outside the map or start with w. A
  // map needs at least one free cell beside each mark that a teleport leads to.
  if (!exit) throw new Error(`Nobody comes out at ${mark} in ${land}`);
  return exit;
}

/**
 * The cells column keeps the text as written, with its line breaks and indentation, so whoever
 * reads the row has to parse it.
 */
export default {
  epicModelRef: Object.entries(lands).map(([mapId, cells]) => ({ mapId, cells })),
} satisfies Tables;
