import { pointer } from '../../../../../art/drawing/chef.mjs';
import { shield } from '../../../../../art/drawing/emblems.mjs';
import {
    at, ballOf, clip, disc, down, dropShadow, edge, faceOf, faint, gleam, glow, group, lettering, line, materials, mirrored, path, picture, polar, rect, rimmed,
    rod, solid, sparkle, times,
} from '../../../../../art/drawing/screens.mjs';
import { moon } from '../../../../../art/drawing/tokens.mjs';
import { goldStar, heart } from '../../../../../art/drawing/treasure.mjs';
import { flame } from '../../../../../art/drawing/wares.mjs';

const { blue, gold, pine, red, wood, yellow } = materials;

const crystal = times(6, index => `M0 0L${polar(27, index * 60).join(' ')}` +
    [-24, 24].map(turn => `M${polar(15, index * 60).join(' ')}L${polar(25, index * 60 + turn).join(' ')}`).join(''));
const snowflake = line(crystal, blue.outline, 8) + line(crystal, '#7fdcff', 4.6) + line(crystal, '#ffffff', 1.6);

const delighted =
    disc(0, 0, 30, ballOf(yellow), edge(yellow.outline, 2.6)) + mirrored(at(13, -7, heart, 0.44, 6)) +
    path('M-17 8q17 6 34 0C17 28-17 28-17 8z', '#7a1c34', edge('#5a0f22', 2)) + path('M-14 9.500q14 4.500 28 0l-2 5q-12 4-24 0z', '#fff') + gleam('M-21-15q4-8 11-10', 3.4, 0.8);

const question = rod('M-11-14C-11-30 14-30 13-13 12-2 0-3 0 9', red.base, red.outline, 9) + disc(0, 24, 6.4, red.base, edge(red.outline, 2)) + gleam('M-10-17q3-6 8-7', 2.4, 0.8);

// The sign that comes down when no more guests will come. Its words are a text, on the cream board; it hangs from the screen's upper edge.
const scallop = index => path(`M${index * 44 - 242} 44h44v20a22 15 0 0 1-44 0z`, index % 2 ? '#fff8ea' : red.base);
const awning = group(times(11, scallop) + rect(-242, 44, 484, 12, 0, '#5b1a1a', faint(0.18)), dropShadow('#5b3216', 4, 3, 0.4)) +
    line(`M-242 64${'a22 15 0 0 0 44 0'.repeat(11)}`, red.outline, 3) + rect(-248, 32, 496, 17, 8, faceOf(gold), edge(gold.outline, 3));
const bulbs = times(17, index => glow(index * 27.5 - 220, 185, 10, 10, '#ffe27a') + disc(index * 27.5 - 220, 185, 4.6, '#fffbe0', edge(gold.dark, 1.5)));
const night = 'M-64 60V36A64 54 0 0 1 64 36V60z';
const medallion =
    solid('M-74 66V36A74 64 0 0 1 74 36V66z', gold, 3.4) + path(night, down('#2c2a7a, #6a4ab8'), edge(gold.outline, 2.6)) +
    group(at(0, 30, moon, 0.62, -12) + at(-38, 22, sparkle(0, 0, 0.7)) + at(36, 12, sparkle(0, 0, 0.9)) + at(40, 40, sparkle(0, 0, 0.45)) + at(-22, 2, sparkle(0, 0, 0.4)), clip(path(night, '#000')));
const closing =
    mirrored(rod('M190-60V40', pine.base, wood.outline, 7) + line('M190-56v92', wood.dark, 2, 'stroke-dasharray="4 6"')) +
    group(rect(-258, 40, 516, 164, 30, wood.outline), dropShadow('#3a1a0a', 6, 5, 0.45)) +
    rect(-255, 40, 510, 156, 28, down(`${wood.light}, ${wood.base} .4, ${wood.dark}`), edge(wood.outline, 3.4)) + line('M-232 170H-120M60 174H226M-236 100h14M222 120h14', wood.outline, 2.4, faint(0.35)) +
    rect(-230, 60, 460, 112, 18, wood.outline) + rect(-228, 64, 456, 106, 16, down('#fff4d8, #fffdf4 .5, #ffeec8')) + bulbs + awning +
    at(0, -14, medallion, 0.92) + mirrored(at(222, 42, goldStar, 0.8, 8));

// A combo burns the higher, the longer it is.
const flames = { 3: [[0, -6, 1.5]], 4: [[-34, -4, 1.3], [34, -4, 1.3]], 5: [[-52, 0, 1.2], [52, 0, 1.2], [0, -12, 1.7]] };
const rims = { 3: '#c4500c', 4: '#c22a1c', 5: '#8a1a5c' };
const combo = count => picture(220, 130, at(110, 70,
    flames[count].map(([x, y, scale]) => at(x, y, flame, scale)).join('') + lettering(`x${count}`, 84, '#fff', edge(rims[count], 15)) +
    lettering(`x${count}`, 84, down('#ffffff, #fff3b0 .5, #ffcf3a'))));

export default {
    combo_3: combo(3),
    combo_4: combo(4),
    combo_5: combo(5),
    close_sign: picture(560, 260, at(280, 46, closing), { density: 1.5 }),
    snowflake: picture(64, 64, at(32, 32, snowflake), { density: 2 }),
    shield: picture(64, 64, at(32, 32, shield, 0.6), { density: 2 }),
    delighted_face: picture(72, 72, at(36, 36, delighted, 1.1), { density: 2 }),
    question_mark: picture(64, 64, at(32, 32, question, 0.88), { density: 2 }),
    fire: picture(64, 64, at(32, 32, flame)),
    pointing_hand: picture(96, 96, at(37, 7, rimmed(pointer, '#fff', 3), 0.74, 20)),
};
