/** A function that is called on its caller, so that a method can be handed over as it is. */
export type Callback<Caller, Arguments extends unknown[] = []> = (
  this: Caller,
  ...values: Arguments
) => unknown;
