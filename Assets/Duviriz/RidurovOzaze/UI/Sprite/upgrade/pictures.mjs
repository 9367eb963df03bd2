import { cheeseWheel, crock, pepperMill, recipeBook } from '../../../../../../art/drawing/kitchenware.mjs';
import {
    at, clip, down, edge, faint, group, line, materials, oval, path, picture, radial, rect, rimmed, solid, times, twinkles,
} from '../../../../../../art/drawing/screens.mjs';
import { upgradePot } from '../../drawings/upgrades.mjs';

const { china, gold, wood } = materials;

const window = rect(0, 0, 400, 230, 26, '#000');
const rays = times(12, index => at(200, 130, path('M0 0-34-260h68z', '#fff', faint(0.3)), 1, index * 30));
const showcase =
    rect(0, 0, 400, 230, 0, radial('#fffbe8, #ffe29a .6, #ffc765', 0.5, 0.5, 0.7)) + rays +
    rect(0, 168, 400, 62, 0, down('#e8a45a, #f6c888')) + rect(0, 166, 400, 4, 0, '#fff1d0') +
    oval(200, 202, 172, 26, '#8f4e1e', faint(0.25)) +
    oval(200, 194, 164, 27, china.dark) + oval(200, 188, 164, 27, '#fffdf8', edge(gold.base, 3));

// Jars with a lid, 70 wide and 92 high.
const jar = (filling, cloth) =>
    rect(-33, -74, 66, 74, 14, down(`${filling.light}, ${filling.base} .5, ${filling.dark}`), edge('#8aa6bc', 2.6)) + rect(-33, -74, 66, 20, 9, '#f4fbff', faint(0.8)) +
    line('M-24-50v36', '#fff', 6, faint(0.5)) + solid('M-38-74Q-34-92 0-92 34-92 38-74 30-66 20-72 10-64 0-71-10-64-20-72-30-66-38-74z', cloth, 2.2) + line('M-30-78q30-7 60 0', gold.base, 3);
const pantry =
    at(62, 128, cheeseWheel(), 0.84) + at(160, 128, jar(materials.red, materials.ivory), 0.92) + at(236, 128, jar(materials.green, materials.pink), 0.92) +
    at(330, 128, crock(), 0.7) + at(414, 128, jar(materials.yellow, materials.teal), 0.92) + at(486, 128, pepperMill(), 0.8) + at(556, 128, recipeBook(), 0.64);
const board = rect(0, 128, 620, 16, 5, down(`${wood.light}, ${wood.base}`), edge('#5f3214', 2)) + line('M8 132h604', '#ffd9a6', 2.5, faint(0.6)) + rect(0, 144, 620, 10, 0, '#3a1a08', faint(0.3));
export default {
    upgrade_pantry: picture(620, 156, pantry + board, { density: 1.25 }),
    upgrade_pot: picture(96, 76, rimmed(at(48, 38, upgradePot), '#fff', 2)),
    upgrade_stage: picture(
        400, 230,
        group(showcase, clip(window)) + rect(1.5, 1.5, 397, 227, 25, 'none', edge('#dba55c', 3)) + twinkles([[36, 40, 0.9], [366, 64, 0.7], [348, 28, 0.45]]),
        { density: 1.5 },
    ),
    // One repeat of the boards at the back of the shelf.
    upgrade_boards: picture(
        74, 140,
        line('M1 0v140', '#4a2410', 2.5, faint(0.55)) + line('M3.5 0v140', '#d8964e', 1.5, faint(0.35)) +
            line('M22 0q6 35 0 70t0 70M52 0q-5 35 0 70t0 70M38 30q3 20 0 44', '#4a2410', 1.2, faint(0.16)),
        { density: 1 },
    ),
};
