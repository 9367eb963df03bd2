// The fairground's ten places by name, each as `old`, `clean` and `new`, standing on 0,0. Some have `parts` that move.
import { booths } from './booths.mjs';
import { rides } from './rides.mjs';

export const slots = { ...booths, ...rides };
