// Things of the beach and the harbour. They stand on 0,0, and are about 130 high.
import {
    at, ballOf, clip, disc, down, each, edge, faceOf, faint, gleam, glow, group, line, material, materials, oval, path, polar, rect,
    round, sideOf, solid, star, times,
} from './screens.mjs';

const { china, gold, ivory, pink, red, teal, wood, yellow } = materials;

export const surfboard = (paint = teal, second = yellow) => {
    const board = 'M0-150C34-110 34-34 18 0H-18C-34-34-34-110 0-150z';
    return round(path(board, faceOf(ivory)) + group(
        path('M-40-150H40V-96L-40-66z', faceOf(paint)) + path('M-40-58 40-88v14L-40-44z', second.base) + path('M-40-34 40-64V4H-40z', faceOf(pink)), clip(path(board, '#000'))) +
        line(board, paint.outline, 2.8), 6, '#0c3a5a') + line('M0-140V-4', '#fff', 2.4, faint(0.7)) + gleam('M-18-96q2-20 10-32', 5, 0.8) +
        at(0, -108, path(star(5, 14, 7, 2.5), '#fff'));
};

export const lighthouse = () => {
    const tower = 'M-26-92h52L38 0h-76z';
    return solid('M-62 4q8-22 30-18 12-12 34-8 22-8 34 8 22 0 28 18z', material('#a8b4cc', '#7f8cae', '#596488', '#363e60'), 2.4) +
        round(path(tower, china.light) + group(each([-84, -48, -12], y => path(`M-50 ${y}H50v18H-50z`, faceOf(red))), clip(path(tower, '#000'))) + line(tower, red.outline, 2.6), 6, '#5a0c3a') +
        path('M-8 0v-16q8-10 16 0V0z', wood.dark, edge(wood.outline, 2)) + rect(-5, -66, 10, 13, 5, '#4a3a6a', edge(red.outline, 1.6)) +
        rect(-34, -98, 68, 9, 3, faceOf(red), edge(red.outline, 2.2)) + rect(-18, -124, 36, 27, 3, faceOf(material('#fffde0', '#fff09a', '#ffc83a', '#8a5a08')), edge(red.outline, 2.2)) +
        line('M-6-124v26M6-124v26', red.outline, 2) + glow(0, -111, 30, 30, '#fff6b0') + solid('M-24-122Q-18-144 0-148 18-144 24-122z', red, 2.4) + disc(0, -150, 4.5, ballOf(gold), edge(gold.outline, 1.8));
};

// Around its middle, 130 across.
export const shipsWheel = (timber = wood) =>
    round(times(8, index => at(0, 0, rect(-4.5, -56, 9, 56, 3, sideOf(timber), edge(timber.outline, 2)) + solid('M-5-50q-4-12 5-18 9 6 5 18z', timber, 2.2, sideOf), 1, index * 45)) +
        disc(0, 0, 40, 'none', edge(timber.outline, 17)) + disc(0, 0, 40, 'none', edge(timber.base, 12.5)) + disc(0, 0, 42, 'none', edge(timber.light, 3)), 4, '#2a0c00') +
    times(8, index => disc(...polar(40, index * 45 + 22.5), 3, gold.base, edge(gold.outline, 1.2))) +
    disc(0, 0, 16, ballOf(gold), edge(gold.outline, 2.6)) + path(star(5, 10, 5, 2), '#fff6c0', edge(gold.dark, 1));

// Filled with fruit: half a pineapple.
export const pineappleBowl = inside => {
    const shell = 'M-70-52H54Q50 0-8 0T-70-52z';
    const leaf = (turn, length) => at(50, -40, solid(`M0-8Q${length * 0.6}-14 ${length} 0 ${length * 0.6} 10 0 8z`, material('#c8f08a', '#74c840', '#3f9632', '#27661f'), 2.2), 1, turn);
    return leaf(-52, 46) + leaf(18, 44) + leaf(-34, 58) + leaf(0, 56) + leaf(-16, 62) + oval(-8, -52, 62, 15, down('#c8860c, #ffe27a'), edge('#9a5a08', 2.4)) + at(-8, -54, inside) +
        round(path(shell, faceOf(material('#ffd870', '#f5a52a', '#c8700c', '#8a4a08'))) + group(line(times(9, index => `M${-110 + index * 22}-60l60 70M${-60 + index * 22}-60l-60 70`), '#a85a08', 2.4, faint(0.6)), clip(path(shell, '#000'))) +
            line(shell, '#8a4a08', 2.6), 5, '#7a3400');
};

const flower = petal => times(5, index => at(0, 0, oval(0, -9, 6.5, 8.5, petal), 1, index * 72)) + disc(0, 0, 5, '#fff3b0');
// A bird to swim on.
export const flamingoFloat = () =>
    round(solid('M34-54C20-84 58-96 52-118 46-136 18-130 18-112L4-108Q4-140 34-144 70-146 72-112 72-92 58-78 52-66 62-46z', pink, 2.6), 6, '#8a1c4a') +
    solid('M20-122Q0-122-6-102 0-94 8-100 14-104 22-108z', material('#ffffff', '#fff0e0', '#f0c8a8', '#8a5a4a'), 2.2) + path('M-6-103Q-6-92 2-94 8-98 11-104 2-110-6-103z', '#3a2a3a') +
    disc(36, -122, 5, '#3a1c2c') + disc(34.5, -124, 1.8, '#fff') +
    round(oval(0, -28, 76, 30, faceOf(pink), edge(pink.outline, 2.8)), 8, '#8a1c4a') + oval(0, -36, 38, 11, '#4ab4e8', edge(pink.outline, 2.4)) +
    gleam('M-60-30q8-14 28-19', 5, 0.75) + solid('M-84-44q18-20 38-4-4 14-22 12-12 4-16-8z', pink, 2.2) + at(40, -18, flower('#fff')) + at(-22, -10, flower('#ffe27a'), 0.8);
