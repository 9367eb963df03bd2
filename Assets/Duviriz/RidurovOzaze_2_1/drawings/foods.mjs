// The food, in layers. A folded tortilla has a back and a front, and its fillings lie between the two.
import {
    at, byLevel, clip, contact, disc, down, each, edge, faint, gleam, group, line, mottled, oval, path, polar, radial, rect, rod,
    rounded, seededRandom, strewn, times, wavyDisc,
} from '../../../../art/drawing/index.mjs';

// Strewn, and each piece turned another way.
export const tossed = (places, ...piece) => strewn(places.map(([x, y, turn = x * 7]) => [x, y, turn]), ...piece);

// ---- small things

export const leaf = path('M0 6C-9 5-10-3-5-3-6-10 6-10 5-3 10-3 9 5 0 6z', '#4fb838', edge('#25701c', 1)) + line('M0 5v-8', '#a6e67a', 1);
const dice = (light, base, outline) => rect(-5.5, -5, 11, 10, 3, down(`${light}, ${base} .6`), edge(outline, 1.1)) + gleam('M-2.5-2.3h3', 1.5, 0.7);
export const tomato = dice('#ff7a60', '#ee2a22', '#9c1414');
export const onion = dice('#fff', '#f6e6f6', '#b87cba');
export const pineapple = dice('#fff6a0', '#ffd62e', '#c08a0a');
export const jalapeno = disc(0, 0, 7.5, '#3f9e2c', edge('#1f6016', 1.1)) + disc(0, 0, 4.6, '#cfe88a') + line('M-2-1h0M2-1h0M0 2h0', '#5f9e2c', 2.2);
export const lime =
    path('M-17 0a17 15 0 0 0 34 0z', '#4fae2c', edge('#27701a', 1.3)) + path('M-14 0a14 11.5 0 0 0 28 0z', '#c9ee6a', edge('#f4ffd6', 1.3)) +
    line('M0 0v11M0 0l-9 8M0 0l9 8', '#f4ffd6', 1.2);
export const chilli =
    line('M-17-2q-5-1-6-6', '#3f9632', 3) + path('M-16-6C-4-8 4 2 20-6 14 8-6 10-17 3z', down('#ff6a52, #d01c1c'), edge('#8c1010', 1.2)) + gleam('M-12-3q6 0 10 2', 1.6);

// ---- tortillas

const doughs = {
    raw: { paint: '#fffae2 .6, #fbecbc', rim: '#d2b070', spots: '#f3dfa4' },
    warm: { paint: '#fff0b4 .6, #f9db88', rim: '#cfa050', spots: '#ecc06a' },
    toasted: { paint: '#ffe48c .6, #fac858', rim: '#bd7c22', spots: '#c9782a' },
    fried: { paint: '#ffd44e .4, #f7a422', rim: '#b0600e', spots: '#d9761a' },
    burnt: { paint: '#74431f .4, #3a1e0e', rim: '#1e0f08', spots: '#24120a' },
};

const baked = (outline, { paint, rim, spots }) => path(outline, radial(paint, 0.42, 0.35, 0.7), edge(rim, 1.5)) + path(outline, spots, mottled('.17 .21', 0.4, 6), faint(0.8));
const embers = line('M-22-6l12 5 5-7M6 8l11-4 10 5', '#ff7a2e', 1.5, faint(0.8));

const round = wavyDisc(47, { waves: 9, depth: 0.025 });
const tortilla = dough => at(0, 3, path(round, dough.rim, edge(dough.rim, 1.2))) + baked(round, dough) + gleam('M-37-8q7-10 22-14', 2.2, 0.5);
export const rawTortilla = tortilla(doughs.raw);

const shellBack =
    oval(4, 18, 52, 8, '#4a2410', faint(0.35)) +
    path('M-42 21C-62 16-56-44-6-46 22-47 42-28 46 4z', down('#fbd070, #dc9432 .45, #a85c1a'), edge(doughs.toasted.rim, 1.6)) +
    line('M-50-2C-48-26-30-43-6-43.5 12-44 26-35 35-22', '#ffeaa6', 2.2);

