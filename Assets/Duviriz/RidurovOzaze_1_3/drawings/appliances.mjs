// What stands on the worktop beside the oven, at each upgrade level. Bodies are drawn on the stage, and looks around their slot.
import {
    at, ballOf, block, bowl, byLevel, contact, cylinder, dashed, disc, down, each, edge, faint, flat, gleam, glow, group, heap,
    knob, line, materials, mottled, oval, path, pattern, plate, quad, radial, rect, ring, rod, rounded, sideOf, sparkle, spout,
    star, times, topOf,
} from '../../../../art/drawing/index.mjs';
import { basilTip, leaf, lemon, lemonSlice, meatball, mussel, olive, onionRing, prawn, salamiSlice, sprig } from './foods.mjs';
import { walnut } from './palette.mjs';

const { china, cobalt, copper, gold, green, iron, ivory, pine, red, steel, teal, terracotta, wood, yellow } = materials;
const metalOf = lv => [steel, copper, gold][lv - 1];

// ---- the pizza boards

const gingham = ({ base }) => pattern(24, 18, rect(0, 0, 24, 18, 0, '#fff8ee') + rect(0, 0, 12, 18, 0, base, faint(0.45)) + rect(0, 0, 24, 9, 0, base, faint(0.45)));

function cloth(lv) {
    const outline = rounded(quad(462, 862, 428, 530), 8);
    const [paint, hem] = [[gingham(red), red], [gingham(green), green], [down(`${cobalt.dark}, ${cobalt.base}`), gold]][lv - 1];
    const border = lv > 2 ? path(rounded(quad(469, 855, 433, 525), 6), 'none', edge(gold.base, 2.5), dashed(7, 5)) : '';
    return at(1, 3, path(outline, '#5a3420', faint(0.35))) + path(outline, paint, edge(hem.dark)) + border;
}

const boardMaterialOf = lv => [walnut, iron, gold][lv - 1];
const boardHandle = ({ base, outline }) => rod('M-34 26l-13 19', base, outline, 13) + disc(-46, 43, 2.6, outline);

function board(lv) {
    const material = boardMaterialOf(lv);
    const grain = lv > 1 ? '' : line('M-36-12h44M-14 2h54M-40 15h38', material.dark, 1.3, faint(0.5));
    return cylinder({ radius: 63, height: 5, material, top: lv > 2 ? topOf(china) : topOf(material) }) + flat(0, 0, 56, 'none', edge(material.dark, 1.5), faint(0.6)) + grain;
}

// ---- the dough

const doughBall = path('M-24 2C-24-26 24-26 24 2 22 15-22 15-24 2z', radial('#fffdf2, #fdeac2 .6, #e6c28a', 0.38, 0.3, 0.8), edge('#b8905a', 1.4)) + gleam('M-15-7q4-7 12-8', 2.5, 0.9);

function dough(lv) {
    const balls = [[[0, -14], [-22, 6], [22, 6]], [[-20, -14], [20, -14], [-23, 8], [23, 8]], [[-20, -12], [20, -12], [-23, 9], [23, 9], [0, -22]]][lv - 1];
    const material = [wood, cobalt, gold][lv - 1];
    return (
        contact(3, 20, 62, 34) + cylinder({ radius: 53, foot: 48, height: 18, material }) + flat(0, 0, 46, down(`${material.dark}, ${material.base}`)) +
        flat(0, 3, 42, '#fffaf0', mottled('.4 .6', 0.55), faint(0.6)) + each(balls, ([x, y]) => at(x, y, doughBall, 0.95))
    );
}

// ---- the toppings

function crock(material, lv, contents) {
    const decor = [
        line('M-46 16q46 38 92 0', '#fff6e4', 3.5, faint(0.85)),
        line('M-46 12q46 38 92 0', '#fff6e4', 2.5) + line('M-30 32h0M-15 38h0M0 40h0M15 38h0M30 32h0', '#fff6e4', 5.5),
        line('M-46 16q46 38 92 0', gold.base, 6) + at(0, 36, path(star(5, 10, 4.5), gold.light, edge(gold.outline, 1))),
    ][lv - 1];
    return at(0, -10, bowl({ radius: 47, height: 52, material, lip: lv > 2 ? gold : ivory, decor, contents }));
}

