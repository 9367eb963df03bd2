// The food, in layers. Each topping has its own places on a pizza, so that no two hide each other.
import {
    across, at, byLevel, clip, contact, disc, down, edge, faint, flat, gleam, group, line, mottled, oval, path, polar, radial, ring,
    rod, seededRandom, strewn, tilt, times, wavyDisc,
} from '../../../../art/drawing/index.mjs';

// ---- pizzas

function pizzaOf({ crust, rim, blisters, sauce }, topping) {
    return (
        flat(0, 5, 58, rim, edge(rim, 1.4)) + flat(0, 3.5, 57.5, crust.split(', ').at(-1)) +
        path(wavyDisc(58, { waves: 9, depth: 0.025 }), radial(crust), edge(rim, 1.3)) +
        flat(0, 0, 56, blisters, mottled('.13 .2', 0.4), faint(0.8)) +
        flat(0, 0, 48, sauce, edge(rim, 0.8)) + topping + gleam('M-51-9q9-15 30-20', 2.5, 0.6)
    );
}

const melted = (cheese, browned) =>
    path(wavyDisc(42, { waves: 9, depth: 0.13, seed: 5 }), radial(cheese)) + flat(0, 0, 39, browned, mottled('.12 .2', 0.43, 8), faint(0.75));

function grated() {
    const random = seededRandom(3);
    return times(80, index => {
        const [x, y] = polar(4.6 * Math.sqrt(index), index * 137.5);
        return at(x, y * tilt, line('M-4 0h8', index % 3 ? '#ffeeaa' : '#fffbe8', 2.8), 1, random(-50, 50));
    });
}

const raw = pizzaOf({ crust: '#fff8e6 .85, #f7e3bc', rim: '#cfac74', blisters: '#fff', sauce: '#ee4a34' }, grated());
const rising = pizzaOf({ crust: '#ffeebe .85, #f5cf8a', rim: '#c4914a', blisters: '#efc078', sauce: '#e8432c' }, melted('#fff6d4, #ffeeb0', '#f5825a'));
const baked = pizzaOf({ crust: '#ffd98a .82, #f5b658 .93, #de8f34', rim: '#9a531a', blisters: '#b8641e', sauce: '#dd3620' }, melted('#fff0a8, #ffd75e', '#f5a434'));
const burnt =
    pizzaOf({ crust: '#6b3c1c .8, #2e170c', rim: '#1e0f08', blisters: '#1e0f08', sauce: '#3d160c' }, melted('#8a5a2c, #5e3618', '#24120a')) +
    line('M-26-6l14 6 6-8M8 10l12-5 12 6', '#ff7a2e', 1.5, faint(0.8));

const cuts = line(times(3, index => {
    const [x, y] = polar(46, index * 60 + 30);
    return `M${x} ${y * tilt}L${-x} ${-y * tilt}`;
}), '#c9701e', 1.3, faint(0.6));
const mozzarella = ring(28, 6, (x, y) => at(x, y, path(wavyDisc(9, { waves: 4, depth: 0.14 }), '#fffdf2', edge('#f0cf8a', 0.8))));
const seededCrust =
    ring(53, 34, (x, y, index) => at(x, y + (index % 2 ? 1 : -1), line('M-1 0h2', '#fffbe8', 1.7), 1, index * 70)) +
    ring(42, 6, (x, y) => oval(x, y, 5.5, 3.6, '#ffb020', edge('#dd6c14', 1)));

// ---- toppings

export const salamiSlice =
    oval(0, 1.5, 12.5, 8.5, '#5e0c1a') + oval(0, 0, 12.5, 8.5, radial('#e4443e, #b01a2a', 0.4, 0.35, 0.7), edge('#660e1c', 1.2)) +
    line('M-6-1h0M-1-4h0M5-2h0M1 3h0M-4 4h0M7 2h0', '#ffd8c8', 2.3);
const chilli = oval(0, 0, 4.5, 3, 'none', edge('#8a1a10', 3.6)) + oval(0, 0, 4.5, 3, 'none', edge('#ff7a2e', 2));
const ham = path('M-12 2q0-9 8-7 4-6 9-1 9 0 7 7-3 7-12 6-10 1-12-5z', down('#ffb4ac, #e8606a'), edge('#9c2434', 1)) + line('M-7 1q4-5 8-1t7-1', '#fff0e8', 1.6);

const salami = lv =>
    strewn([[0, -18], [-31, -6], [31, -6], [-19, 14], [19, 14]], salamiSlice) +
    (lv > 1 ? at(0, -1, lv > 2 ? ham : salamiSlice) : '') + (lv > 2 ? strewn([[0, -19], [-31, -7], [31, -7]], chilli) : '');

