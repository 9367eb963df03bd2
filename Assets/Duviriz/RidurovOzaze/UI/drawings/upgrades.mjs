// The sign of kitchen upgrades, around its middle: on their buttons, and in daily tasks.
import { at, disc, edge, faceOf, materials, solid } from '../../../../../art/drawing/screens.mjs';
import { goldStar, pot } from '../../../../../art/drawing/treasure.mjs';

const { gold, steel, teal } = materials;
const lid = disc(0, -90, 9, faceOf(gold), edge(gold.outline, 3)) + solid('M-58-58C-50-94 50-94 58-58 30-42-30-42-58-58z', steel, 3);

export const upgradePot = at(-2, 30, pot(teal, '') + lid, 0.56) + at(30, -20, goldStar, 0.42, 14);
