// What comes onto the festival's stage, one by one. Each is drawn around its middle, about 180 across.
import { changing } from '../../../../art/blinking.mjs';
import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { headphones, shirt } from '../../../../art/drawing/outfits.mjs';
import {
    at, ballOf, clip, disc, down, each, edge, faceOf, faint, filter, gleam, group, line, material, materials, mirrored, oval,
    path, placed, radial, rect, rod, sideOf, solid, sparkle, star, times,
} from '../../../../art/drawing/screens.mjs';
import { gift, giftBox, giftLid, violet } from '../../../../art/drawing/treasure.mjs';

const { china, gold, iron, pine, steel } = materials;
export const neonPink = material('#ffb0e4', '#ff4fb4', '#c41f8c', '#6e0a50');
export const neonBlue = material('#b8faff', '#2fd4f0', '#1488c0', '#0a4670');
const black = material('#7a6ab8', '#3c2c78', '#221450', '#120834');

export const guitar = at(-20, 28,
    rod('M0 0V-112', pine.base, pine.outline, 12) + times(7, index => line(`M-6 ${-104 + index * 12}h12`, gold.light, 2)) +
    solid('M-11-110q-8-30 4-42l22 6q-2 18-4 36z', neonPink, 2.6) +
    placed(disc(0, 0, 3.4, steel.light, edge(steel.outline, 1.4)), [[-13, -140], [-12, -128], [-12, -117]]) +
    solid('M-16-22C-30-58-62-50-56-16-54 0-42 2-46 18-54 50-30 66 2 66S56 48 50 18C46 2 54-2 58-18 62-50 34-52 16-22 10-10-10-10-16-22z', neonPink, 3.2, ballOf) +
    path('M-38 20Q-30-8-8-2l34-2q18 22 10 44-14 16-34 6-26-8-40-26z', '#fff4fb', edge(neonPink.outline, 2)) +
    rect(-13, 2, 26, 9, 3, iron.base, edge(iron.outline, 1.6)) + rect(-13, 17, 26, 9, 3, iron.base, edge(iron.outline, 1.6)) +
    rect(-15, 36, 30, 9, 3, faceOf(gold), edge(gold.outline, 1.8)) +
    line('M-3-136V38M1-138V38M5-140V38', '#fff', 1.3, faint(0.9)) + disc(28, 34, 4.5, ballOf(gold), edge(gold.outline, 1.4)) +
    disc(32, 20, 4.5, ballOf(gold), edge(gold.outline, 1.4)) +
    gleam('M-46-26q2-14 14-14M-40 36q4 12 16 16', 5, 0.8), 0.9, 34);

const drumShell = (x, y, radius, height, colour) =>
    at(x, y, solid(`M${-radius} 0v${height}a${radius} ${radius * 0.34} 0 0 0 ${2 * radius} 0v${-height}z`, colour, 2.6, sideOf) +
        each([-0.6, 0, 0.6], share => line(`M${radius * share} ${radius * 0.3}v${height}`, steel.light, 3)) +
        oval(0, 0, radius, radius * 0.34, faceOf(china), edge(steel.outline, 2.6)) + oval(0, 0, radius * 0.8, radius * 0.25, 'none', edge('#d4dcec', 1.6)));
const cymbal = (x, y, turn) => line(`M${x} ${y}L${x * 0.9} 74`, steel.outline, 5.5) + line(`M${x} ${y}L${x * 0.9} 74`, steel.light, 2.5) +
    at(x, y, oval(0, 0, 38, 10, faceOf(gold), edge(gold.outline, 2.4)) + oval(0, -1, 24, 5.5, 'none', edge(gold.dark, 1.4)) +
    oval(0, -4, 8, 5, gold.light, edge(gold.outline, 1.6)), 1, turn);
export const drum = at(0, 0,
    cymbal(-64, -52, -14) + cymbal(64, -56, 14) +
    drumShell(-30, -34, 29, 26, neonBlue) + drumShell(32, -36, 29, 26, neonBlue) +
    disc(0, 32, 53, sideOf(neonPink), edge(neonPink.outline, 3)) + disc(0, 32, 45, ballOf(china), edge(steel.outline, 2.6)) +
    disc(0, 32, 37, 'none', edge('#d4dcec', 2)) +
    at(0, 33, path(star(5, 27, 13, 4), faceOf(gold), edge(gold.outline, 2.6))) +
    drumShell(-66, 36, 24, 22, violet) + drumShell(66, 36, 24, 22, violet) +
    rod('M-92-14-48 32', pine.base, pine.outline, 4.5) + rod('M92-14 48 32', pine.base, pine.outline, 4.5), 0.9);

const mesh = times(9, index => `M${-44 + index * 11}-50V50M-50 ${-44 + index * 11}H50`);
const microphoneHead = disc(0, 0, 36, ballOf(steel), edge(steel.outline, 3)) +
    group(line(mesh, steel.outline, 1.6, faint(0.55), 'transform="rotate(45)"'), clip(disc(0, 0, 35, '#000'))) + gleam('M-23-10q5-13 17-17', 5, 0.9);
export const microphone = at(-2, -4,
    at(0, -36, microphoneHead) +
    rect(-30, -12, 60, 15, 7, faceOf(gold), edge(gold.outline, 2.6)) +
    solid('M-24 3h48L12 92q-12 6-24 0z', violet, 3, sideOf) + at(0, 30, path(star(5, 12, 6, 2), '#fff6c0', edge(gold.outline, 1.6))) +
    path('M-11 92q11 6 22 0-2 10-11 10t-11-10z', gold.base, edge(gold.outline, 2.2)), 1.06, 30);