const lid = material =>
    at(0, -4, cylinder({ radius: 48, height: 4, material, top: ballOf(material) })) + flat(0, -6, 30, 'none', edge(material.dark, 1.5), faint(0.6)) +
    at(0, -16, cylinder({ radius: 9, foot: 6, height: 7, material })) + gleam('M-38-10q8-11 24-15', 2.5, 0.5);
const closedCrock = material => crock(material, 1, lid(material));

const rows = [[-14, 3], [-4, 4], [6, 4], [14, 2]];
const salamiHeap = lv => heap(lv > 1 ? [[-20, 2], ...rows] : rows, 18, (x, y, random) => at(x, y, salamiSlice, 1.2, random(-25, 25)));
const basilHeap = lv =>
    flat(0, 0, 39, '#1f5c22') + heap([[-6, 4], [5, 5], [17, 3]], 14, (x, y, random) => at(x, y, basilTip, 1.1, x * 2 + random(-25, 25))) +
    (lv > 1 ? at(0, -12, sprig, 1.5) : '');
const oliveHeap = lv =>
    flat(0, 0, 39, '#2a1a38') + heap([[-18, 3], [-10, 5], [-1, 5], [8, 5], [15, 3]], 15, (x, y, random) => at(x, y, olive(), 1.05, random(-40, 40))) +
    (lv > 1 ? at(-14, -8, onionRing, 1.2, -15) + at(14, 3, onionRing, 1.2, 15) : '');
const seafoodHeap = lv =>
    flat(0, 0, 39, '#d4efff') + heap([[-12, 3], [2, 3], [11, 2]], 23, (x, y, random) => at(x, y, prawn, 1, random(-90, 30))) +
    (lv > 1 ? at(-24, 7, mussel, 1.1, 20) + at(12, -17, mussel, 1.1, -20) : '') + (lv > 2 ? at(29, -8, lemonSlice) : '');

// ---- the pasta

const handles = (radius, y, metal) => each([1, -1], side => at(0, y, rod(`M${radius - 2} -5q15 0 13 8t-13 5`, metal.base, metal.outline, 3.5), `${side} 1`));

function stove(lv) {
    const material = [iron, cobalt, red][lv - 1];
    return contact(3, 62, 66, 30) + at(0, 44, cylinder({ radius: 55, height: 17, material, top: iron.dark })) + at(0, 84, knob(40, metalOf(lv)), 0.62);
}

function pot(lv, contents) {
    const metal = metalOf(lv);
    return stove(lv) + handles(47, 12, metal) + cylinder({ radius: 47, foot: 45, height: 38, material: metal }) + gleam('M-33 26v26', 4, 0.55) + contents;
}

const water = lv => flat(0, 0, 42, metalOf(lv).dark) + oval(0, 3, 39, 20.5, radial('#d4f2ff, #6cbfee')) + gleam('M-26 0q8-9 24-10', 2, 0.8);
const gasFlames = each([-44, -30, -11, 11, 30, 44], x => at(x, 46 + 26 * Math.sqrt(1 - (x / 50) ** 2), path('M0 0c-8 0-6-9 0-16 6 7 8 16 0 16z', down('#ffd870, #ff7a2e .6, #4aa8f2'))));

function colander(lv) {
    const material = [steel, teal, cobalt][lv - 1];
    const holes = line(times(7, index => `M${(index - 3) * 12} ${36 - (index - 3) ** 2 * 0.9}h0`) + times(4, index => `M${(index - 1.5) * 12} 43h0`), material.outline, 3.2);
    const inside = ring(30, 12, (x, y) => disc(x, y + 2, 1.8, material.outline)) + ring(15, 6, (x, y) => disc(x, y + 4, 1.8, material.outline));
    return handles(50, 2, material) + bowl({ radius: 50, height: 52, material, lip: lv > 2 ? gold : material, decor: holes, contents: inside });
}

