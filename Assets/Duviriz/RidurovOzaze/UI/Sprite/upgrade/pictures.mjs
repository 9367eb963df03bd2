import {
    at, clip, disc, down, edge, faceOf, faint, group, line, materials, oval, path, picture, radial, rect, rimmed, solid, times, twinkles,
} from '../../../../../../art/drawing/screens.mjs';
import { goldStar, pot } from '../../../../../../art/drawing/treasure.mjs';

const { china, gold, steel, teal } = materials;

const lid = disc(0, -90, 9, faceOf(gold), edge(gold.outline, 3)) + solid('M-58-58C-50-94 50-94 58-58 30-42-30-42-58-58z', steel, 3);

const window = rect(0, 0, 400, 230, 26, '#000');
const rays = times(12, index => at(200, 130, path('M0 0-34-260h68z', '#fff', faint(0.3)), 1, index * 30));
const showcase =
    rect(0, 0, 400, 230, 0, radial('#fffbe8, #ffe29a .6, #ffc765', 0.5, 0.5, 0.7)) + rays +
    rect(0, 168, 400, 62, 0, down('#e8a45a, #f6c888')) + rect(0, 166, 400, 4, 0, '#fff1d0') +
    oval(200, 202, 172, 26, '#8f4e1e', faint(0.25)) +
    oval(200, 194, 164, 27, china.dark) + oval(200, 188, 164, 27, '#fffdf8', edge(gold.base, 3));

export default {
    upgrade_pot: picture(96, 76, rimmed(at(46, 68, pot(teal, '') + lid, 0.56) + at(78, 18, goldStar, 0.42, 14), '#fff', 2)),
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
