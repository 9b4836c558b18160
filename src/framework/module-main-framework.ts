import { knowDrawings } from '#platform/look/drawings/known-drawings';
import './net/http';
import './ui/ui-package-mgr';
import './update-beat';

/** Where the `framework` bundle begins. */
knowDrawings();
console.log('module end framework');
