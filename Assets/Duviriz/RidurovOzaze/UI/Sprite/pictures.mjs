import { pointer } from '../../../../../art/drawing/chef.mjs';
import { shield } from '../../../../../art/drawing/emblems.mjs';
import {
    at, ballOf, disc, edge, gleam, line, materials, mirrored, path, picture, polar, rimmed, rod, times,
} from '../../../../../art/drawing/screens.mjs';
import { heart } from '../../../../../art/drawing/treasure.mjs';
import { flame } from '../../../../../art/drawing/wares.mjs';

const { blue, red, yellow } = materials;

const crystal = times(6, index => `M0 0L${polar(27, index * 60).join(' ')}` +
    [-24, 24].map(turn => `M${polar(15, index * 60).join(' ')}L${polar(25, index * 60 + turn).join(' ')}`).join(''));
const snowflake = line(crystal, blue.outline, 8) + line(crystal, '#7fdcff', 4.6) + line(crystal, '#ffffff', 1.6);

const delighted =
    disc(0, 0, 30, ballOf(yellow), edge(yellow.outline, 2.6)) + mirrored(at(13, -7, heart, 0.44, 6)) +
    path('M-17 8q17 6 34 0C17 28-17 28-17 8z', '#7a1c34', edge('#5a0f22', 2)) + path('M-14 9.500q14 4.500 28 0l-2 5q-12 4-24 0z', '#fff') + gleam('M-21-15q4-8 11-10', 3.4, 0.8);

const question = rod('M-11-14C-11-30 14-30 13-13 12-2 0-3 0 9', red.base, red.outline, 9) + disc(0, 24, 6.4, red.base, edge(red.outline, 2)) + gleam('M-10-17q3-6 8-7', 2.4, 0.8);

export default {
    snowflake: picture(64, 64, at(32, 32, snowflake), { density: 2 }),
    shield: picture(64, 64, at(32, 32, shield, 0.6), { density: 2 }),
    delighted_face: picture(72, 72, at(36, 36, delighted, 1.1), { density: 2 }),
    question_mark: picture(64, 64, at(32, 32, question, 0.88), { density: 2 }),
    fire: picture(64, 64, at(32, 32, flame)),
    pointing_hand: picture(96, 96, at(37, 7, rimmed(pointer, '#fff', 3), 0.74, 20)),
};
