import './net/http';
import './ui/ui-package-mgr';
import './update-beat';

/** Where the `framework` bundle begins. */
console.log('module end framework');