const frontOutline = 'M-42 21C-34 20-36-18 8-21 36-23 54-4 54 13q0 5-6 5z';
const charred = { ...doughs.toasted, spots: '#a85a1c' };
const shellFront = lv =>
    baked(frontOutline, lv > 1 ? charred : doughs.toasted) +
    group(line('M-44 22L56 18', '#d98a28', 9, faint(0.45)) + (lv > 1 ? line('M-22 16L0-16M-2 16l22-32M18 15l18-26', '#a85a1c', 4, faint(0.5)) : ''), clip(path(frontOutline, '#000'))) +
    gleam('M-25 2Q-15-16 8-17.5', 2.4, 0.65) + (lv > 2 ? at(40, 17, lime, 0.85, -14) : '');

// ---- fillings, along the shell's opening

const opening = [[-41, 7], [-38, -8], [-30, -21], [-17, -30], [-1, -34], [15, -33], [29, -27], [40, -16], [-28, -5], [-18, -16], [-3, -21], [14, -22]];

export const meatSlice =
    path(rounded([[-14, -2], [-8, -9], [1, -6], [12, -9], [14, 2], [6, 8], [-2, 5], [-11, 8]], 2.5), down('#cc6428, #963814 .55, #64200c'), edge('#4a180a', 1.2)) +
    line('M-8-5l7 2 9-2', '#f7a860', 1.7) + line('M-7 3h0M1 1h0M8 2h0', '#4a180a', 2.4, faint(0.7));

const meat = lv =>
    tossed(opening, meatSlice, 1.05) + (lv > 1 ? tossed([[-37, -12], [-12, -32], [22, -31]], pineapple, 0.9) : '') +
    (lv > 2 ? line('M-42 2l9-6-1-14 13 1 3-14 11 7 9-10 8 9 12-4 4 11 9 2', '#fff6e4', 3) : '');

export const shrimp =
    path('M9 7l10 4-1-8 6-5-11-1z', '#f4542e', edge('#a82c14', 1.1)) +
    path('M-8 12C-22 4-16-15 0-15 12-15 18-6 15 3L8 5C8-2 4-5 0-5-6-4-7 2-2 6q1 7-6 6z', radial('#fff0e4, #ffb096 .55, #fa8062', 0.45, 0.6, 0.65), edge('#b8401e', 1.2)) +
    line('M-14-1l8 1M-9-11l5 6M2-14l-1 8M11-9l-5 5', '#fff3ea', 1.6);

const shrimps = lv =>
    line('M-41 10Q-36-24 2-25 28-25 40-12', '#f6f0d2', 17) + line('M-44 8l6-8M-36-12l8-4M-14-24h9M16-25l8 3', '#b560bc', 2.6) +
    tossed([[-36, -5, -58], [-19, -24, -28], [6, -30, 0], [30, -22, 32]], shrimp, 1.12) +
    (lv > 1 ? line('M-44-12h0M-27-33h0M-18-37h0M2-42h0M12-41h0M34-34h0', '#3f9632', 3.6) : '') + (lv > 2 ? tossed([[-32, -17], [-9, -29], [18, -29]], pineapple, 0.75) : '');

export function shreds(places, lv) {
    const random = seededRandom(3);
    const colours = [['#ffa81e', '#ffc63a'], ['#ffa81e', '#fffbe8'], ['#ff8a1a', '#fffbe8', '#ffc63a']][lv - 1];
    const shred = ([x, y], index) => at(x + random(-5, 5), y + random(-4, 4), line('M-8 1q8-5 16 0', '#b8620a', 6) + line('M-8 1q8-5 16 0', colours[index % colours.length], 4), 1, random(-80, 80));
    return times(3, () => each(places, shred));
}

