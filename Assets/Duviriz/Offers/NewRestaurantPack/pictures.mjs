// An opening day: Palette.dark="#14513a" .main="#4fc46a" .light="#d6f7c0" .accent="#f2364a"
import { coin, coinStack } from '../../../../art/drawing/coins.mjs';
import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { cloche } from '../../../../art/drawing/kitchenware.mjs';
import { art, pennants, cutOut, foreground, header, riches } from '../../../../art/drawing/offers.mjs';
import { paperLantern } from '../../../../art/drawing/playthings.mjs';
import {
    at, disc, down, dropShadow, edge, faceOf, group, line, materials, mirrored, path, placed, radial, rect, round, solid, times, twinkles,
} from '../../../../art/drawing/screens.mjs';
import { bow, confetti, gem, gift, violet } from '../../../../art/drawing/treasure.mjs';
import { restaurant } from '../../GameMap/world_1/districts/seaside.mjs';

const { gold, red, steel } = materials;

// Golden scissors, whose point is up.
const scissors = round(
    mirrored(at(0, 0, solid('M-7 6-11-78Q2-96 6-78L7 6z', steel, 3) + line('M0 4Q2 20 12 34', gold.outline, 13) +
        line('M0 4Q2 20 12 34', gold.base, 8), 1, 16)) +
        mirrored(disc(22, 52, 18, 'none', edge(gold.outline, 13)) + disc(22, 52, 18, 'none', edge(gold.base, 8))) +
        disc(0, 2, 7, faceOf(gold), edge(gold.outline, 2.4)),
    3, '#5a2a00',
);
const opening = cook({ mood: moods.joyful, lean: -4, behind: left(arm([80, 104], [106, 62], hands.open)) +
    arm([84, 100], [108, 62], hands.fist, at(0, -44, scissors, 0.78)) });

// Whatever it serves is still under its cover.
const house = restaurant(at(0, -44, cloche, 1.6));

const band = 'M16 488Q320 566 624 488V534Q320 612 16 534z';
const ribbon = round(path(band, faceOf(red), edge(red.outline, 3.5)) +
    line('M16 496Q320 574 624 496M16 526Q320 604 624 526', '#ffe27a', 3.5), 5, '#6a0c24') + at(320, 560, bow(red), 2.5);

// The frame's header on the China channels: silk with golden clouds, and lanterns.
const silk = index => at(50 + index * 80, 0,
    path('M-40 8H40V42Q36 72 0 82-36 72-40 42z', down('#ff6a5a, #e02c34 .45, #a8141f'), edge('#6e0810', 2.4)) + line('M-34 30V40Q-30 64 0 74 30 64 34 40V30', '#ffd23e', 3) +
        line('M0 50C-16 50-20 32-8 30-2 28 2 36-4 38M0 50C16 50 20 32 8 30 2 28-2 36 4 38', '#ffe27a', 3.2) +
        path('M-4 87h8l3 20H-7z', down('#ffd23e, #e8432e'), edge(gold.outline, 1.6)) + disc(0, 82, 5, gold.base, edge(gold.outline, 1.8)));
const valance =
    group(times(13, silk), dropShadow('#3a0608', 6, 3, 0.45)) + placed(at(0, 64, paperLantern, 1.06), [[90, 22, 1.15], [170, 8, 0.86], [890, 8, 0.86], [970, 22, 1.15]]) +
    rect(6, 2, 1048, 18, 9, down('#fff3a6, #ffcb3d .5, #dd9412'), edge('#8f560a', 2.2)) + times(26, index => rect(24 + index * 40, 6.5, 22, 8, 3, '#e02c34', edge('#8f560a', 1.4)));

export default {
    header_cn: header(valance),
    art: art(
        disc(320, 300, 300, radial('#fff6b8d0, #fff6b860 .5, #fff6b800')) +
            cutOut(320, 330, at(6, 128, house, 0.82), 2.08) +
            riches({ width: 590, height: 70, seed: 4 }) +
            cutOut(320, 384, opening, 1.08) + cutOut(0, 0, ribbon) +
            cutOut(70, 628, round(gift(violet), 4), 0.95, -6) + cutOut(566, 628, round(gift(materials.blue), 4), 0.95, 6) +
            foreground([[166, 634, coinStack(3), 1.1], [470, 634, coinStack(4), 1.1], [232, 626, coin, 1, -12], [420, 626, gem, 0.9, 14]]) +
            confetti([[60, 120, 30], [120, 60, -30], [540, 80, 60], [590, 180, 12], [40, 250, 80], [470, 30, 20], [210, 34, 50], [600, 300, 40],
                [90, 330, -20]]) +
            placed(coin, [[40, 400, 0.8, -24], [600, 390, 0.75, 20]]) + twinkles([[110, 200, 1.2], [540, 240, 1.2], [320, 40, 1]]),
    ),
    header: header(pennants([materials.red, materials.yellow, materials.blue])),
};
