// The final reward's box. The level popups have a copy of their own, so that they needn't load the map.
import { at, edge, materials, path, picture, rimmed, star } from '../../../../art/drawing/screens.mjs';
import { gift } from '../../../../art/drawing/treasure.mjs';

const { gold, red } = materials;

export const box = picture(150, 150, at(75, 146, rimmed(gift(red, gold) + at(0, -30, path(star(5, 15, 7.5, 2), '#fff6c0', edge(gold.outline, 2))), '#fff', 2.4), 1.28), { density: 1.5 });
