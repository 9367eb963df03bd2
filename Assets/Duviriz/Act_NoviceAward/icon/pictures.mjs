import { mortarboard } from '../../../../art/drawing/outfits.mjs';
import { at, edge, faceOf, materials, oval, picture, rect, rimmed } from '../../../../art/drawing/screens.mjs';

const { pine, red } = materials;
const scroll = rect(-50, -14, 100, 28, 14, '#fff3d4', edge(pine.outline, 3.5)) + oval(43, 0, 7, 11, pine.light, edge(pine.outline, 3)) +
    rect(-11, -16, 22, 32, 4, faceOf(red), edge(red.outline, 3));

export default { icon: picture(136, 136, at(68, 72, rimmed(at(0, 34, scroll, 0.9, -6) + at(0, 66, mortarboard(), 0.72), '#fff', 3)), { density: 1 }) };
