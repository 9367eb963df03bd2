// April's water festival: painted jars, garlands and an elephant with a full trunk. What stands has its foot at 0,0.
import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { cloudBank } from '../../../../art/drawing/festive.mjs';
import { shirt, sunHat } from '../../../../art/drawing/outfits.mjs';
import {
    at, ballOf, blur, clip, disc, down, each, edge, faceOf, faint, gleam, glow, group, line, material, materials, mirrored, oval, path,
    placed, radial, rect, rod, sideOf, solid, times,
} from '../../../../art/drawing/screens.mjs';

const { gold, green, pine, yellow } = materials;
const azure = material('#c4f6ff', '#46c0f6', '#1478c4', '#083f7c');
const coral = material('#ffc4b0', '#ff7a5c', '#d8402e', '#7c160e');
const lotusPink = material('#ffe0f0', '#ff8cc4', '#d8408c', '#7a124c');
export const violetClay = { clay: material('#f2c4ff', '#b758ee', '#7a24bc', '#3e0c6c'), trim: yellow };

// ---- flowers and water

const petal = (tone, width, height) => solid(`M0 0C${-width} ${-height * 0.4} ${-width * 0.6} ${-height * 0.8} 0 ${-height} ${width * 0.6} ${-height * 0.8} ${width} ${-height * 0.4} 0 0z`, tone, 2.2);
export const lotus =
    each([-62, 62, -38, 38, -16, 16], turn => at(0, 0, petal(lotusPink, 13, 38), 1, turn)) + petal(lotusPink, 14, 40) +
        disc(0, -3, 6, gold.base, edge(gold.outline, 1.8));
const frangipani = times(5, index => at(0, 0, path('M0 0C-10-6-9-20 0-22 9-20 10-6 0 0z', radial('#ffd23e, #fff .6, #fff', 0.5, 1, 0.9),
    edge('#c88a5a', 1.6)), 1, index * 72));
const drop = solid('M0-14C8-4 10 2 10 6A10 10 0 0 1-10 6C-10 2-8-4 0-14z', azure, 2) + gleam('M-4 6q0 4 4 5', 2.2, 0.9);
export const splash =
    solid('M-52 0C-66-16-60-34-74-44-50-44-44-30-38-22-42-44-34-62-40-82-20-68-20-46-14-32-10-54 0-72 0-98 16-76 14-52 18-32 26-46 26-64 44-80 40-60 44-42 40-24 48-34 54-44 76-42 62-32 66-14 52 0z', azure, 3) +
    path('M-34-4C-40-20-34-30-42-44-26-34-24-20-18-12-14-30-4-46 0-62 8-44 8-26 14-12 22-24 26-40 32-48 30-32 34-18 32-4z', '#e8fbff',
        faint(0.75)) + placed(drop, [[-64, -66, 0.8, -20], [-14, -104, 0.7], [64, -70, 0.9, 20], [24, -100, 0.55, 10]]);

// ---- the jars: 176 across, with their mouth around 0,-118

const mouth = -118;
const belly = `M-58 ${mouth}C-64-104-92-92-92-56-92-20-66 2 0 4S92-20 92-56C92-92 64-104 58 ${mouth}z`;
const scallop = tone => each([-72, -48, -24, 0, 24, 48, 72], x => at(x, -70 +
    (1 - (x / 80) ** 2) * 12, path('M-12 0a12 15 0 0 0 24 0z', tone.base, edge(tone.outline, 2))));
const wavesOn = colour => line(times(6, index => `M${-90 + index * 32}-20q8-11 16 0t16 0`), colour, 4.5);
export const jar = ({ clay, trim } = { clay: azure, trim: yellow }) =>
    solid(belly, clay, 3.4, sideOf) + group(path('M-96-92H96V-70Q0-46-96-70z', trim.base) + scallop(trim) + wavesOn('#ffffffb0') +
        line('M-96-93Q0-70 96-93', trim.outline, 2.6), clip(path(belly, '#000'))) +
    line(belly, clay.outline, 3.4) + gleam('M-76-58q-2 20 8 34', 6, 0.5) + at(0, -22, lotus, 0.86);
