// An autumn evening, green and brass: Palette.dark="#173d38" .main="#2f8a6a" .light="#fff0cc" .accent="#f29a3c"
import { porthole } from '../../../../art/drawing/festive.mjs';
import { at, disc, down, edge, faceOf, materials, picture, rimmed, times, twinkles } from '../../../../art/drawing/screens.mjs';
import { conductor, waving } from '../drawings/conductor.mjs';
import { carriage, locomotive, track } from '../drawings/train.mjs';
import { valley } from '../drawings/valley.mjs';

const { gold } = materials;
const plaque = disc(170, 160, 138, faceOf(gold), edge(gold.outline, 4)) + disc(170, 160, 120, down('#ff9a8a, #ffd890'), edge(gold.outline, 3)) + times(24, index => at(170, 160, disc(0, -129, 4.5, '#fff6c0', edge(gold.dark, 1.4)), 1, index * 15));

export default {
    poster: picture(560, 520, porthole(at(-500, -360, valley, 0.9), '#f2b23c', '#173d38') + at(350, 196, rimmed(conductor, '#fff', 3), 1.1) + at(200, 486, rimmed(at(74, 0, track(420)) + at(190, 0, carriage(0)) + locomotive, '#fff', 3), 1.14) + twinkles([[96, 120, 1.3], [500, 130, 1.1], [60, 300, 0.9]]), { density: 1.25 }),
    emblem: picture(340, 332, rimmed(plaque, '#fff', 3) + at(174, 274, rimmed(at(0, 0, track(270)) + locomotive, '#fff', 3), 1.14), { density: 1.25 }),
    figure: picture(360, 400, at(180, 176, rimmed(waving, '#fff', 3), 0.98), { density: 1.25 }),
    backdrop: picture(1600, 1080, valley, { density: 0.5 }),
};
