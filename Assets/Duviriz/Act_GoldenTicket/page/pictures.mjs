// A funfair at night: Palette.dark="#2c1260" .main="#7a2cb8" .light="#f0b0f8" .accent="#ff6fa0"
import { coinHeap } from '../../../../art/drawing/coins.mjs';
import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import {
    bigTop, bigWheel, booth, bunting, carousel, coaster, firework, foils, headerScenery, hills, stampedStar, starrySky, ticket,
} from '../../../../art/drawing/festive.mjs';
import { art } from '../../../../art/drawing/offers.mjs';
import { epaulettes, headerFigure, showCoat, topHat } from '../../../../art/drawing/outfits.mjs';
import {
    across, at, clip, disc, down, edge, faceOf, faint, gleam, group, line, materials, oval, path, picture, placed, radial, rect, rimmed, shade,
    sideOf, solid, times, twinkles,
} from '../../../../art/drawing/screens.mjs';
import { chest, crown, gem, goldStar, violet } from '../../../../art/drawing/treasure.mjs';

const { gold, red } = materials;
const golden = ticket(foils.gold);
const blue = ticket(foils.blue);
const diamondFoil = { foil: '#f6d8ff, #c07af5 .4, #7a3cd8', rim: '#46127a', print: '#5c24a8' };
const diamond = ticket(diamondFoil, at(0, 0, gem, 1.5));
const flags = ['#ff6f9c', '#ffd23e', '#5cd0ff'];

// The card that sells a pass: a ticket on end, 392 by 452 from 0,0, with a cream stub for what it brings.
const scoop = 22;
const notch = 20;
const cardOutline = (inset, corner, bite) => {
    const [left, right, top, bottom, tear] = [inset, 392 - inset, inset, 452 - inset, 196];
    return (
        `M${left + corner} ${top}H${right - corner}A${corner} ${corner} 0 0 0 ${right} ${top + corner}V${tear - bite}A${bite} ${bite} 0 0 0 ${right} ${tear + bite}V${bottom - corner}A${corner} ${corner} 0 0 0 ${right - corner} ${bottom}` +
        `H${left + corner}A${corner} ${corner} 0 0 0 ${left} ${bottom - corner}V${tear + bite}A${bite} ${bite} 0 0 0 ${left} ${tear - bite}V${top + corner}A${corner} ${corner} 0 0 0 ${left + corner} ${top}z`
    );
};
const passCard = ({ foil, rim, print }, sky, light) => {
    const [outer, inner] = [cardOutline(0, scoop, notch), cardOutline(13, scoop, notch)];
    const burst = times(12, index => at(196, 96, path('M0 0-34-420H34z', light, faint(0.3)), 1, index * 30 + 15));
    const inside = rect(0, 0, 392, 200, 0, down(sky)) + burst + rect(0, 196, 392, 260, 0, down('#fffaf0, #ffe8c4'));
    return picture(400, 472, at(4, 4,
        path(outer, '#1a0840', faint(0.4), 'transform="translate(0 14)"') + path(outer, rim, edge(rim, 4), 'transform="translate(0 8)"') + path(outer, down(foil), edge(rim, 4)) +
        group(inside, clip(path(inner, '#000'))) + path(inner, 'none', edge(print, 3)) + line('M40 196H352', print, 5, 'stroke-dasharray="1 13"') + gleam('M34 7H190', 4)), { density: 1.25 });
};

// A ticket on end, whose star stays upright.
const upright = foil => at(0, 0, ticket(foil, at(0, 0, stampedStar(foil), 1, 90)), 1, -90);
const tall = { gold: upright(foils.gold), blue: upright(foils.blue) };

// The showman's hat stands on its crown, at 0,0, and `inside` comes out of it.
const brim = 'M-206-216A206 54 0 0 0 206-216H140A140 31 0 0 1-140-216z';
const brimEdge = 'M-206-216A206 54 0 0 0 206-216';
const hatOfPlenty = inside =>
    shade(0, 4, 210, 30) +
    oval(0, -216, 206, 52, faceOf(red), edge(red.outline, 5)) + oval(0, -216, 140, 31, down('#4a0c24, #8a1f32'), edge(red.outline, 4)) +
    inside +
    solid('M-142-200-158-24Q0 34 158-24L142-200Q0-150-142-200z', red, 5, sideOf) +
    path('M-142-190-144-170Q0-104 144-170L142-190z', red.outline, faint(0.45)) +
    solid('M-145-168-150-112Q0-52 150-112L145-168Q0-108-145-168z', gold, 4, sideOf) +
    gleam('M-122-70l-5 42', 9, 0.4) +
    at(0, 9, path(brim, red.dark) + line(brimEdge, red.outline, 5)) + path(brim, faceOf(red)) + line(`${brimEdge}M140-216A140 31 0 0 1-140-216`, red.outline, 4) + gleam('M-184-196q54 30 128 34', 6) +
    at(0, -106, goldStar, 1.9);