const pastaPlate = lv =>
    plate({
        radius: 68,
        decor: [
            flat(0, 0, 61, 'none', edge(cobalt.base, 4)),
            flat(0, 0, 59, 'none', edge(cobalt.base, 13)) + ring(59, 14, (x, y) => oval(x, y, 4.5, 3, yellow.base)),
            flat(0, 0, 59, 'none', edge(cobalt.dark, 13)) + flat(0, 0, 66, 'none', edge(gold.base, 3.5)) + ring(58, 12, (x, y) => at(x, y, path(star(4, 5, 2), gold.base))),
        ][lv - 1],
    });

const saucepan = (lv, contents) =>
    contact(4, 30, 52, 26) + at(0, -8, handles(41, 10, metalOf(lv)) + cylinder({ radius: 42, foot: 38, height: 30, material: [red, copper, gold][lv - 1] }) + contents);
const simmering = lv =>
    flat(0, 0, 37, '#8a1a10') + oval(0, 2, 35, 18.5, radial('#ff6a44, #d42a18', 0.4, 0.4, 0.6)) + line('M-22 3c2-11 36-12 38-1s-24 11-22 2', '#ff9a72', 1.8) +
    rod('M12 0l17-36', pine.base, pine.outline, 6) + (lv > 2 ? at(-16, 0, meatball) + at(2, 7, meatball) : lv > 1 ? at(-10, 6, sprig) : '');

// ---- the lemonade

function press(lv) {
    const [enamel, metal] = [[green, teal, cobalt][lv - 1], metalOf(lv)];
    const foot = block({ left: 84, right: 196, back: 508, front: 552, height: 13, radius: 12, material: enamel }) + flat(146, 535, 28, metal.dark, edge(metal.outline, 1.2));
    const column = rect(108, 440, 80, 78, 8, down(`${enamel.outline} .3, ${enamel.dark}`), edge(enamel.outline));
    const jar = 'M104 356v44q44 16 88 0v-44z';
    const lemons = heap([[396, 3], [380, 2], [368, 3]], 25, (x, y, random) => at(148 + x, y, lemon, 0.78, random(-40, 40)));
    const hopper =
        path(jar, '#e3f6ffaa') + lemons + path(jar, 'none', edge('#4f8cb4')) + gleam('M112 368v26', 4, 0.8) +
        oval(148, 354, 47, 11, sideOf(metal), edge(metal.outline, 1.8)) + at(148, 348, sprig, 1.3) + disc(148, 347, 5.5, metal.light, edge(metal.outline, 1.5));
    const head = rect(94, 400, 108, 52, 16, sideOf(enamel), edge(enamel.outline, 2.5)) + gleam('M108 406h78', 2.5) + rect(98, 441, 100, 10, 5, sideOf(metal), edge(metal.outline, 1.5));
    const lever = rod('M96 424l-22-34', metal.base, metal.outline, 5) + disc(72, 386, 9, ballOf(yellow), edge(yellow.outline, 1.5));
    return foot + column + at(146, 451, spout(metal), 0.7) + lever + hopper + head + at(148, 424, lemonSlice, 1.15) + (lv > 2 ? sparkle(196, 404, 0.8) : '');
}

function tray(lv) {
    const material = [wood, china, gold][lv - 1];
    const inlay = [wood.dark, cobalt.base, cobalt.dark][lv - 1];
    return contact(3, 10, 90, 42) + at(0, 0, cylinder({ radius: 80, height: 9, material }) + flat(0, 1, 71, inlay) + flat(0, 1, 62, 'none', edge(material.light, 2), dashed(1, 7)), '1 .8');
}

// ---- decoration

const candle =
    contact(1, 0, 24, 8) + path('M-5-56v14c0 8-12 10-12 24h34c0-14-12-16-12-24v-14z', sideOf({ light: '#6cb868', base: '#2f7a3c', dark: '#1c4f28' }), edge('#143a1c', 1.3)) +
    path('M-18-22h36q3 24-18 24t-18-24z', sideOf(pine), edge(pine.outline, 1.3)) + line('M-11-21l2 20M-4-21v22M4-21v22M11-21l-2 20', pine.dark, 1.2) +
    rect(-4, -72, 8, 19, 2, '#fff6e4', edge('#c9a878', 1)) + glow(0, -80, 18, 20, '#ffe9a0') + path('M0-73c-7-1-4-9 0-15 4 6 7 14 0 15z', '#ffb030');

