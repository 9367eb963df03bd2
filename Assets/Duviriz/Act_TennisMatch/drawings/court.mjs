// A tennis court in summer. What stands has its foot at 0,0.
import { arm, cook, hairColours, hairstyles, hands, head, left, moods, running, skins } from '../../../../art/drawing/cook.mjs';
import { audience, cloudBank, porthole } from '../../../../art/drawing/festive.mjs';
import { shirt, skirt, sunVisor, sweatband } from '../../../../art/drawing/outfits.mjs';
import {
    across, at, ballOf, blur, clip, disc, down, edge, faceOf, faint, gleam, group, line, material, materials, oval, path, placed, radial, rect, rimmed,
    rod, round, rounded, seededRandom, sideOf, solid, times,
} from '../../../../art/drawing/screens.mjs';

const { gold, ivory, navy, pine, red, teal } = materials;
const felt = material('#f8ffb0', '#d8ee4a', '#a0bc1e', '#5e7410');
const linen = material('#ffffff', '#f8fbff', '#d0dcea', '#7a8db2');

// 64 across.
export const ball = disc(0, 0, 32, ballOf(felt), edge(felt.outline, 2.8)) +
    group(disc(-36, -14, 27, 'none', edge('#fff', 5)) + disc(36, 14, 27, 'none', edge('#fff', 5)), clip(disc(0, 0, 30.5, '#000'))) +
    gleam('M-22-8q4-11 14-15', 4, 0.9);

// Its grip ends at 0,0, and it reaches up to -178.
const strings = times(9, index => `M${-40 + index * 10}-190V-70M-50 ${-178 + index * 12}H50`);
export const racket =
    line('M0-8V-64', red.outline, 15) + line('M0-8V-64', red.base, 10) + line('M0-12V-40', '#fff', 10, 'stroke-dasharray="3 7" stroke-linecap="butt"') +
    line('M-2-62-18-84M2-62 18-84', red.outline, 9) + line('M-2-62-18-84M2-62 18-84', red.base, 5) +
    group(path('M-50-200H50V-60H-50z', '#ffffff', faint(0.25)) + line(strings, '#b4cfe8', 2.4), clip(oval(0, -126, 37, 49, '#000'))) +
    oval(0, -126, 37, 49, 'none', edge(red.outline, 12)) + oval(0, -126, 37, 49, 'none', edge(red.base, 7.5)) + line('M-30-150q8-20 24-24', '#fff', 3, faint(0.8));

const net = (width, height = 58) =>
    line(times(Math.floor(width / 13), index => `M${index * 13} ${8 - height}V0`) + times(4, index => `M0 ${-8 - index * 11}H${width}`), '#eef6ff', 1.8, faint(0.75)) +
    rect(0, -height, width, 11, 3, faceOf(linen), edge(linen.outline, 1.8)) + rect(width / 2 - 5, -height, 10, height, 0, '#fff', edge(linen.outline, 1.6)) +
    placed(rod(`M0 0V${-height - 4}`, navy.base, navy.outline, 7) + disc(0, -height - 6, 5.5, ballOf(gold), edge(gold.outline, 1.8)), [[0, 0], [width, 0]]);

// The umpire on the high chair, 200 high.
const umpire =
    oval(0, 0, 44, 6, '#12401e60') + rod('M-32 0-16-98M32 0 16-98M-27-30H27M-22-62H22', ivory.base, pine.outline, 5.5) +
    solid('M-24-102V-136Q0-156 24-136V-102z', navy, 2.6) + path('M-8-147 0-134 8-147z', '#fff') +
    at(0, -166, head({ hat: sunVisor(linen, navy), hair: hairColours.white, style: hairstyles.short, mood: moods.kind, skin: skins.tan }), 0.36) +
    rect(-32, -108, 64, 13, 5, faceOf(pine), edge(pine.outline, 2.6)) + rect(-36, -128, 9, 28, 4, faceOf(pine), edge(pine.outline, 2)) + rect(27, -128, 9, 28, 4, faceOf(pine), edge(pine.outline, 2));

