import { column, component, icon, picture, text } from '#design';

/** A gate with a bonus. */
export default component({ width: 260, height: 188 }, [
  picture('field-map/lane-gate-good', { left: 0, top: 0, width: 260, height: 188 }),
  column({ left: 45, top: 66, width: 170, height: 88, main: 'centre', cross: 'centre', gap: 0 }, [
    icon('icon', '攻击', { size: 44 }),
    text.name('title', '攻击+50%', { size: 28 }),
  ]),
]);
