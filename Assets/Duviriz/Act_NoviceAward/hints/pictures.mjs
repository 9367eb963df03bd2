// Behind the cookery school's rules.
import { mortarboard } from '../../../../art/drawing/outfits.mjs';
import { at, down, edge, faceOf, materials, oval, picture, rect, rimmed } from '../../../../art/drawing/screens.mjs';
import { classroom } from '../drawings/classroom.mjs';

const { pine, red } = materials;
const scroll = rect(-50, -14, 100, 28, 14, '#fff3d4', edge(pine.outline, 3.5)) + oval(43, 0, 7, 11, pine.light, edge(pine.outline, 3)) +
    rect(-11, -16, 22, 32, 4, faceOf(red), edge(red.outline, 3));
const room = rect(0, 0, 1600, 640, 0, down('#1b7f84, #5cc6b4')) + at(0, 374, classroom) + rect(0, 640, 1600, 440, 0, down('#b9793c, #6e3f1c'));

export default {
    emblem: picture(300, 330, rimmed(at(150, 214, scroll, 2.1, -6) + at(150, 256, mortarboard(), 1.6), '#fff', 4), { density: 1.5 }),
    backdrop_full: picture(1600, 1080, room, { density: 0.5 }),
};