const amphora = 'M-26 0c0 14-26 20-26 50 0 30 20 48 26 62q26 10 52 0c6-14 26-32 26-62 0-30-26-36-26-50z';
const lemonTree =
    contact(2, 112, 56, 20) + path(amphora, ballOf(terracotta), edge(terracotta.outline)) + line('M-50 42q50 24 100 0M-50 62q50 24 100 0', '#fff0dc', 3, faint(0.8)) +
    line('M-38 57h0M-19 62h0M0 64h0M19 62h0M38 57h0', cobalt.dark, 7) + oval(0, 0, 33, 12, terracotta.light, edge(terracotta.outline)) + oval(0, 0, 25, 7.5, '#4a2412') +
    rod('M0 2q-5-20 0-44', wood.dark, wood.outline, 5) + disc(0, -72, 34, '#27661f') +
    at(0, -72, times(14, index => at(0, 0, at(0, -22, leaf(0), 1.25), 1, index * 26)) + times(8, index => at(0, 0, at(0, -5, leaf(), 1.3), 1, index * 45 + 10))) +
    each([[-24, -62], [20, -88], [16, -50], [-14, -96]], ([x, y]) => at(x, y, lemon, 0.55, 70 + x));

const oilBottle =
    contact(2, 0, 24, 10) + path('M-6-70v20C-6-40-19-38-19-22v18q19 9 38 0v-18C19-38 6-40 6-50v-20z', sideOf({ light: '#f0ee8a', base: '#c4c232', dark: '#828a1a' }), edge('#565e10', 1.5)) +
    rect(-5, -80, 10, 12, 2, pine.dark, edge(pine.outline, 1.2)) + oval(0, -17, 12, 10, '#fff6e4') + at(0, -17, olive(), 0.7, -30);

export const appliances = {
    cloth: byLevel(cloth),
    board: byLevel(board),
    board_on_cloth: byLevel(lv => contact(2, 10, 72, 40) + boardHandle(boardMaterialOf(lv)) + board(lv)),
    napkin: group(at(0, 2, path('M-46 0L0-25 46 0 0 25z', '#fffaf0', edge('#c9a878', 1.5)) + rod('M-16-8l26 15M-6-13l26 15', steel.base, steel.outline, 2)), faint(0.95)),
    dough: byLevel(dough),
    salami_crock: byLevel(lv => crock(teal, lv, salamiHeap(lv))),
    basil_crock: byLevel(lv => crock(terracotta, lv, basilHeap(lv))),
    basil_crock_closed: closedCrock(terracotta),
    olive_crock: byLevel(lv => crock(yellow, lv, oliveHeap(lv))),
    olive_crock_closed: closedCrock(yellow),
    seafood_crock: byLevel(lv => crock(cobalt, lv, seafoodHeap(lv))),
    seafood_crock_closed: closedCrock(cobalt),
    pot: byLevel(lv => pot(lv, water(lv))),
    pot_closed: pot(1, lid(steel)),
    gas_flames: gasFlames,
    colander: byLevel(colander),
    pasta_plate: byLevel(pastaPlate),
    pasta_plate_on_worktop: byLevel(lv => contact(2, 12, 76, 42) + pastaPlate(lv)),
    saucepan: byLevel(lv => saucepan(lv, simmering(lv))),
    saucepan_closed: saucepan(1, at(0, 0, lid(red), 0.88)),
    press: byLevel(press),
    juice_stream: line('M0-72v50', '#ffd82e', 4.5) + line('M-1-70v44', '#fffbc8', 1.4),
    tray: byLevel(tray),
    candle: at(36, 374, candle),
    oil: at(1226, 520, oilBottle),
    lemon_tree: at(1380, 584, lemonTree),
};