const collar = tone => solid(`M-62 ${mouth - 8}h124l-5 20q-57 15-114 0z`, tone, 2.8, sideOf);
export const openJar = (look = { clay: azure, trim: yellow }) =>
    jar(look) + collar(look.trim) + oval(0, mouth - 8, 62, 14, faceOf(look.trim), edge(look.trim.outline, 2.8)) +
        oval(0, mouth - 8, 49, 9.5, down('#0c5aa0, #5cd8ff'), edge(look.clay.outline, 2.4)) + glow(0, mouth - 6, 38, 7, '#d8fbff');
export const jarLid = ({ clay, trim } = { clay: azure, trim: yellow }) =>
    collar(trim) + solid(`M-72 ${mouth - 8}C-66 ${mouth - 34}-36 ${mouth - 44} 0 ${mouth - 44}S66 ${mouth - 34} 72 ${mouth - 8}Q0 ${mouth + 18}-72 ${mouth - 8}z`, clay, 3, ballOf) +
    line(`M-60 ${mouth - 14}Q0 ${mouth + 6} 60 ${mouth - 14}`, trim.base, 4.5) + gleam(`M-50 ${mouth - 26}q14-11 32-13`, 5, 0.6) +
        at(0, mouth - 40, lotus, 0.82);

export const fountain = at(0, -128, splash, 1.1) + openJar();

// ---- the elephant

const hide = material('#dbe6f8', '#a6b8dc', '#7384b4', '#39426e');
const ear = solid('M40-34C70-66 104-50 100-16 98 14 74 30 48 20z', hide, 3) + path('M50-26C70-48 92-38 88-14 86 6 70 16 54 10z', '#ffb8d0');
export const elephant =
    mirrored(ear) + solid('M-52 0C-54-44-28-60 0-60S54-44 52 0C52 34 30 52 0 52S-52 34-52 0z', hide, 3, ballOf) +
    solid('M-20-58Q0-78 20-58L12-30Q0-20-12-30z', coral, 2.6) + disc(0, -44, 6, ballOf(gold), edge(gold.outline, 1.8)) +
        rod('M-36-48Q-20-30 0-28T36-48', gold.base, gold.outline, 3.4) +
    mirrored(oval(24, -8, 9, 11, '#2c2440') + disc(21, -12, 3.4, '#fff') + disc(27, -4, 1.8, '#fff') + oval(36, 10, 9, 6, '#ff8fb4', faint(0.6)) +
        line('M14-26q10-7 20-1', hide.outline, 3.4)) +
    path('M-20 26Q0 46 26 24 24 46 2 48T-20 26z', '#7a1030', edge(hide.outline, 2.4)) + oval(4, 42, 9, 5, '#ff7c8a') +
    line('M0 8C0 38-26 54-50 44-74 32-74 4-68-16', hide.outline, 28) + line('M0 8C0 38-26 54-50 44-74 32-74 4-68-16', hide.base, 22) +
        line('M-5 16C-8 38-30 46-48 38-66 28-68 6-63-12', hide.light, 6, faint(0.7)) +
    at(-70, -20, splash, 0.5, -10) + oval(-68, -18, 12, 6, '#ffb8d0', edge(hide.outline, 2.4)) +
    mirrored(at(42, 60, solid('M-17 12V-6Q-17-16 0-16T17-6V12Q0 20-17 12z', hide, 2.6, ballOf) + line('M-8 12v-4M0 14v-4M8 12v-4', '#fff', 4)));

// ---- the hostess

const printed = group(placed(frangipani, [[-30, 84, 0.6], [30, 92, 0.55, 30], [-24, 126, 0.6, 20], [26, 142, 0.62], [-34, 158, 0.5],
    [6, 112, 0.5, 40]]), clip(path('M-24 60C-48 64-48 84-44 170h88C48 84 48 64 24 60z', '#000')));
const lei = times(13, index => {
    const angle = ((index - 6) * 15 * Math.PI) / 180;
    return at(Math.sin(angle) * 38, 62 + Math.cos(angle) * 34,
        disc(0, 0, 7.5, ballOf(index % 2 ? coral : yellow), edge(index % 2 ? coral.outline : '#b86c08', 1.8)));
});
const waterPistol =
    solid('M-34-18H26q8 0 8 8v6q0 6-8 6H2L-2 26h-18l2-24h-16q-6 0-6-6v-8q0-6 6-6z', green, 2.8) +
        rect(-26, -34, 38, 18, 8, faceOf(azure), edge(azure.outline, 2.6)) + gleam('M-20-29H0', 3) +
    rect(32, -14, 12, 9, 3, coral.base, edge(coral.outline, 2.2)) + disc(-26, -8, 4, yellow.base, edge('#b86c08', 1.6));