const hedge = (width, height, seed = 3) => {
    const random = seededRandom(seed);
    const leaves = times(Math.ceil(width / 30) + 1, index => disc(index * 30, -height + random(-3, 5), 22, '#3f9e4a'));
    return round(leaves + rect(-20, -height, width + 40, height, 0, '#3f9e4a'), 7, '#0c4a24', 0.6, 0.4) +
        times(Math.ceil(width / 54), index => at(index * 54 + random(0, 30), -random(8, height), disc(0, 0, 4.5, ['#fff', '#ffd84a', '#ff9ac0'][index % 3]) + disc(0, 0, 1.6, '#e8960f')));
};
const ballBasket = oval(0, 1, 32, 5, '#12401e60') + placed(ball, [[-17, -36, 0.34], [1, -42, 0.36], [18, -35, 0.34]]) + solid('M-30-30H30L23 0H-23z', teal, 2.6, sideOf) +
    line('M-16-28l4 26M0-28V-2M16-28l-4 26', teal.outline, 2) + rect(-33, -34, 66, 8, 4, faceOf(teal), edge(teal.outline, 2.4));

// Mown in stripes that run into the depth.
const lawn = (width, top, bottom, step = 90) => {
    const [middle, spread, reach] = [width / 2, 1.55, Math.ceil(width / 2 / step)];
    const stripe = index => {
        const [from, to] = [(index - reach) * step, (index - reach + 1) * step];
        return index % 2 ? '' : path(`M${middle + from} ${top}H${middle + to}L${middle + to * spread} ${bottom}H${middle + from * spread}z`, '#8edc6a', faint(0.6));
    };
    return rect(-10, top, width + 20, bottom - top, 0, down('#58b854, #6cca58')) + times(2 * reach, stripe);
};
const parasol = colour => line('M0 0V-54', '#fff', 4) + path('M-44-48Q0-100 44-48z', '#fff') + path('M-44-48Q-30-80 0-74-14-62-15-48zM15-48Q14-62 0-74 30-80 44-48z', colour) + line('M-44-48Q0-100 44-48z', linen.outline, 2);

const wear = { hat: sunVisor(linen, teal), clothes: shirt(linen) + skirt(teal) };
export const player = cook({ ...wear, mood: moods.winking, lean: 3,
    behind: left(arm([78, 124], [100, 80], hands.open, '', linen, teal)) + at(108, 84, racket, 0.92, 24) + arm([84, 126], [108, 72], hands.fist, '', linen, teal) });
export const server = cook({ ...wear, mood: moods.joyful, lean: -5, kick: 34,
    behind: left(arm([84, 96], [106, 22], hands.open, '', linen, teal)) + at(122, 34, racket, 0.96, 38) + arm([92, 112], [120, 26], hands.fist, '', linen, teal) });

// Across the net, and eager.
const rival = left(cook({ hat: sweatband(linen, red), clothes: shirt(linen) + skirt(red), mood: moods.glad, lean: 7, legs: running, hair: hairColours.ginger, style: hairstyles.buns,
    behind: left(arm([84, 118], [104, 96], hands.open, '', linen, red)) + at(120, 60, racket, 0.94, 46) + arm([92, 126], [116, 56], hands.fist, '', linen, red) }));

// A ball that comes from the left along this course.
const flying = (x, y, scale, turn) => at(x, y, path('M-190 0Q-60-22 0-26V26Q-60 22-190 0z', across('#ffffff00, #f4ffb0c0')) + ball, scale, turn);

// ---- the court

