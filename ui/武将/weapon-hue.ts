/** Windows about divine weapons are as dark as bronze. */
export const weaponHue = 42;
