// A tennis court in summer. What stands has its foot at 0,0.
import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { shirt, skirt, sunVisor } from '../../../../art/drawing/outfits.mjs';
import {
    at, ballOf, clip, disc, down, edge, faceOf, faint, gleam, group, line, material, materials, oval, path, placed, rect, rod, rounded, solid, times,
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
    group(path('M-50-200H50V-60H-50z', '#ffffff', faint(0.25)) + line(strings, '#f4f8ff', 2), clip(oval(0, -126, 37, 49, '#000'))) +
    oval(0, -126, 37, 49, 'none', edge(red.outline, 12)) + oval(0, -126, 37, 49, 'none', edge(red.base, 7.5)) + line('M-30-150q8-20 24-24', '#fff', 3, faint(0.8));

export const net = width =>
    line(times(Math.floor(width / 14), index => `M${index * 14}-50V0`) + 'M0-38H' + width + 'M0-26H' + width + 'M0-14H' + width, '#eef6ff', 1.8, faint(0.7)) +
    rect(0, -58, width, 10, 2, '#fff', edge('#9ab0c8', 1.8)) + placed(rod('M0 0V-62', navy.base, navy.outline, 6), [[0, 0], [width, 0]]);

export const umpire =
    rod('M-26 0-14-96M26 0 14-96M-22-34H22M-18-66H18', ivory.base, pine.outline, 4.5) + rect(-24, -104, 48, 10, 4, faceOf(pine), edge(pine.outline, 2.2)) +
    solid('M-16-104V-128Q0-142 16-128V-104z', navy, 2.2) + disc(0, -150, 14, '#ffd6b8', edge('#b06a4a', 2)) +
    solid('M-16-152Q-14-170 0-170T16-152L26-148H-14z', linen, 2) + line('M-5-148v.1M6-148v.1', '#3a1c1c', 3.6);

export const hedge = (width, height) => {
    const bumps = times(Math.ceil(width / 44) + 1, index => disc(index * 44, -height + (index % 2) * 5, 27, '#4aa04a'));
    return bumps + rect(-10, -height, width + 20, height, 0, down('#4aa04a, #2f7a3a')) +
        times(Math.ceil(width / 44) + 1, index => disc(index * 44 - 6, -height - 5 + (index % 2) * 5, 16, '#6cc05a', faint(0.6)));
};
export const ballBasket = solid('M-26-28H26L20 0H-20z', teal, 2.4) + line('M-14-26l4 24M0-26V-2M14-26l-4 24', teal.outline, 1.8) +
    placed(ball, [[-14, -34, 0.3], [2, -38, 0.32], [16, -33, 0.3]]);

const wear = { hat: sunVisor(linen, teal), clothes: shirt(linen) + skirt(teal) };
export const player = cook({ ...wear, mood: moods.winking, lean: 3,
    behind: left(arm([78, 124], [100, 80], hands.open, '', linen, teal)) + at(108, 84, racket, 0.92, 24) + arm([84, 126], [108, 72], hands.fist, '', linen, teal) });
export const server = cook({ ...wear, mood: moods.joyful, lean: -5, kick: 34,
    behind: left(arm([84, 96], [106, 22], hands.open, '', linen, teal)) + at(122, 34, racket, 0.96, 38) + arm([92, 112], [120, 26], hands.fist, '', linen, teal) });

// ---- the scoreboard: five numbers, 116 apart

export const scoreboard = lit => {
    const window = index => rect(20 +
        index * 116, 17, 104, 72, 12, lit ? down('#fffbd0, #ffe25a .5, #ffb82e') : down('#0c3a20, #1c5a34'), edge(lit ? '#fff' : '#0a2c18', 3.5));
    const bulbs = times(21, index => disc(16 + index * 29.4, 9.5, 3.4, lit ? '#fffbe0' : '#5a9a6a'));
    return rect(4, 8, 612, 98, 20, '#0a2c18') + rect(4, 3, 612, 97, 20, down('#58b868, #2c7a40'), edge('#0f4022', 4)) + bulbs + times(5, window);
};
export const cursor = solid(rounded([[44, 2], [86, 2], [65, 26]], 5), red, 3) + rect(8, 22, 114, 88, 18, 'none', edge(gold.outline, 13)) +
    rect(8, 22, 114, 88, 18, 'none', edge(gold.base, 7.5)) + line('M20 26H70', '#fff', 3, faint(0.8));
