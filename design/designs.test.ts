/*
 * Feeds `Designs` one design from memory, so that only the check for the used component's file
 * touches the disk and fails.
 */
import { expect, it } from 'vitest';
import { Designs } from './designs';
import { component, use } from './form';

it('reports which design uses a missing component', async () => {
  const design = component({ width: 400, height: 200 }, [use('com_get', 'ui://公用/没有')]);
  const designs = new Designs(async () => ({ default: design }));
  await expect(designs.compile('ui://测试/组件_信')).rejects.toThrow(
    'ui://测试/组件_信 uses ui://公用/没有, which no file defines',
  );
});
