import './big-num';

/** Entry point of the `libutil` bundle. */
console.log('module finish libutil');
console.log('module end libutil');
