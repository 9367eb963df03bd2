// Losing is no disaster: the cook brings cocoa, and the heart has a plaster.
import { arm, bothHands, cocoa, cook, left, moods } from '../../../../../art/drawing/cook.mjs';
import { bin } from '../../../../../art/drawing/emblems.mjs';
import {
    across, at, clip, disc, down, edge, faceOf, faint, group, lettering, line, materials, mirrored, oval, path, picture, placed, radial, rect, rimmed,
    rod, shade, solid, times, twinkles,
} from '../../../../../art/drawing/screens.mjs';
import { chest, gem, gemHeap, gift, heart, lifeRing, ruby, violet } from '../../../../../art/drawing/treasure.mjs';

const { gold, pine, red } = materials;

const steam = line('M-8 0c-10-12 8-16-2-30M10-4c-8-10 8-14 0-24', '#fff', 4, faint(0.7));
const comforting = cook({
    mood: moods.kind,
    lean: 7,
    behind: left(arm([80, 112], [44, 128])) + arm([66, 128], [92, 118]),
    before: at(112, 90, cocoa, 1.05),
});
// A break is for cocoa too.
const resting = cook({
    mood: { ...moods.kind, brow: moods.glad.brow, shut: [-1, 1] },
    lean: 5,
    behind: mirrored(arm([78, 112], [46, 128], '')),
    before: at(4, 112, cocoa, 1.25) + bothHands(52, 116),
});

const plaster =
    rect(-34, -11, 68, 22, 10, faceOf(pine), edge(pine.outline, 2)) +
    rect(-12, -11, 24, 22, 2, '#fff3dc', edge(pine.outline, 1.5)) +
    placed(disc(0, 0, 1.4, pine.dark), [[-25, -4], [-19, 4], [-25, 4], [-19, -4], [25, -4], [19, 4], [25, 4], [19, -4]]);

const pack = (inside, beside = '') =>
    picture(210, 160, at(105, 146, shade(0, -2, 98, 14) + rimmed(lifeRing(inside) + beside, '#fff', 2.2) + twinkles([[-66, -100, 0.8], [62, -118, 0.9]])));

// So many quick taps throw food away.
const binFor = taps => picture(96, 84, at(34, 39, bin, 0.74) + at(66, 60, lettering(`×${taps}`, 44, '#fff', edge('#a82628', 11))));

// The show must go on: a stage, around the middle of its upper edge. The offer's text stands on its dark front.
const folds = across(`${red.dark}, ${red.light} .18, ${red.dark} .34, ${red.base} .55, ${red.dark} .7, ${red.light} .88, ${red.base}`);
const curtain =
    path('M-320 0h130q-10 84-88 122 22 30 26 72h-68z', folds, edge(red.outline, 2.5)) +
    line('M-226 10q-10 70-62 108M-268 10q-2 60-30 106M-292 130q8 30 8 62', red.outline, 2, faint(0.4)) +
    rod('M-320 126q24 6 44-6', gold.base, gold.outline, 6);
const valance = times(10, index => at(-288 + index * 64, 0, solid('M-32 0h64v8a32 14 0 0 1-64 0z', red, 2) + line('M-27 9a27 9 0 0 0 54 0', gold.base, 2)));
const stage =
    rect(-320, 0, 640, 250, 0, radial('#f2fdff, #8fdcff .5, #3f96e8', 0.5, 0.4, 0.6)) +
    rect(-320, 166, 640, 30, 0, down('#d8964e, #fcd596')) + oval(0, 180, 130, 11, '#fffbe0', faint(0.75)) +
    mirrored(curtain) + valance +
    rect(-320, 194, 640, 56, 0, down('#2670c9, #1c4f9a')) + rect(-320, 191, 640, 6, 0, faceOf(gold));

// She holds on to what a quitter would lose.
const clinging = cook({
    mood: { ...moods.kind, mouth: line('M-9 10q9-10 18 0', '#9a3a36', 3.4) },
    lean: -6,
    behind: mirrored(arm([78, 112], [58, 132], '')),
    before: at(0, 176, gift(violet), 0.94, -3) + bothHands(84, 146),
});

export default {
    bin_2: binFor(2),
    bin_3: binFor(3),
    offer_stage: picture(
        640, 250,
        group(at(320, 0, stage), clip(rect(4, 4, 632, 242, 27, '#000'))) +
            rect(4, 4, 632, 242, 27, 'none', edge(gold.outline, 8)) + rect(4, 4, 632, 242, 27, 'none', edge(faceOf(gold), 4.5)),
        { density: 1.5 },
    ),
    lose_cook: picture(300, 340, at(146, 142, rimmed(comforting) + at(116, 32, steam), 0.88)),
    pause_cook: picture(250, 340, at(125, 142, rimmed(resting) + at(4, 66, steam, 0.8), 0.88), { density: 1.5 }),
    quit_cook: picture(280, 340, at(140, 142, rimmed(clinging), 0.88) + twinkles([[238, 196, 0.9], [44, 220, 0.7]]), { density: 1.5 }),
    lose_heart: picture(120, 120, at(60, 60, rimmed(at(0, 0, heart, 1.85) + at(6, -2, plaster, 1, -32)))),
    revive_pack_small: pack(at(0, 2, gift(ruby), 0.9, -4)),
    revive_pack_medium: pack(at(-22, -4, gift(violet), 0.92, -8) + at(30, 2, gemHeap(70, 62, 0.62, 5)), at(-66, -14, gem, 0.6, -20)),
    revive_pack_large: pack(at(0, 0, chest(violet, gemHeap(116, 52, 0.62, 11)), 0.94), at(-62, 4, gemHeap(66, 46, 0.58, 2)) + at(22, -10, gem, 0.56, 18)),
};
