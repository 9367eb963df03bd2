// What all seasons share: the signs and buttons of their maps, and what levels hand out for them.
import {
    at, ballOf, disc, down, each, edge, faceOf, faint, gleam, line, material, materials, mirrored, oval, path, picture, placed, polar,
    radial, rect, rimmed, rod, solid, sparkle, star, times,
} from '../../../../../art/drawing/screens.mjs';
import { apron, arm, cook, hands, jacket, left, moods, neckerchief } from '../../../../../art/drawing/cook.mjs';
import { foils, ticket } from '../../../../../art/drawing/festive.mjs';
import { seasonToken } from '../../../../../art/drawing/tokens.mjs';
import { goldStar } from '../../../../../art/drawing/treasure.mjs';
import { fortuneDisc, fortunePointer } from '../../drawings/farm.mjs';
import { flame } from '../../drawings/prizes.mjs';
import { cream, grape, lagoon, raspberry, sunny } from '../../drawings/tents.mjs';

const { brick, gold, green, pine, red, steel, wood } = { ...materials, brick: material('#d8b48c', '#a8835a', '#7c5a3a', '#4c3220') };

// ---- over a slot

const tag = face => {
    const outline = 'M-41-38h82a31 31 0 0 1 0 62H12L0 35-12 24h-29a31 31 0 0 1 0-62z';
    return picture(150, 84, at(75, 42, at(0, 3, path(outline, face.outline, edge(face.outline, 4))) + path(outline, down(`${face.light}, ${face.base} .5, ${face.dark}`), edge('#fff', 4)) +
        rect(-58, -32, 116, 20, 10, '#fff', faint(0.22)) + at(-36, -6, goldStar, 0.86)));
};

// ---- buttons

const button = (face, drawing) =>
    picture(96, 96, at(48, 48, disc(0, 3, 43, face.outline) + disc(0, 0, 43, down(`${face.light}, ${face.base} .5, ${face.dark}`), edge('#fff', 4)) + disc(0, 0, 36, 'none', edge('#ffffff50', 2)) + drawing));
const crown = path('M-24 10-30-16-13-4 0-22 13-4 30-16 24 10z', faceOf(gold), edge(gold.outline, 2.4)) + each([[-30, -17], [0, -23], [30, -17]], ([x, y]) => disc(x, y, 4.4, ballOf(red), edge(gold.outline, 1.6)));
const laurel = mirrored(times(6, index => at(...polar(33, 122 + index * -13 + 20).map(Math.round), oval(0, 0, 4.6, 9, faceOf(gold), edge(gold.outline, 1.5)), 1, 122 + index * -13 - 6)));

const token = at(63, 62, seasonToken);

// ---- coins of a season's levels

const token128 = (face, emblem) =>
    picture(128, 128, disc(66, 68, 56, face.outline) + disc(63, 62, 56, down(`${face.light}, ${face.base} .5, ${face.dark}`), edge(face.outline, 3)) + at(63, 62, times(16, index => disc(...polar(48, index * 22.5).map(Math.round), 3, face.light))) +
        disc(63, 62, 40, down(`${face.dark}, ${face.base}`), edge(face.outline, 2.4)) + at(63, 62, emblem) + gleam('M22 44q8-16 24-23', 5, 0.75));

const rosette = (() => {
    const ribbon = at(-14, 30, solid('M-12 0h24l4 44-16-10-16 10z', raspberry, 2.6), 1, 14) + at(14, 30, solid('M-12 0h24l4 44-16-10-16 10z', lagoon, 2.6), 1, -14);
    return ribbon + path(star(14, 48, 40, 4), faceOf(grape), edge(grape.outline, 3)) + disc(0, 0, 31, faceOf(gold), edge(gold.outline, 2.6)) + disc(0, 0, 23, cream.light, edge(gold.dark, 2)) + at(0, 0, crown, 0.56) + at(0, 12, line('M-10 0h20', gold.dark, 3));
})();

const brush = at(0, 0, rod('M0 62V4', raspberry.base, raspberry.outline, 10) + rect(-15, -16, 30, 22, 3, faceOf(steel), edge(steel.outline, 2.4)) + solid('M-15-16C-22-34-12-48 6-62 4-50 20-34 15-16z', lagoon, 2.4));
const hammer = rod('M0 62V-40', pine.base, wood.outline, 10) + solid('M-34-46h46q20 0 24 18-14-6-22-4h-48z', steel, 2.6);
// Who repairs what the player chooses.
const builder = cook({
    mood: moods.winking, lean: -3, clothes: jacket() + apron(lagoon) + neckerchief(sunny),
    behind: left(arm([84, 116], [104, 62], hands.fist, at(0, -14, brush, 0.96), undefined, sunny)) + arm([84, 116], [102, 60], hands.fist, at(0, -14, hammer, 0.96), undefined, sunny),
});

const puff = each([[0, 6, 40], [-28, 12, 26], [28, 12, 27], [-16, -16, 27], [17, -18, 25]], ([x, y, radius]) => disc(x, y, radius, radial('#fffaf0 .4, #f6e8d0f0 .7, #e8d4b400')));

export default {
    price_green: tag(green),
    price_brown: tag(brick),

    btn_wheel: button(grape, at(0, 2, fortuneDisc(), 0.35) + at(0, 53, fortunePointer, 0.35)),
    btn_placement: button(sunny, at(-30, -31, token, 0.48)),
    btn_ranking: button(lagoon, laurel + at(0, -26, crown, 0.62)),

    path_panel: picture(120, 96, rect(3, 6, 114, 88, 26, '#a85f27') + rect(3, 2, 114, 86, 26, down('#f0c078, #d9a45e'), edge('#a85f27', 2.5)) + rect(11, 10, 98, 70, 19, down('#fff6e4, #ffe8c4'), edge('#c48a48', 2)), { slice: '34,34,34,34' }),
    path_cursor: picture(76, 84, at(38, 38, path('M0 44-13 27A32 32 0 1 1 13 27z', raspberry.outline, edge(raspberry.outline, 3)) + path('M0 40-12 25A30 30 0 1 1 12 25z', down(`${raspberry.light}, ${raspberry.base} .5, ${raspberry.dark}`), edge('#fff', 3.5)) + gleam('M-19-12q4-9 12-12', 4, 0.7))),

    builder: picture(340, 440, at(164, 176, rimmed(builder, '#fff', 3), 1.14), { density: 1.25 }),
    need_stars: picture(300, 200, placed(goldStar, [[62, 92, 1.35, -16], [238, 76, 1.35, 16]]) + at(150, 86, goldStar, 2.7) + at(234, 154, rect(-56, -28, 112, 56, 28, '#5b3216', edge('#fff', 4)) + at(-58, 0, goldStar, 0.9)) +
        at(0, 0, sparkle(44, 34, 1) + sparkle(258, 26, 0.8))),
    clean_dust: picture(128, 128, at(64, 64, puff), { density: 1 }),

    // Behind a "x3", over what a win in a row brings.
    dialog_box_1: picture(96, 96, at(48, 48, path(star(12, 44, 36, 5), raspberry.outline, edge(raspberry.outline, 4)) + at(0, -2, path(star(12, 42, 34, 5), down(`${raspberry.light}, ${raspberry.base} .45, ${raspberry.dark}`), edge('#fff', 3))))),

    // The levels' coin: of a season with a win streak, and of any other.
    coin_icon: token128(gold, at(0, 0, flame, 0.88)),
    icon_activity: token128(raspberry, at(0, 1, ticket(foils.gold), 0.36, -14)),
    // Points for the ranking.
    shovel: picture(128, 128, at(64, 52, rosette, 0.93)),
};