// The foliage of the house. It grows upwards from 0,0.
export const leaf = (tone = 1) =>
    path('M0 0C-10-4-9-16 0-23 9-16 10-4 0 0z', across(['#4f9e3a, #2c7330', '#8fdc50, #3fa02e'][tone]), edge('#1f5c22', 0.9)) +
    line('M0-1v-16M0-6l-4-4M0-9l4-4', ['#7cc25a', '#d2f5a0'][tone], 0.9);

// Basil has a bright half and a dark one, so that it stands out from pale cheese and from dark salami.
const basilLeaf =
    path('M-14 1C-9-10 7-11 15-2 8 10-8 11-14 1z', down('#3d9c30, #1d6c27'), edge('#0e4819', 2)) + path('M-13 .5C-8-9 7-10 14-2 5 0-4 1-13 .5z', down('#c8f67c, #78cc3e')) +
    line('M-12 .6q14 1 25-2.3M-3 .5l4-5M5-.5l4-4', '#f2ffcc', 1.1);
export const basilTip = at(0, -12, basilLeaf, '.84 1.12', -86);
export const sprig = strewn([[0, 0, -68], [0, 0, 64]], basilTip, 0.72);
const pineNuts = line('M-9-12l3-1M8-12l3 1M-24 4l3 1M22 5l3-1', '#fff6dc', 3);

const basil = lv =>
    strewn([[-17, -14, 25], [17, -14, -25], [-32, 8, -20], [32, 8, 20], [0, 17]], basilLeaf, 0.93) +
    (lv > 1 ? at(0, 2, sprig, lv > 2 ? 1.1 : 0.85) : '') + (lv > 2 ? pineNuts : '');

const oliveRing = (skin, shine) => oval(0, 1, 5, 3.6, 'none', edge('#150c1e', 4.6)) + oval(0, 0, 5, 3.6, 'none', edge(skin, 3.6)) + line('M-5-1q1-3 5-3', shine, 1.1);
export const olive = (colours = '#8a6c9e, #3a2650 .5, #1c1028') => oval(0, 0, 9, 6.8, radial(colours, 0.35, 0.3, 0.75), edge('#150c1e', 0.9)) + gleam('M-5-2q1-2 4-2', 1.4, 0.7);
export const onionRing = oval(0, 0, 10, 6, 'none', edge('#8a2f8a', 3.2)) + oval(0, 0.3, 9, 5.2, 'none', edge('#f7dcf7', 1.3));

const olives = lv =>
    (lv > 1 ? strewn([[-20, -1], [20, -1], [0, 12]], onionRing) : '') +
    strewn([[-24, -18], [24, -18], [-9, -8], [10, -8], [-40, 3], [40, 3], [-15, 4], [15, 4], [-9, 22], [9, 22]], oliveRing('#35224a', '#a58cc0')) +
    (lv > 2 ? strewn([[-3, 5, -20], [4, 9, 20]], olive(), 0.85) : '');

// ---- spaghetti

function nest(radius) {
    const random = seededRandom(7);
    const strand = index => {
        const size = radius * (1 - index / 13);
        const [x, y] = [random(-3, 3), -index * radius * 0.04];
        return at(x, y, flat(0, 0, size, '#e8ac38', edge('#b8781a', 5)) + flat(0, 0, size, 'none', edge(index % 2 ? '#ffe58e' : '#ffd866', 3.2)), 1, random(-11, 11));
    };
    return times(12, strand);
}

const looseEnds = rod('M-34 6q-18 8-6 14t26 3M30 10q18 2 14-10', '#ffe07c', '#b8781a', 2.2);
const parmesan = line('M-12-22l4 1M2-27l4-1M9-19l4 2M-3-17l3-1M-18-14l3 1M16-12h3', '#fff6d4', 2.2);
export const meatball = disc(0, 0, 8.5, radial('#b86a3a, #7a3618 .7, #5a240e', 0.35, 0.3, 0.8), edge('#421a08', 1)) + line('M-3-3h0M3 1h0M-2 3h0', '#d9925a', 1.6);

const ladled = 'M-29-12C-30-22-15-28 0-28S30-22 29-12C29-6 22-5 20-8 20 1 12 2 12-5 8-2 2-2-1-4-5-2-9-2-11-4-11 5-19 4-19-5-23-4-29-6-29-12z';
const sauce = lv =>
    path(ladled, radial('#ff8054, #ee4226 .45, #c02212', 0.42, 0.2, 0.8), edge('#84140c', 1.6)) +
    line('M-19-12h2M-6-9h3M9-12l2-1M5-22h3M-10-20l2-1M21-14h1', '#a81c10', 3.6) + gleam('M-18-19q5-4 12-5', 2, 0.75) +
    (lv > 1 ? parmesan : '') + (lv > 2 ? strewn([[0, -29], [-9, -20], [9, -19]], meatball) : '');

