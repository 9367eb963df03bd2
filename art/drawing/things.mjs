// All small things by one list of names: what is drawn in the game's own hand, and for the rest the icon package.
import { belongings } from './belongings.mjs';
import { groceries } from './groceries.mjs';
import { meals } from './meals.mjs';
import { at, icon } from './pen.mjs';
import { playthings } from './playthings.mjs';
import { seafinds } from './seafinds.mjs';
import { alarmClock, chilli, padlock, trophy, tulip } from './tokens.mjs';

const things = { ...groceries, ...meals, ...seafinds, ...playthings, ...belongings, 'alarm-clock': alarmClock, 'hot-pepper': chilli, locked: padlock, trophy, tulip: tulip() };

// One of them by its middle. `finish` adapts only the icon package's.
export const ware = (name, x, y, size, turn = 0, finish = drawing => drawing) =>
    things[name] ? at(x, y, things[name], size / 106, turn) : finish(icon(name, x, y, size, turn));