const lens = star(5, 25, 16, 4);
const glasses = mirrored(at(27, 4, path(lens, down('#ff8fd8, #a02cf0'), edge('#fff', 3.4)) + line('M-9-5l7-6', '#fff', 3.4))) +
    line('M-4-1q4-3 8 0', '#fff', 4);
const flash = (strength, size) => mirrored(at(27, 4, path(lens, '#fff', faint(strength)))) + sparkle(42, -12, size);
const flashingGlasses = glasses + changing('blinks', '', flash(0.3, 0.6), flash(0.6, 1.2)); // nobody sees the eyes behind them
const stageShirt = shirt(black, at(0, 118, path(star(5, 19, 9, 3), gold.base, edge(gold.outline, 1.8))));
const handMicrophone = at(0, -30, microphoneHead, 0.42) + at(0, -20, solid('M-9 0h18L6 38h-12z', violet, 2, sideOf));
export const singerFigure = cook({
    mood: moods.joyful, lean: -4, hat: headphones(), extra: flashingGlasses, clothes: stageShirt,
    behind: left(arm([80, 118], [102, 40], hands.open, '', black, neonBlue)),
    before: arm([92, 142], [66, 78], hands.fist, handMicrophone, black, neonBlue),
});
const blackKeys = times(13, index => (index % 7 === 2 || index % 7 === 6 ? '' : rect(-72 + index * 11, -12, 6, 13, 1.5, black.outline)));
const keyboard =
    solid('M-88-24H88L96 18Q96 26 88 26H-88Q-96 26-96 18z', neonPink, 3) + rect(-80, -13, 160, 28, 3, '#fff', edge(neonPink.outline, 2.2)) +
    line(times(14, index => `M${-69 + index * 11}-12V14`), '#b8a0c8', 1.6) + blackKeys + placed(disc(0, 0, 3, '#ffe27a'), [[-66, -18], [-54, -18], [54, -18], [66, -18]]);
export const singer = group(at(6, -14, singerFigure, 0.76), clip(path('M-130-130H130V72H-130z', '#000'))) + at(0, 70, keyboard);

export const band = [guitar, drum, microphone, singer];

// The same shape before its lights go on.
export const unlit = drawing => group(drawing, filter(10, '<feColorMatrix values=".12 .16 .06 0 .1 .08 .1 .04 0 .05 .2 .26 .1 0 .24 0 0 0 1 0"/>'));
export const neon = (drawing, colour) => {
    const spread = '<feGaussianBlur in="SourceAlpha" stdDeviation="3.5"/><feComponentTransfer result="halo"><feFuncA type="linear" slope="2.4"/></feComponentTransfer>';
    return group(drawing, filter(15, `${spread}<feFlood flood-color="${colour}"/><feComposite in2="halo" operator="in"/><feComposite in="SourceGraphic"/>`));
};
export const neonColours = ['#ff6fd0', '#5fe8ff', '#b98aff', '#ffd84a'];

export const speaker = (width, height) =>
    rect(-width / 2, -height, width, height, 7, faceOf(black), edge(black.outline, 2.8)) +
    rect(-width / 2 + 5, -height + 5, width - 10, height - 10, 5, 'none', edge(violet.base, 2)) +
    each([[0.7, 0.34], [0.27, 0.2]], ([y, size]) => at(0, -height * (1 - y), disc(0, 0, width * size, radial('#5a48a8, #1c1044'), edge(neonPink.base, 3)) +
        disc(0, 0, width * size * 0.4, ballOf(neonPink), edge(neonPink.outline, 1.6))));

const monitor =
    rect(-58, -34, 116, 34, 7, faceOf(black), edge(black.outline, 2.8)) + rect(-53, -29, 106, 24, 5, 'none', edge(violet.base, 2)) +
    mirrored(disc(30, -17, 10, radial('#5a48a8, #1c1044'), edge(neonPink.base, 2.6)) + disc(30, -17, 4, ballOf(neonPink), edge(neonPink.outline, 1.4)));
export const giftOnSpeaker = monitor + at(0, -32, gift(neonBlue), 0.8);
export const openGiftOnSpeaker =
    monitor + at(0, -76, disc(0, 0, 50, radial('#fff6c0 .2, #ffd23e80 .5, #ffd23e00'))) + at(0, -32, giftBox(neonBlue), 0.8) +
    at(42, -92, giftLid(neonBlue), 0.7, 34) +
    each([[-28, -102, '#ff6fd0'], [-2, -116, '#ffd84a'], [18, -100, '#b98aff'], [-8, -94, '#5fe8ff']], ([x, y, colour]) => at(x, y, path(star(5, 9, 4.4, 1), colour)));

export const signStar = lit =>
    at(0, 4, path(star(5, 74, 38, 9), black.outline, faint(0.5))) + path(star(5, 74, 38, 9), faceOf(black), edge(lit ? neonPink.base : violet.dark, 6)) +
    path(star(5, 54, 28, 7), 'none', edge(lit ? '#ffe27a' : '#56409c', 6)) + (lit ? path(star(5, 54, 28, 7), 'none', edge('#fff', 2)) : '') +
    times(10, index => {
        const [radius, angle] = [index % 2 ? 36 : 62, (index * 36 * Math.PI) / 180];
        const [x, y] = [radius * Math.sin(angle), -radius * Math.cos(angle)];
        return lit ? disc(x, y, 10, radial('#fff3a6c0, #ffd23e00')) + disc(x, y, 4.6, '#fffbe0') : disc(x, y, 4.2, '#6a54ac');
    });
