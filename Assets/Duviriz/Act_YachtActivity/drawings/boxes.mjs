// The reward boxes of the four harbours. The level popups have copies of their own, so that they needn't load the map.
import { at, materials, picture, rimmed } from '../../../../art/drawing/screens.mjs';
import { gift } from '../../../../art/drawing/treasure.mjs';
import { coral, marine, white } from './yacht.mjs';

const { gold, yellow } = materials;
const box = (paper, ribbon, size) => picture(120, 120, at(60, 116, rimmed(gift(paper, ribbon), '#fff', 2.4), size), { density: 1.5 });

export const boxes = { gift1: box(marine, white, 0.86), gift2: box(coral, white, 0.92), gift3: box(yellow, coral, 0.97), gift4: box(gold, marine, 1.02) };
