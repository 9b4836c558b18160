/** Trainings of a beauty: walk, gifts, favour (stars), skill. */
export enum wifeTrainType {
  yh,
  sc,
  cx,
  jn,
}