const sky = (width, height, cloudsAt) => rect(-20, -200, width + 40, height + 200, 0, down('#3f9ee8, #a4dcff .7, #eafaff')) + placed(cloudBank(), cloudsAt);
export const courtHeader =
    rect(0, 0, 1600, 160, 0, down('#48a8ecd0, #b8e8ff, #eefcff')) + placed(cloudBank(), [[450, 40, 0.74], [1130, 34, 0.66], [1300, 66, 0.74], [60, 50, 0.7]]) +
    at(0, 184, audience({ width: 1600, rows: 4, haze: '#c8ecf0', far: 0.62, near: 0.34, size: 0.8 })) +
    rect(-10, 172, 1620, 34, 0, down('#2f8a4a, #1c6a38')) + line('M-10 173H1610', '#fff', 4) + at(0, 212, hedge(1600, 20)) + lawn(1600, 210, 272) +
    line('M250 222H1350L1520 272M250 222 80 272M800 222V272', '#fff', 5) + oval(800, 262, 330, 7, '#12401e40') + at(500, 260, net(600, 56)) +
    at(1100, 254, umpire, 0.86) + at(470, 256, ballBasket, 1) + at(96, 262, ballBasket, 1.15) +
    oval(1360, 262, 62, 7, '#12401e70') + at(1372, 144, rimmed(rival, '#fff', 2.4), 0.54) + flying(1226, 126, 0.42, 12) + at(1500, 264, ball, 0.36);

export const service =
    porthole(
        sky(560, 300, [[150, 110, 0.8], [420, 70, 0.9]]) + disc(410, 150, 30, '#fff6c0') +
            at(0, 300, audience({ width: 560, haze: '#c8ecf0', far: 0.6, size: 0.9, seed: 6 })) + rect(0, 286, 560, 40, 0, down('#2f8a4a, #1c6a38')) +
            line('M0 287H560', '#fff', 4) + at(0, 336, hedge(560, 22)) + lawn(560, 334, 460, 70) + line('M0 372H560', '#fff', 6),
        felt.base, '#0c3a1c',
    ) + oval(262, 498, 150, 15, '#0c3a1c70');
export const toss = flying(96, 58, 1.05, -104);

// The whole court, soft: 1600 by 1080, of which phones show the middle 720.
export const courtScene = () => {
    const stands =
        sky(1600, 400, [[240, 20, 1.7], [760, -50, 1.4], [1340, 30, 1.8]]) + disc(1060, 0, 60, '#fff6c0') + disc(1060, 0, 170, radial('#fff6c0a0, #fff6c000')) +
        at(0, 390, audience({ width: 1600, rows: 6, haze: '#c8ecf0', far: 0.66, size: 1.25 })) +
        rect(-20, 372, 1640, 70, 0, down('#2f8a4a, #1c6a38')) + line('M-20 374H1620', '#fff', 8) + at(0, 470, hedge(800, 26), 2);
    const things = at(200, 610, net(600, 64), 2) + at(120, 640, ballBasket, 2.2) + at(1480, 640, ballBasket, 2.2) +
        at(1330, 470, parasol('#f2564a'), 1.9) + at(250, 470, parasol('#35b0b6'), 1.9);
    return at(0, 180,
        group(stands, blur(2.4)) + lawn(1600, 466, 920, 110) + line('M330 520H1270L1640 880M330 520-40 880M800 520V900', '#fff', 11) + group(things, blur(2.4)) +
            rect(-20, -200, 1640, 1120, 0, radial('#fffff030 .3, #1a523000 .5, #0c3a1c90', 0.5, 0.5, 0.74)));
};

// ---- the scoreboard: five numbers, 114 apart around its middle

export const scoreboard = lit => {
    const window = index => rect(24 + index * 114, 13, 106, 49, 10, lit ? down('#fffbd0, #ffe25a .5, #ffb82e') : down('#0c3a20, #1c5a34'), edge(lit ? '#fff' : '#0a2c18', 3));
    return rect(4, 6, 602, 68, 18, '#0a2c18') + rect(4, 3, 602, 68, 18, down('#58b868, #2c7a40'), edge('#0f4022', 3.5)) + gleam('M24 8H586', 2.4) + times(5, window);
};
export const cursor = rect(8, 16, 112, 56, 14, 'none', edge(gold.outline, 12)) + rect(8, 16, 112, 56, 14, 'none', edge(gold.base, 7)) +
    line('M20 16H74', '#fff', 2.6, faint(0.8)) + solid(rounded([[46, 1], [82, 1], [64, 21]], 5), red, 2.6);