export const festivalGoer = cook({
    mood: moods.joyful, lean: 3, hat: sunHat(coral), clothes: shirt(azure, printed) + lei,
    behind: left(arm([80, 124], [104, 70], hands.open, '', azure, yellow)) + at(152, 34, splash, 0.42, 70) + at(122, 42, waterPistol, 0.9, -12) +
        arm([84, 124], [106, 82], hands.fist, '', azure, yellow),
});

// ---- the river bank

// A golden spire, 150 wide and 250 high.
export const pagoda =
    rect(-75, -24, 150, 24, 3, faceOf(pine), edge(pine.outline, 2.6)) + rect(-62, -46, 124, 24, 3, faceOf(gold), edge(gold.outline, 2.6)) +
    solid('M-52-46C-56-92-30-104-22-122H22C30-104 56-92 52-46z', gold, 3, sideOf) + line('M-52-66Q0-54 52-66M-44-86Q0-76 44-86', gold.outline, 2.6) +
    solid('M-22-122 0-250 22-122z', gold, 3, sideOf) + line('M-19-140h38M-16-158h32M-13-176h26M-10-194h20', gold.outline, 2.6) +
        disc(0, -252, 6, ballOf(coral), edge(coral.outline, 2));
const tile = material('#ff9a6a', '#e8502e', '#a82a1c', '#5e120c');
// A temple hall with three tiers of roofs, 240 wide and 190 high.
export const hall =
    rect(-100, -78, 200, 78, 2, down('#fffaf0, #ffe0b0'), edge('#a8642c', 2.6)) +
        times(5, index => rect(-92 + index * 40, -74, 12, 74, 2, sideOf(gold), edge(gold.outline, 1.8))) +
    path('M-16 0v-40Q0-62 16-40V0z', coral.dark, edge(gold.outline, 3)) +
    each([[120, -70, 44], [90, -102, 42], [58, -132, 44]], ([half, y,
        height]) => solid(`M${-half - 10} ${y}Q${-half * 0.62} ${y - 8}-8 ${y - height}h16Q${half * 0.62} ${y - 8} ${half + 10} ${y}l-8 8h${-2 * half - 4}z`, tile, 2.8) + line(`M${-half - 12} ${y + 2}Q${-half * 0.62} ${y - 8}-6 ${y - height}M${half + 12} ${y + 2}Q${half * 0.62} ${y - 8} 6 ${y - height}`, '#ffd23e', 4.5)) +
    line('M0-174v-16', gold.outline, 5) + line('M0-174v-16', gold.base, 2.4);
const frond = (turn, size) => at(0, 0, solid('M0 0C20-26 60-34 104-12 88-14 92-2 80-6 84 4 70 2 62 0 64 10 46 8 40 4 34 12 16 8 0 0z', green, 2.4) +
    line('M4-1Q50-22 96-12', green.light, 2.4), size, turn);
export const palm = line('M0 0C-10-60 4-120 20-170', '#6e4420', 17) + line('M0 0C-10-60 4-120 20-170', '#b07a40', 11) +
    line('M-3-14h6M-5-40h7M-4-66h8M-1-92h9M4-118h9M11-144h8', '#6e4420', 2.6) +
    at(20, -172, each([170, 10, 205, -28, 240, -70], turn => frond(turn, 1)) + disc(-6, 8, 9, ballOf(pine), edge(pine.outline, 2)) +
        disc(9, 10, 9, ballOf(pine), edge(pine.outline, 2)));
