// What the yacht's scene places on the map: its ground is made in ../ground.mjs.
import { at, disc, down, edge, materials, path, picture, rimmed, star } from '../../../../../art/drawing/screens.mjs';
import { balloon } from '../../drawings/balloon.mjs';
import { boxes, openBoxes } from '../../drawings/boxes.mjs';
import { foam } from '../../drawings/sea.mjs';
import { coral, lifebuoy, marine, white, yacht } from '../../drawings/yacht.mjs';

const { gold } = materials;
const slate = { light: '#e6ecf6', base: '#b4c0d4', dark: '#8090ac', outline: '#5a6a88' };
const level = (face, ring) => picture(112, 112, at(56, 57, lifebuoy(down(face), ring)), { density: 1.5 });

export default {
    level_green: level('#b4f26a, #3fa52a', coral),
    level_yellow: level('#ffe27a, #ff9d1f', marine),
    level_gray: level('#d4dce8, #98a6bc', slate),
    level_flag: picture(62, 80, at(10, 75, path('M-3 0V-68h6V0z', '#fff', edge(white.outline, 2)) + path('M3-66Q16-73 26-66T44-66L36-52 44-38Q34-32 24-38T3-38z', down('#ff9d8a, #e8483e'), edge(coral.outline, 2.4)) + at(20, -52, path(star(5, 8, 4, 1), '#fff')) + disc(0, -70, 4, gold.base, edge(gold.outline, 1.5))), { density: 1.5 }),
    boat: picture(360, 244, at(190, 222, rimmed(yacht, '#ffffff', 2.4)), { density: 1.5 }),
    wake: picture(340, 60, at(170, 22, foam), { density: 1.5 }),
    ...boxes,
    ...openBoxes,
    balloon: picture(240, 332, at(120, 328, balloon), { density: 1.25 }),
};