const prawnBack = 'M9-6C4-15-11-13-11-1-11 8-3 11 4 9';
export const prawn =
    path('M3 9l10-6 1 6-2 6z', '#f2563a', edge('#a8321a', 1)) + line(prawnBack, '#a8321a', 11) + line(prawnBack, '#ff8f62', 8.8) +
    line('M2-14l-1 7M-7-12l4 6M-14-4l7 1M-12 6l6-4M-4 12l2-6', '#ffe6d4', 1.6);
export const mussel =
    path('M-13 4C-9-8 8-11 13-3 15 6-2 10-13 4z', down('#4a5490, #1d2044'), edge('#12142c', 1)) + oval(2, -1, 7, 4, '#ffab4a', edge('#d9e2f7', 1.2));

const seafood = lv =>
    (lv > 1 ? strewn([[-19, 19, 200], [20, 19, -20]], mussel) : '') + strewn([[-35, 2, -10], [0, 13, -70]], prawn) + at(35, 2, prawn, '-1 1', 10) +
    (lv > 2 ? at(32, -19, lemonSlice, 0.85) + at(-31, -17, mussel, 1, 30) : '');

// ---- lemonade. A glass stands on 0,0.

export const lemon =
    path('M-21 0q3-2 4-5C-11-17 11-17 17-5q1 3 4 5-3 2-4 5C11 17-11 17-17 5q-1-3-4-5z', radial('#fffab0, #ffdf2e .5, #eeae14', 0.38, 0.3, 0.8), edge('#a8740a', 1.3)) +
    gleam('M-10-5q4-5 11-5', 2, 0.7);
export const lemonSlice =
    disc(0, 0, 12, '#fffbe0', edge('#e0a80f', 2.4)) + disc(0, 0, 9, '#ffe448') + times(3, index => at(0, 0, line('M-9 0h18', '#fffbe0', 1.3), 1, index * 60));

const tumbler = 'M-22-58l5 54q17 10 34 0l5-54z';

function glass(filled, contents = '') {
    const surface = -4 - 46 * filled;
    const juice = path(`M-24 ${surface}h48V6h-48z`, down('#fff068, #ffc81e')) + oval(0, surface, 21, 6.5, '#fff9b8');
    return (
        contact(2, -1, 25, 10) + path(tumbler, '#dff3ffc0') + oval(0, -58, 22, 7.5, '#f0faffd0') +
        (filled ? group(juice, clip(path(tumbler, '#000'))) : '') +
        line('M-22-58l5 54q17 10 34 0l5-54', '#4f8cb4', 1.8) + oval(0, -58, 22, 7.5, 'none', edge('#4f8cb4', 1.6)) + contents + gleam('M-15-46l3 36', 3.2, 0.8)
    );
}

function lemonade(lv) {
    const colour = ['#3673cf', '#f2564a', '#ee637c'][lv - 1];
    const straw = rod('M-3-50l-6-24-9-4', '#fff', colour, 2.6) + line('M-4-55l-1-4M-7-65l-1-4', colour, 3);
    const ice = strewn([[-4, -34, 15], [7, -22, -20]], path('M-6-6h12v12h-12z', '#ffffff88', edge('#fff', 1.2)));
    const syrup = path('M-18.4-26l2.2 21.5q16 9 32.4 0l2.2-21.5z', down('#ff5f7a00, #ff4f6e'));
    return glass(1, (lv > 2 ? syrup + at(4, -53, sprig, 0.9) : '') + (lv > 1 ? ice : line('M4-16h0M9-30h0M-3-26h0', '#fffbe0', 3.5)) + straw + at(19, -57, lemonSlice));
}

export const foods = {
    pizza_raw: raw,
    pizza_rising: rising,
    pizza_baked: baked,
    pizza_burnt: burnt,
    pizza: [baked + cuts, baked + cuts + mozzarella, baked + cuts + mozzarella + seededCrust],
    salami: byLevel(salami),
    basil: byLevel(basil),
    olives: byLevel(olives),
    spaghetti_dry: times(11, index => at(0, 6, rod('M0 0v-46', '#ffdc78', '#c48a24', 1.2), 1, (index - 5) * 6 + 10)),
    spaghetti_soft: at(0, 3, nest(33), '1 .6') + line('M-28-4h0M24 8h0M30-5h0M-14 12h0', '#fff', 6, faint(0.85)),
    nest: nest(23),
    spaghetti: looseEnds + at(0, 2, nest(38)),
    sauce: byLevel(sauce),
    seafood: byLevel(seafood),
    glass: glass(0),
    glass_half: glass(0.5),
    glass_full: glass(1),
    lemonade: byLevel(lemonade),
};