const frill = path('M-14 8C-22 0-16-8-10-7-10-16 2-17 4-10 12-15 20-6 14 0 19 6 12 11 8 10z', radial('#c2f27a, #58bc32', 0.5, 0.7, 0.7), edge('#2c7a1c', 1.2)) + line('M0 8V-6M0 3l-8-5M0 3l8-6', '#e2fab0', 1.3);
export const lettuce = places => tossed(places, frill);

// It lies around the filling, which must stay visible: that is all that tells two tacos apart.
const salsa = lv =>
    tossed([[-50, -14], [-39, -34], [-18, -46], [6, -49], [28, -42], [45, -26]], tomato, 1.05) +
    (lv > 1 ? tossed([[-46, -25], [-6, -50], [38, -35]], onion, 0.7) : '') + (lv > 2 ? at(-14, 28, chilli, 0.9, 6) : '');

// ---- quesadillas

function wedge(dough, filling, bars) {
    const top = 'M-4 20L-40-12Q0-34 40-12z';
    const cut = 'M-40-8L-4 24 40-8';
    const drips = line('M-26 4v8M-12 16v9M10 14v10M26 2v8', filling, 6.5);
    return (
        at(0, 10, path(top, dough.rim, edge(dough.rim, 4)) + path(top, radial(dough.paint))) + line(cut, '#b8620a', 9.5) + line(cut, filling, 7.5) + (bars ? drips : '') +
        baked(top, dough) + (bars ? group(line('M-36 2l34-30M-22 12l46-40M-10 22l48-42', bars, 4.5, faint(0.85)), clip(path(top, '#000'))) : '')
    );
}

const quesadilla = (...look) => at(-17, -9, wedge(...look), 0.92, 14) + at(17, 1, wedge(...look), 0.92, -12);
const garnishes = ['', tossed([[12, -6], [26, -4], [-24, -14]], leaf), tossed([[8, -4], [-24, -14]], jalapeno) + oval(24, -7, 11, 7, '#fffdf4', edge('#c9a988', 1.2)) + at(25, -12, tomato, 0.8, 20)];

// ---- nachos

const triangle = rounded([polar(21, 0), polar(20, 125), polar(20, 235)], 4);
const chip = dough => at(0.8, 2, path(triangle, dough.rim)) + baked(triangle, dough) + gleam('M-2-13l-9 17', 1.6, 0.5);
const floating = [[-20, -10, 20], [12, -12, -30], [-30, 6, 70], [29, 2, 10], [-1, 8, 50]];
const frying = dough => at(0, 0, tossed(floating, chip(dough), 0.92), '1 .78');
const piled = [[-14, -30, -14], [14, -31, 18], [-31, -14, -36], [32, -14, 38], [0, -18, 60], [-20, -3, 10], [20, -2, -16], [0, 4, 4]];

const cheeseSauce = line('M-32-10q8-14 14-4t12-8 12 2 12-4 12 12', '#c9740e', 8) + line('M-32-10q8-14 14-4t12-8 12 2 12-4 12 12', '#fff0b0', 5.5);
const nachos = lv =>
    tossed(piled, chip(doughs.fried)) + (lv > 1 ? cheeseSauce : '') + (lv > 2 ? tossed([[-29, -3], [29, -2], [-16, -32], [18, -32]], tomato, 0.85) : '');

const dollop = 'M-28 3c-7-11 2-19 9-19 0-11 13-16 20-11 9-4 19 2 18 12 9 1 14 11 8 18-9 9-46 10-55 0z';
export const guacamole = lv =>
    at(0, 4, path(dollop, '#7a3a08', faint(0.45))) + path(dollop, radial('#e6f896, #98d048 .45, #5a9a28 .85, #3f7c1c', 0.4, 0.22, 0.82), edge('#2a5c14', 1.8)) +
    line('M-19-7q7 6 16 2M3-18q9 1 9 9M2 3q10 1 17-5', '#48821f', 2.2) +
    line('M-20-1l2 1M-7-11h2M13-14l2 1M19-2h1M-5 4l2-1', '#ecf8a8', 4) + line('M-11-3h0M1-9h0M12-4h0M-14-12h0M22 3h0M7 5h0', '#2c6416', 2.6) + gleam('M-12-19q4-5 11-5', 2.4) +
    (lv > 1 ? tossed([[-14, -1], [14, -9], [-3, -13]], tomato, 0.62) : '') + (lv > 2 ? at(3, -28, leaf, 1.2, 12) + tossed([[2, 0], [-17, -11]], onion, 0.58) : '');