const flagColours = ['#ff6f9c', '#ffd23e', '#9be24a', '#5cd0ff', '#c89cff'];
const flags = width => {
    const count = Math.floor(width / 34);
    const flag = index => {
        const share = (index + 0.5) / count;
        return at(share * width, 88 * share * (1 - share), path('M-11 0h22v26l-5.500 6-5.500-6-5.500 6-5.500-6z', flagColours[index % 5]) +
            path('M-5 8h10v8h-10z', '#fff', faint(0.6)));
    };
    return line(`M0 0Q${width / 2} 44 ${width} 0`, '#fff', 2.4) + times(count, flag);
};
const river = (width, top, height) =>
    rect(-10, top, width + 20, height, 0, down('#7ae0ff, #1f8ed8')) +
        line(times(Math.floor(width / 90), index => `M${index * 90 + (index % 2) * 30} ${top + 12 + (index % 3) * (height / 5)}q12-7 24 0t24 0`),
        '#fff', 4, faint(0.6));

const cloud = (x, y, scale) => at(x, y, group(cloudBank(), faint(0.85)), scale);

// Behind the title, 1600 by 272.
export const waterHeader =
    rect(0, 0, 1600, 240, 0, down('#2a9cf0d0, #7ad8ffc0 .6, #fff0c8c0')) + cloud(250, 80, 0.8) + cloud(1110, 70, 0.7) + cloud(480, 130, 0.5) +
    river(1600, 236, 40) + at(130, 244, hall, 0.94) + at(310, 244, pagoda, 0.62) + at(30, 246, palm, 0.9) + at(545, 246, pagoda, 0.42) +
        at(1080, 246, pagoda, 0.46) +
    at(1290, 244, pagoda, 0.78) + at(1430, 244, hall, 1.02) + at(1570, 246, palm, 1) + at(1190, 246, palm, 0.62) + at(1180, 268, splash, 0.52) +
        at(520, 268, splash, 0.46) + at(60, -8, flags(470)) + at(1060, -8, flags(480));

// The river bank: 1600 by 1080, of which phones show the middle 720.
export const waterScene = () => {
    const floor = 610;
    return group(
        rect(0, 0, 1600, floor, 0, down('#2a9cf0, #8fe0ff .6, #fff0c8')) + disc(800, 300, 210, radial('#fffbe0 .3, #fff3a680 .5, #fff3a600')) +
            cloud(330, 260, 1.5) + cloud(1250, 230, 1.7) + cloud(960, 330, 0.9) +
            at(210, floor, hall, 1.7) + at(1400, floor, hall, 1.7) + at(520, floor, pagoda, 1.15) + at(1080, floor, pagoda, 1.15) +
                at(800, floor, hall, 1.5) + at(60, floor, palm, 1.9) + at(1530, floor, palm, 1.9) + at(640, floor, palm, 1) +
                at(970, floor, palm, 1) +
            river(1600, floor - 22, 60) + rect(0, floor + 34, 1600, 440, 0, down('#ffdf9a, #e89a4a .6, #b8642c')) +
                line(times(9, index => `M0 ${floor + 34 + index * index * 7 + 12 * index}H1600`), '#a8642c', 2.6, faint(0.4)) +
            oval(800, 710, 620, 90, radial('#ffffffc0, #fff0c060 .55, #fff0c000')),
        blur(1.6),
    ) + rect(0, 0, 1600, 1080, 0, radial('#0c3f7c00 .55, #0c3f7c90', 0.5, 0.52, 0.72));
};

// Hangs at the left edge, 230 by 1080.
export const leaves =
    each([[-20, 170, 1.7, 20], [-20, 200, 1.6, 62], [-20, 150, 1.5, -14]], ([x, y, scale, turn]) => at(x, y, frond(turn, scale))) +
        at(70, 150, flags(0)) +
    times(22, index => at(26 + Math.sin(index / 3) * 8, 250 +
        index * 18, disc(0, 0, 11, ballOf(index % 3 ? yellow : coral), edge(index % 3 ? '#b86c08' : coral.outline, 2)))) +
        at(22, 664, lotus, 1.3, 180) +
    times(14, index => at(76 + Math.sin(index / 2) * 6, 230 +
        index * 17, disc(0, 0, 9, ballOf(index % 2 ? lotusPink : yellow), edge(index % 2 ? lotusPink.outline : '#b86c08', 2)))) +
        at(74, 484, lotus, 1.1, 180) +
    each([[-30, 1000, 1.7, -40], [-30, 1010, 1.5, -8], [-30, 990, 1.6, -74]], ([x, y, scale, turn]) => at(x, y, frond(turn, scale)));
