// The final reward's box. The level popups have a copy of their own, so that they needn't load the map.
import { at, edge, materials, path, picture, rimmed, star } from '../../../../art/drawing/screens.mjs';
import { gift, openGift } from '../../../../art/drawing/treasure.mjs';

const { gold, red } = materials;

const sign = path(star(5, 15, 7.5, 2), '#fff6c0', edge(gold.outline, 2));
export const box = picture(150, 150, at(75, 146, rimmed(gift(red, gold) + at(0, -30, sign), '#fff', 2.4), 1.28), { density: 1.5 });
export const openBox = openGift(red, gold, sign);
