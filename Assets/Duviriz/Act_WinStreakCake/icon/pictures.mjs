import { at, edge, materials, oval, path, picture, rimmed, solid, star } from '../../../../art/drawing/screens.mjs';
import { tiers } from '../drawings/cake.mjs';

const { china, gold } = materials;
const plate = oval(0, 4, 60, 11, china.dark, edge(china.outline, 3)) + oval(0, 0, 60, 11, china.light, edge(china.outline, 2.5));
const topper = solid(star(5, 20, 10, 3), gold, 3) + path(star(5, 11, 5.5, 2), '#fff6c0');

export default { icon: picture(136, 136, rimmed(at(68, 112, plate + at(0, 0, tiers[3].drawing, 0.47) + at(0, -33, tiers[4].drawing, 0.42) + at(0, -78, topper)), '#fff', 3), { density: 1 }) };
