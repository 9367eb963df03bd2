import { at, disc, each, edge, faceOf, faint, line, materials, rect } from '../../../../art/drawing/screens.mjs';

const { gold, green, wood } = materials;

// The day's list, with two goals ticked off: 92 by 132.
export const clipboard =
    at(4, 6, rect(-46, -56, 92, 116, 9, '#3a1c10', faint(0.3))) + rect(-46, -56, 92, 116, 9, faceOf(wood), edge(wood.outline, 3)) +
    rect(-37, -44, 74, 96, 3, '#fffdf2', edge('#a88a54', 1.6)) +
    each([-28, -4, 20], (y, index) => rect(-30, y, 15, 15, 4, '#fff', edge(green.outline, 2.2)) + line(`M-8 ${y + 8}H${26 - index * 6}`, '#c8b48c', 5) + (index < 2 ? line(`M-27 ${y + 7}l5 6 10-14`, green.base, 5.5) : '')) +
    rect(-20, -66, 40, 18, 6, faceOf(gold), edge(gold.outline, 2.4)) + disc(0, -66, 7, faceOf(gold), edge(gold.outline, 2.4));
