/** An attribute that a piece of equipment gives. */
export class EquipProVO {
  constructor(
    readonly type: number,
    readonly value: number,
    readonly isPercent = false,
  ) {}
}
