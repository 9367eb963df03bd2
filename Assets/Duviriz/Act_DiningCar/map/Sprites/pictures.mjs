// What the dining car's scene places on the map: its ground is made in ../ground.mjs.
import { at, ballOf, disc, down, edge, gleam, materials, picture, radial, times } from '../../../../../art/drawing/screens.mjs';
import { box, openBox } from '../../drawings/box.mjs';

const { gold, steel } = materials;

// A brass plate with rivets.
const plate = (face, metal) =>
    disc(0, 5, 49, metal.outline) + disc(0, 0, 48, radial(`${metal.light}, ${metal.base} .7, ${metal.dark}`, 0.4, 0.3, 0.75), edge(metal.outline, 3)) +
    times(8, index => at(0, 0, disc(0, -40.5, 3, ballOf(metal), edge(metal.outline, 1.2)), 1, index * 45 + 22.5)) +
    disc(0, 0, 33, down(face), edge(metal.outline, 3)) + gleam('M-23-12q7-12 20-14', 4.5, 0.7);
const level = (face, metal) => picture(112, 112, at(56, 54, plate(face, metal)), { density: 1.5 });

export default {
    level_green: level('#b4f26a, #3fa52a', gold),
    level_yellow: level('#ffe27a, #f08c1c', gold),
    level_gray: level('#b8bccb, #7c8296', steel),
    gift: box,
    gift_open: openBox,
};
