import './big-num';

/** Where the `libutil` bundle begins. */
console.log('module finish libutil');
console.log('module end libutil');
