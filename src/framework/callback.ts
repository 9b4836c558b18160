/** A callback whose `this` is its caller, so that methods can be passed without `bind`. */
export type Callback<Caller, Arguments extends unknown[] = []> = (
  this: Caller,
  ...values: Arguments
) => unknown;
