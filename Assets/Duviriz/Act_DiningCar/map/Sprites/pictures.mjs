// What the dining car's scene places on the map: its ground is made in ../ground.mjs.
import { at, ballOf, disc, down, edge, gleam, materials, path, picture, radial, rimmed, star, times } from '../../../../../art/drawing/screens.mjs';
import { gift } from '../../../../../art/drawing/treasure.mjs';
import { livery } from '../../drawings/train.mjs';

const { gold, iron, red, steel } = materials;

// A brass plate with rivets.
const plate = (face, metal) =>
    disc(0, 5, 49, metal.outline) + disc(0, 0, 48, radial(`${metal.light}, ${metal.base} .7, ${metal.dark}`, 0.4, 0.3, 0.75), edge(metal.outline, 3)) +
    times(8, index => at(0, 0, disc(0, -40.500, 3, ballOf(metal), edge(metal.outline, 1.2)), 1, index * 45 + 22.500)) +
    disc(0, 0, 33, down(face), edge(metal.outline, 3)) + gleam('M-23-12q7-12 20-14', 4.500, 0.7);
const level = (face, metal) => picture(112, 112, at(56, 54, plate(face, metal)), { density: 1.5 });

export default {
    level_green: level('#b4f26a, #3fa52a', gold),
    level_yellow: level('#ffe27a, #f08c1c', gold),
    level_gray: level('#b8bccb, #7c8296', steel),
    gift: picture(150, 150, at(75, 146, rimmed(gift(red, gold) + at(0, -30, path(star(5, 15, 7.500, 2), '#fff6c0', edge(gold.outline, 2))), '#fff', 2.4), 1.28), { density: 1.5 }),
};
