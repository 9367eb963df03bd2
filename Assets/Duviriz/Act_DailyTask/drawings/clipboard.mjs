import {
    at, ballOf, disc, down, each, edge, faceOf, faint, line, materials, oval, rect,
} from '../../../../art/drawing/screens.mjs';

const { gold, green, pine, wood } = materials;

const pushPin = colour => oval(3, 6, 8, 4, '#5a321640') + disc(0, 0, 7.5, ballOf(colour), edge(colour.outline, 1.8));
const tickBox = (y, done) => rect(-26, y, 11, 11, 3, '#fff', edge(pine.outline, 1.8)) + line(`M-8 ${y + 6}H${22 - (y % 3) * 4}`, '#c8b48c', 4) +
    (done ? line(`M-24 ${y + 5}l4 5 8-11`, green.base, 4) : '');
// A list on a pin, 72 by 78, with `done` of its three lines ticked off.
export const note = (colour, pin, done = 2) =>
    at(3, 5, rect(-36, -6, 72, 78, 3, '#5a3216', faint(0.3))) + rect(-36, -6, 72, 78, 3, down(`${colour}, #fff`), edge('#b89a5c', 1.6)) +
    at(0, 0, tickBox(14, done > 0) + tickBox(32, done > 1) + tickBox(50, done > 2)) + at(0, 0, pushPin(pin));

// The day's list, with two goals ticked off: 92 by 132.
export const clipboard =
    at(4, 6, rect(-46, -56, 92, 116, 9, '#3a1c10', faint(0.3))) + rect(-46, -56, 92, 116, 9, faceOf(wood), edge(wood.outline, 3)) +
    rect(-37, -44, 74, 96, 3, '#fffdf2', edge('#a88a54', 1.6)) +
    each([-28, -4, 20], (y, index) => rect(-30, y, 15, 15, 4, '#fff', edge(green.outline, 2.2)) + line(`M-8 ${y + 8}H${26 - index * 6}`, '#c8b48c', 5) +
        (index < 2 ? line(`M-27 ${y + 7}l5 6 10-14`, green.base, 5.5) : '')) +
    rect(-20, -66, 40, 18, 6, faceOf(gold), edge(gold.outline, 2.4)) + disc(0, -66, 7, faceOf(gold), edge(gold.outline, 2.4));
