import { component, type Design, dropDown } from '#design';

/** A key that unfolds the names which code gives it. */
export const pullDown = (width: number): Design =>
  component({ width, height: 50 }, [dropDown('list', ['请选择'], { left: 0, top: 0, width })]);