const plenty =
    disc(0, -330, 300, radial('#fff3a6c0, #ffd23e60 .5, #ffd23e00')) +
    hatOfPlenty(
        placed(tall.blue, [[-176, -320, 1.12, -44], [176, -326, 1.12, 44]]) +
            placed(tall.gold, [[-108, -372, 1.3, -23], [112, -376, 1.3, 24], [0, -400, 1.5, 1]]) +
            placed(gem, [[-72, -218, 1.5, -14], [76, -220, 1.6, 12], [2, -212, 1.8, 0]]),
    ) +
    at(-190, 20, coinHeap(190, 84, 1.2, 4)) + at(196, 22, coinHeap(200, 76, 1.2, 8)) +
    placed(gem, [[-128, 6, 1.3, -16], [116, 10, 1.2, 18], [262, 2, 1, 10]]);

const ringmaster = cook({
    mood: moods.joyful, lean: 3, hat: topHat(), clothes: showCoat() + epaulettes,
    behind: left(arm([78, 124], [98, 92], hands.open, '', red, gold)) + at(152, 16, golden, 0.76, -24) + arm([84, 124], [106, 58], hands.fist, '', red, gold),
});

export default {
    backdrop: headerScenery(
        starrySky(1600, 170, 55) +
            at(452, 62, firework('#ff9ad8'), 0.62) + at(1150, 52, firework('#8fe0ff'), 0.5) + at(1340, 84, firework('#ffe27a'), 0.42) +
            rect(0, 150, 1600, 122, 0, down('#ffb0d800, #ffb08a90')) +
            group(at(300, 262, coaster(300, 130, '#7a2fb0')) + at(1020, 262, coaster(360, 120, '#7a2fb0', 6)), faint(0.75)) +
            hills(1600, 250, 272, '#7a2cb0', { seed: 9, step: 200 }) +
            at(172, 262, bigWheel()) + at(306, 262, booth()) + at(540, 264, booth(['#5fd0ff', '#f4fbff'], '#1c5fa0'), 0.8) +
            at(1440, 264, bigTop()) + at(1300, 264, carousel(), 0.9) + at(1090, 264, booth(['#ff7ab0', '#fff0f6'], '#8a1d4c'), 0.8) +
            hills(1600, 263, 272, '#4a1a8c', { height: 4 }) +
            bunting([60, -6], [540, -14], 22, flags, 9) + bunting([1060, -14], [1540, -6], 22, flags, 9),
    ),
    figure: headerFigure(ringmaster, { width: 380, x: 140, rim: '#fff3c8' }),
    // From head to foot, for the corner of a dialog.
    host: picture(460, 480, at(150, 196, shade(0, 220, 80) + rimmed(ringmaster, '#fff3c8', 3), 1.18), { density: 1.25 }),
    // What scrolls comes out from under the columns at its sides.
    side_shade: picture(32, 8, rect(0, 0, 32, 8, 0, across('#1a0840b0, #1a084000')), { density: 1 }),
    pass_gold: passCard(foils.gold, '#ffb02e, #ffe27a', '#fff6c0'),
    pass_super: passCard(diamondFoil, '#6a2cc0, #c07af5', '#f6d8ff'),
    ticket_gold: picture(208, 120, at(102, 56, golden), { density: 1.25 }),
    ticket_blue: picture(208, 120, at(102, 56, blue), { density: 1.25 }),
    ticket_super: picture(208, 120, at(102, 56, diamond), { density: 1.25 }),
    art: art(at(320, 610, plenty) + twinkles([[96, 150, 2], [548, 190, 2.4], [236, 60, 1.6], [424, 330, 1.5]])),
    grand_chest: picture(
        200, 210,
        at(98, 200, shade(2, -3, 74) + rimmed(chest(red, at(0, 12, coinHeap(104, 52, 0.62, 4)) + at(0, -48, crown, 1, -6) + placed(gem, [[-40, -8, 0.62, -16], [42, -10, 0.62, 14]]), violet), '#fff3c8', 2.5), 1.34) +
            twinkles([[30, 40, 1.1], [176, 66, 0.9]]),
        { density: 1.5 },
    ),
};
