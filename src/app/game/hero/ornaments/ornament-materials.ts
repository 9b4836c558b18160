/*
 * Tells a material picker how to identify, name, refuse and sort ornaments: a worn piece is
 * refused with a reason, and star, then level, break ties in quality.
 */
import type { MaterialKind } from '#app/widgets/choices/material-picker';
import type { Decoration } from './decoration';

/** Ornaments used as material, lowest quality first. */
export const ornamentMaterials: MaterialKind<Decoration> = {
  idOf: ({ uniqueId }) => uniqueId,
  nameOf: ({ getName }) => getName,
  obstacle: ({ hadPutOn }) => (hadPutOn ? '该灵饰已被佩戴' : undefined),
  order: ({ decorationRef: left, data }, { decorationRef: right, data: other }) =>
    left.quality - right.quality || left.star - right.star || data.intensify - other.intensify,
};
