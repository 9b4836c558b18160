import './update-beat';

/** Where the `framework` bundle begins. */
console.log('module end framework');
