// The fairground's dialogs: Palette.dark="#6e1424" .main="#e2403c" .light="#fff0c8" .accent="#ffcb4a"
import { coinHeap } from '../../../../art/drawing/coins.mjs';
import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { bunting, headerScenery, porthole } from '../../../../art/drawing/festive.mjs';
import { headerFigure } from '../../../../art/drawing/outfits.mjs';
import { at, clip, down, edge, glow, group, line, path, picture, rect, rimmed, shade, twinkles } from '../../../../art/drawing/screens.mjs';
import { seasonToken } from '../../../../art/drawing/tokens.mjs';
import { chest, confetti, crown, gem, gemHeap, goldStar, violet } from '../../../../art/drawing/treasure.mjs';
import { skyline, view, wholeFair } from '../drawings/fairground.mjs';
import { slots } from '../drawings/fair.mjs';
import { host, mira, toni, velko } from '../drawings/people.mjs';
import { grape, lagoon, raspberry, sunny } from '../drawings/tents.mjs';
import { bucket, cup } from '../drawings/prizes.mjs';

const token = seasonToken;
const cheering = arm([78, 74], [92, 22], hands.open) + left(arm([78, 74], [92, 22], hands.open));
const arrow = path('M-24-11H6V-26L34 0 6 26V11H-24z', down('#ffe27a, #ff9a2e'), edge('#fff', 5)) + path('M-24-11H6V-26L34 0 6 26V11H-24z', 'none', edge('#96450c', 1.6));

export default {
    poster: picture(560, 520, porthole(view, '#ffc23f', '#8a1c1c') + at(392, 296, rimmed(mira(), '#fff', 3), 0.8) + at(168, 300, rimmed(toni(), '#fff', 3), 0.8) + at(280, 276, rimmed(velko(moods.joyful), '#fff', 3), 1.02), { density: 1.25 }),
    header: headerScenery(skyline),
    figure: headerFigure(velko(moods.joyful, left(arm([80, 110], [104, 70], hands.open)) + arm([84, 112], [96, 70], hands.fist, at(0, 6, cup, 0.56))), { width: 340, x: 156 }),
    pattern: picture(180, 60, rect(90, 0, 90, 60, 0, '#fff'), { density: 1 }), // the stripes of a tent

    complete: picture(620, 460, glow(310, 240, 300, 220, '#fff0a0') + shade(310, 400, 290, 30) + at(304, 372, rimmed(wholeFair, '#fff', 4), 0.9) +
        at(190, 252, rimmed(mira(moods.joyful, cheering), '#fff', 3), 0.5) + at(432, 252, rimmed(toni(), '#fff', 3), 0.5) + at(270, 262, rimmed(velko(moods.joyful, cheering), '#fff', 3), 0.54) + at(354, 262, rimmed(host(moods.joyful, cheering), '#fff', 3), 0.54) +
        confetti([[60, 60, 20], [130, 30, -30], [500, 40, 50], [560, 90, 10], [40, 170, 70], [590, 190, -20], [220, 22, 40], [400, 20, -50]]), { density: 1.5 }),

    pack_low: picture(300, 260, shade(150, 240, 110, 14) + at(110, 238, bucket(raspberry, coinHeap(104, 44, 0.62)), 1.05) + at(214, 238, coinHeap(120, 42, 0.7)) + at(222, 196, gem, 1.2, 12) + at(64, 224, token, 0.42, -14) + twinkles([[60, 60, 1], [250, 120, 0.8]]), { density: 1.5 }),
    pack_low_2: picture(300, 260, shade(150, 240, 124, 14) + at(96, 232, bucket(lagoon, gemHeap(108, 52, 0.66)), 1.02) + at(204, 236, bucket(raspberry, coinHeap(104, 50, 0.62)), 1.12) + at(150, 240, gemHeap(110, 34, 0.6)) + at(262, 222, token, 0.44, 12) + twinkles([[40, 50, 1], [270, 60, 0.9]]), { density: 1.5 }),
    pack_high: picture(300, 260, shade(150, 240, 124, 14) + at(150, 226, bucket(sunny, gemHeap(112, 66, 0.72)), 1.4) + at(60, 240, coinHeap(110, 46, 0.72)) + at(240, 240, coinHeap(110, 46, 0.72, 5)) + at(246, 196, token, 0.5, 12) + twinkles([[56, 70, 1.2], [250, 40, 1]]), { density: 1.5 }),
    pack_high_2: picture(300, 260, shade(150, 240, 134, 14) + at(150, 232, chest(violet, at(0, 0, gemHeap(104, 52, 0.7)) + at(4, -56, crown, 0.9, 8)), 1.62) + at(54, 240, gemHeap(90, 34, 0.62)) + at(252, 240, coinHeap(96, 40, 0.7)) + at(246, 194, token, 0.46, 14) + twinkles([[40, 60, 1.2], [262, 60, 1]]), { density: 1.5 }),

    tips_1: picture(300, 240, glow(150, 130, 140, 108, '#ffe27a') + at(112, 112, rimmed(cook({ mood: moods.joyful, behind: cheering }), '#fff', 3), 0.56) + at(226, 132, goldStar, 2.1, 10) + at(246, 56, goldStar, 1.1, -14) + at(178, 36, goldStar, 0.8, 16) + twinkles([[40, 40, 1], [270, 190, 0.8]]), { density: 1.5 }),
    tips_2: picture(300, 240, group(at(150, 212, slots.carousel.old, 0.58), clip(rect(0, 0, 146, 240, 0, '#000'))) + group(at(150, 212, slots.carousel.new, 0.58), clip(rect(154, 0, 146, 240, 0, '#000'))) + line('M150 8V232', '#fff', 5, 'stroke-dasharray="2 11"') + at(146, 132, arrow, 1.1) + at(40, 34, goldStar, 1.05, -10) + twinkles([[268, 40, 1.1]]), { density: 1.5 }),
    race: picture(300, 330, glow(150, 170, 146, 150, '#ffe9a0') + at(150, 300, rimmed(cup, '#fff', 4), 1.5) + bunting([10, 40], [290, 40], 26, [raspberry.base, sunny.base, lagoon.base, grape.base], 9) + twinkles([[60, 120, 1.2], [244, 150, 1], [220, 90, 0.8]]), { density: 1.5 }),
};
