import { component, type Design, dropDown } from '#design';

/** A drop-down list. Code sets its items. */
export const pullDown = (width: number): Design =>
  component({ width, height: 50 }, [dropDown('list', ['请选择'], { left: 0, top: 0, width })]);
