// All small things by their names, for whoever piles, strews or carries them.
import { belongings } from './belongings.mjs';
import { groceries } from './groceries.mjs';
import { meals } from './meals.mjs';
import { at } from './pen.mjs';
import { playthings } from './playthings.mjs';
import { seafinds } from './seafinds.mjs';
import { alarmClock, chilli, padlock, trophy, tulip } from './tokens.mjs';

const things = { ...groceries, ...meals, ...seafinds, ...playthings, ...belongings, 'alarm-clock': alarmClock, 'hot-pepper': chilli, locked: padlock, trophy, tulip: tulip() };

export function ware(name, x, y, size, turn = 0) {
    if (!things[name]) throw new Error(`there is no thing "${name}", only ${Object.keys(things).join(', ')}`);
    return at(x, y, things[name], size / 106, turn);
}
