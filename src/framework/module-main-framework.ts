import { setKnownDrawings } from '#platform/look/drawings/known-drawings';
import './net/http';
import './ui/ui-package-mgr';
import './update-beat';

/** Entry point of the `framework` bundle. */
setKnownDrawings();
console.log('module end framework');
