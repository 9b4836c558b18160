/*
 * Builds chains from a few rows and compares the way through them with pairs of stage id and next
 * id. The table of cases covers rows in any order, forks, loops and an empty table; a separate
 * test checks the message for an ignored row.
 */
import { expect, it, vi } from 'vitest';
import type { StageRow } from '#app/ref/rows/battle';
import { Log } from '#framework/log';
import { StageChain } from './stage-chain';

/** Creates stages from pairs of id and previous id, in any order. */
const chainOf = (...stages: readonly (readonly [stageRefId: number, preStage: number])[]) =>
  new StageChain(stages.map(([stageRefId, preStage]) => ({ stageRefId, preStage }) as StageRow));

const waysOf = ({ stages }: StageChain) => [...stages].map(([id, { nextStage }]) => [id, nextStage]);

it.each([
  [
    'follows the stages, not the rows',
    [
      [3, 2],
      [1, 0],
      [2, 1],
      [9, 8],
    ],
    [
      [1, 2],
      [2, 3],
      [3, -1],
    ],
  ],
  [
    'takes the first of two that follow the same stage',
    [
      [1, 0],
      [2, 1],
      [5, 0],
      [6, 1],
    ],
    [
      [1, 2],
      [2, -1],
    ],
  ],
  [
    'ends where the way leads back',
    [
      [1, 0],
      [2, 1],
      [1, 2],
    ],
    [
      [1, 2],
      [2, -1],
    ],
  ],
  ['has no stages without a first one', [], []],
] as const)('%s', (_what, rows, ways) => {
  // Rows that share a previous stage are logged as errors, which the case with a fork does on
  // purpose.
  vi.spyOn(Log.instance, 'error').mockImplementation(() => {});
  const chain = chainOf(...rows);
  expect(waysOf(chain)).toEqual(ways);
  // `ways.length` is one past the last stage, so no id may come back there. Without stages, both
  // values are `undefined`.
  expect([chain.idAt(0), chain.idAt(ways.length)]).toEqual([ways[0]?.[0], undefined]);
});

it('logs which row is ignored', () => {
  const error = vi.spyOn(Log.instance, 'error').mockImplementation(() => {});
  chainOf([1, 0], [5, 0]);
  expect(error).toHaveBeenCalledWith('stageRefId:5 preStage重复，请检测配置');
});