// ---- agua fresca. A glass stands on 0,0.

export const melon = path('M-19 0a19 18 0 0 0 38 0z', '#3f9e3a', edge('#1f6420', 1.3)) + path('M-15 0a15 13.5 0 0 0 30 0z', '#ff5a68', edge('#f2ffd8', 1.8)) + line('M-7 4v1M0 7v1M7 4v1', '#3a1a1a', 2.2);
export const juice = down('#ff7c96, #f23562 .5, #cf1a52');
export const ice = rect(-7, -7, 14, 14, 4, '#ffffffa0', edge('#ffffffcc', 1.2));

function glass(lv, depth) {
    const side = 'M-28-68l5 64a23 9 0 0 0 46 0l5-64z';
    const drink = rect(-30, -depth, 60, depth + 2, 0, juice) + oval(0, -depth, 28, 9, '#ff9cae');
    const isFull = depth > 50;
    const straw = rod('M-5-58l-8-32-11-4', '#fff', '#14908e', 4) + line('M-6-63l-1-4M-9-74l-1-4M-12-85l-1-4', '#22bfb0', 4);
    return (
        contact(2, 1, 33, 12) + path(side, '#e4f6ffcc') + oval(0, -68, 28, 10, '#cfe6f6') + oval(0, -4, 22, 8, '#b8daf0') +
        (depth ? group(drink, clip(path('M-26-70l5 62a21 8 0 0 0 42 0l5-62z', '#000'))) : '') +
        (isFull ? tossed([[-8, -40], [9, -30]], ice) : '') + path(side.slice(0, -1), 'none', edge('#4f80b8', 1.6)) + gleam('M-19-52l3 42', 4, 0.65) +
        oval(0, -68, 28, 10, 'none', edge(['#3a62d4', '#1cae9c', '#e8a418'][lv - 1], 3.5)) +
        (isFull ? straw + ['', at(25, -72, lime, 0.9, 205), at(24, -78, melon, 1.05, 30)][lv - 1] : '')
    );
}

export const foods = {
    tortilla_raw: rawTortilla,
    tortilla_warm: tortilla(doughs.warm),
    tortilla_toasted: tortilla(doughs.toasted),
    tortilla_burnt: tortilla(doughs.burnt) + embers,
    shell_back: shellBack,
    shell_front: byLevel(shellFront),
    meat: byLevel(meat),
    shrimps: byLevel(shrimps),
    cheese: byLevel(lv => shreds(opening, lv)),
    lettuce: lettuce([[-51, -6, -80], [-45, -29, -50], [-27, -45, -26], [-2, -51, 0], [23, -47, 24], [43, -31, 52], [50, -12, 80]]),
    salsa: byLevel(salsa),
    quesadilla_raw: quesadilla(doughs.warm, '#ffe08a'),
    quesadilla: byLevel(lv => quesadilla(doughs.toasted, '#ffa818', '#94480f') + garnishes[lv - 1]),
    quesadilla_burnt: quesadilla(doughs.burnt, '#7a4210', '#140a04') + embers,
    chips_raw: frying(doughs.warm),
    chips_fried: frying(doughs.fried),
    chips_burnt: frying(doughs.burnt) + embers,
    nachos: byLevel(nachos),
    guacamole: byLevel(lv => at(0, -14, guacamole(lv), 0.98)),
    glass: byLevel(lv => glass(lv, 0)),
    glass_half: byLevel(lv => glass(lv, 32)),
    agua: byLevel(lv => glass(lv, 60)),
};
