/** The ways to please a beauty: a walk, gifts, favour and a lesson. */
export enum wifeTrainType {
  yh,
  sc,
  cx,
  jn,
}
