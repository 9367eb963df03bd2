// The reward boxes of the four harbours. The level popups have copies of their own, so that they needn't load the map.
import { at, materials, picture, rimmed } from '../../../../art/drawing/screens.mjs';
import { gift, openGift } from '../../../../art/drawing/treasure.mjs';
import { coral, marine, white } from './yacht.mjs';

const { gold, yellow } = materials;
const colours = [[marine, white], [coral, white], [yellow, coral], [gold, marine]];
const box = ([paper, ribbon], index) => picture(120, 120, at(60, 116, rimmed(gift(paper, ribbon), '#fff', 2.4), 0.86 + 0.055 * index), { density: 1.5 });

export const boxes = Object.fromEntries(colours.map((pair, index) => [`gift${index + 1}`, box(pair, index)]));
export const openBoxes = Object.fromEntries(colours.map((pair, index) => [`gift${index + 1}_open`, openGift(...pair)]));
