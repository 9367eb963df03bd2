import { pointer } from '../../../../../art/drawing/chef.mjs';
import { shield } from '../../../../../art/drawing/emblems.mjs';
import {
    at, ballOf, clip, disc, down, dropShadow, edge, faceOf, faint, gleam, group, lettering, line, materials, mirrored, path, picture, polar, rect, rimmed,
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

// The sign that comes down when time is up or the last guest has come. Its words are a text, on the cream board; it hangs from the
// screen's upper edge, with the top bar before its ropes.
const scallop = index => path(`M${index * 33 - 99} 6h33v15a16.500 12 0 0 1-33 0z`, index % 2 ? '#fff8ea' : red.base);
const awning = group(times(6, scallop) + rect(-99, 6, 198, 9, 0, '#5b1a1a', faint(0.18)), dropShadow('#5b3216', 3, 2, 0.4)) +
    line(`M-99 21${'a16.500 12 0 0 0 33 0'.repeat(6)}`, red.outline, 2.6) + rect(-104, -4, 208, 14, 7, faceOf(gold), edge(gold.outline, 2.8));
const night = 'M-64 60V36A64 54 0 0 1 64 36V60z';
const medallion =
    solid('M-74 66V36A74 64 0 0 1 74 36V66z', gold, 3.4) + path(night, down('#2c2a7a, #6a4ab8'), edge(gold.outline, 2.6)) +
    group(at(0, 30, moon, 0.62, -12) + at(-38, 22, sparkle(0, 0, 0.7)) + at(36, 12, sparkle(0, 0, 0.9)) + at(40, 40, sparkle(0, 0, 0.45)) + at(-22, 2, sparkle(0, 0, 0.4)), clip(path(night, '#000')));
const closing =
    mirrored(rod('M84 0V-120', pine.base, wood.outline, 6.4) + line('M84-118V0', wood.dark, 2, 'stroke-dasharray="4 6"')) +
    group(rect(-116, 0, 232, 152, 24, wood.outline), dropShadow('#3a1a0a', 5, 4, 0.45)) +
    rect(-113, 0, 226, 146, 22, down(`${wood.light}, ${wood.base} .4, ${wood.dark}`), edge(wood.outline, 3)) +
    rect(-101, 12, 202, 122, 14, wood.outline) + rect(-99, 14, 198, 118, 13, down('#fff4d8, #fffdf4 .5, #ffeec8')) + awning +
    mirrored(at(100, 4, goldStar, 0.56, 8)) + at(0, 126, medallion, 0.52) + mirrored(at(52, 134, goldStar, 0.34, 10));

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
    close_sign: picture(264, 280, at(132, 116, closing), { density: 1.5 }),
    snowflake: picture(64, 64, at(32, 32, snowflake), { density: 2 }),
    shield: picture(64, 64, at(32, 32, shield, 0.6), { density: 2 }),
    delighted_face: picture(72, 72, at(36, 36, delighted, 1.1), { density: 2 }),
    question_mark: picture(64, 64, at(32, 32, question, 0.88), { density: 2 }),
    fire: picture(64, 64, at(32, 32, flame)),
    pointing_hand: picture(96, 96, at(37, 7, rimmed(pointer, '#fff', 3), 0.74, 20)),
};
