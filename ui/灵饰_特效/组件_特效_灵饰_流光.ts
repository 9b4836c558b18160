import { component, shape } from '#design';

const side = 132;
const spark = 34;
const near = 4;
const far = side - spark - near;
const middle = (side - spark) / 2;

/** Corners of a spark's path around the edge: right, down, left, up. */
const corners = [
  { x: middle, y: near },
  { x: far, y: middle },
  { x: middle, y: far },
  { x: near, y: middle },
];
const step = 0.8;

const round = (child: string, start: number) =>
  corners.map((_corner, at) => ({
    child,
    at: at * step,
    duration: step,
    from: corners[(start + at) % corners.length],
    to: corners[(start + at + 1) % corners.length],
  }));

/** Sparks that run around the rarest ornaments while the transition `t0` runs. */
export default component(
  {
    width: side,
    height: side,
    transitions: { t0: { steps: [...round('spark1', 0), ...round('spark2', 2)] } },
  },
  ['spark1', 'spark2'].map(name =>
    shape('spark', { name, left: middle, top: near, width: spark, height: spark }),
  ),
);
