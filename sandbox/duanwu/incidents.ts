/** Something that may happen to a boat on its way. */
export interface Incident {
  refId: number;
  /** With a place for the boat's name. */
  desc: string;
  /** How long it lasts. */
  seconds: number;
  /** What the boat's speed is multiplied by. */
  speedFactor?: number;
  /** How far the water carries it in that time, onward or back. */
  drift?: number;
}

export const incidents: readonly Incident[] = [
  { refId: 1, desc: '{0}齐声击鼓，船速大增', seconds: 14, speedFactor: 1.6 },
  { refId: 2, desc: '{0}顺风扬帆，破浪而行', seconds: 18, speedFactor: 1.35 },
  { refId: 3, desc: '{0}被水草缠住了船桨', seconds: 12, speedFactor: 0.45 },
  { refId: 4, desc: '{0}的舵手走了神，船身打横', seconds: 10, speedFactor: 0.3 },
  { refId: 5, desc: '{0}遭遇神秘旋涡', seconds: 6, drift: 30 },
  { refId: 6, desc: '{0}的桨手吃了粽子，力气倍增', seconds: 12, speedFactor: 1.5 },
];
