// What stands on the worktop, at each upgrade level. Bodies are drawn on the stage, and looks around their slot.
import {
    across, around, at, ballOf, block, bowl, byLevel, checks, clip, contact, cylinder, dashed, disc, down, each, edge, faint, flat,
    gleam, glow, group, heap, knob, lamp, line, materials, mottled, oval, path, plate, quad, radial, recede, rect, ring, rod,
    rounded, sideOf, sparkle, spout, strawMat, tilt, times, topOf,
} from '../../../../art/drawing/index.mjs';
import {
    chilli, guacamole, ice, juice, leaf, lettuce, lime, meatSlice, melon, onion, pineapple, rawTortilla, shreds, shrimp, tossed, tomato,
} from './foods.mjs';
import { basalt, fiesta, flower, rosa, turquoise } from './palette.mjs';

const { cobalt, copper, gold, green, iron, ivory, red, steel, straw, terracotta, wood, yellow } = materials;

// Bare clay and iron, then turquoise glaze and copper, then cobalt and gold.
const finishOf = lv => [{ glaze: terracotta, metal: steel }, { glaze: turquoise, metal: copper }, { glaze: cobalt, metal: gold }][lv - 1];

// How far the front of a flat circle lies below its middle, at `x`.
const bulge = (radius, x) => tilt * Math.sqrt(radius ** 2 - x ** 2);
const flame = path('M0 0c-9 0-11-9-5-16 1 4 3 4 3 4 0-6 2-10 6-13 0 8 7 11 6 18-1 5-5 7-10 7z', down('#ff6a1e, #ffc82e .7, #fff3a0'));

// ---- the tortillas

function tortillaBasket(lv) {
    const weave = each([16, 27, 38], (y, row) => line(`M-72 ${y - 12}q72 ${74 - row * 6} 144 0`, lv > 1 ? fiesta[(row + lv * 2) % 6] : straw.dark, 6, dashed(6, 11)));
    const cloth = [ivory, turquoise, rosa][lv - 1];
    const napkin =
        path(rounded([[-76, 4], [-8, -42], [76, -4], [8, 58]], 9), topOf(cloth), edge(cloth.outline, 1.5)) +
        line('M-62 6L8 48 64-2', lv > 1 ? '#fff' : rosa.base, 3, dashed(4, 6));
    const stack = times(3 + lv, index => at(index % 2 ? 1.5 : -1.5, 6 - index * 5, rawTortilla, 1.04));
    return at(0, -8, bowl({ radius: 68, height: 62, material: straw, lip: straw, decor: weave, contents: napkin + stack }));
}

// ---- the comal, on its brazier

export const comalFlames = [[-20, 0.9], [20, 0.95], [0, 1.25]].map(([x, size]) => [336 + x, 653, size]);

function comal(lv) {
    const { glaze, metal } = finishOf(lv);
    const [radius, foot, height] = [122, 112, 56];
    const hearth = path('M-36 119v-16q0-20 36-20t36 20v16q-36 5-72 0z', down('#3a140a, #a8300e'), edge(lv > 1 ? metal.base : glaze.outline, 3));
    const fire = glow(0, 112, 34, 16, '#ff9a2e') + each(comalFlames, ([x, y, size]) => at(x - 336, y - 534, flame, size));
    const ornament = lv > 1 ? flower('#fff6e0', yellow.base) : path('M0-8l7 8-7 8-7-8z', ivory.base);
    const painted = each([-100, -64, 64, 100], x => at(x, bulge(radius - 4, x) + 32, ornament, `${1.3 - Math.abs(x) / 190} 1.2`));
    const rim = lv > 1 ? metal : iron;
    return at(336, 534,
        contact(4, height + 10, radius + 14, 70) + cylinder({ radius, foot, height, material: glaze }) + painted + hearth + fire +
        at(0, -6, cylinder({ radius: radius + 3, height: 9, material: rim }) +
            flat(0, 0, radius - 5, radial('#6c6672, #403a48 .7, #2e2934', 0.42, 0.4, 0.65), edge(iron.outline, 1.5)) +
            each([0.78, 0.52], share => flat(0, 0, radius * share, 'none', edge('#8b8494', 1.2), faint(0.35))) + gleam('M-104-18q16-30 62-42', 3, 0.3)) +
        (lv > 2 ? sparkle(-112, -26, 0.9) : ''));
}

const hotSpot = flat(0, 1, 46, '#ffffff14', edge('#b9aeb8', 1.8), dashed(5, 8), faint(0.7));
const chillies = tossed([[-14, -6, -14], [12, 2, 16]], chilli, 1.05);

// ---- the spit

function trompo(lv) {
    const { glaze, metal } = finishOf(lv);
    const heater =
        rect(-56, -168, 112, 176, 24, sideOf(glaze), edge(glaze.outline, 2.5)) + rect(-46, -156, 92, 156, 16, radial('#fff0a0 .3, #ffb43a .7, #f2601e', 0.5, 0.55, 0.7), edge(metal.dark, 3)) +
        line(times(9, index => `M-42 ${index * 16 - 142}h84`), '#d8480e', 2, faint(0.6));
    const cone = 'M-40-122q40-20 80 0c6 30-10 76-22 108q-18 9-36 0c-12-32-28-78-22-108z';
    const layers = times(11, index => line(`M-46 ${index * 10 - 120}q23 ${9 + (index % 3)} 46 9t46-9`, index % 2 ? '#e88444' : '#5a1e0c', index % 2 ? 2 : 2.6, faint(0.8)));
    const roast =
        path(cone, across('#8c3416, #d4682e .28, #a8421a .6, #66220e')) +
        group(path(cone, '#4a180a', mottled('.08 .3', 0.42), faint(0.7)) + layers, clip(path(cone, '#000'))) + path(cone, 'none', edge('#4a180a')) +
        oval(0, -122, 39, 11, '#c9602c', edge('#4a180a', 1.5)) + gleam('M-26-102q2 34 12 66', 3.5, 0.35);
    const crown = lv > 1 ? each([-42, -20, 20, 42, 0], turn => at(0, -146, path('M-5 0Q-6-16 0-30 6-16 5 0z', green.base, edge(green.outline, 1.2)), lv > 2 ? 1.15 : 0.8, turn)) : '';
    const fruit = at(0, -146, cylinder({ radius: 17, height: 18, material: yellow })) + line('M-10-134l8 10M0-135l8 9M10-134l-8 10M0-135l-8 9', yellow.dark, 1.4);
    const tray =
        contact(3, 28, 76, 36) + at(0, 6, cylinder({ radius: 63, foot: 58, height: 13, material: metal })) + flat(0, 6, 55, down(`${metal.dark}, ${metal.base}`));
    const carved = heap([[6, 4], [16, 5], [26, 3]], 18, (x, y, random) => at(x, y, meatSlice, 1, random(0, 360))) + (lv > 1 ? tossed([[-26, 12], [4, 22], [28, 10]], pineapple) : '');
    return heater + tray + rod('M0-166V4', steel.base, steel.outline, 4) + roast + fruit + crown + carved + (lv > 2 ? sparkle(48, -160, 0.9) : '');
}

// ---- plates and baskets

// A woven runner on the stage.
function serape(left, right, colours) {
    const [back, front] = [432, 526];
    const cloth = rounded(quad(left, right, back, front), 5);
    const stripe = (colour, index) => rect(left - 20, back + (index * (front - back)) / colours.length, right - left + 60, 14, 0, colour);
    const fringe = times(12, index => each([[left, -7], [right, 7]], ([x, reach]) => `M${recede(x, front, back + 3 + index * 8)} ${back + 3 + index * 8}l${reach} 1`));
    return (
        at(2, 4, path(cloth, '#2a2446', faint(0.3))) + line(fringe, '#fffaf0', 3) +
        group(each(colours, stripe), clip(path(cloth, '#000'))) + path(cloth, 'none', edge('#5a2440', 1.5))
    );
}

const mirrored = colours => [...colours, ...colours.slice(0, -1).reverse()];
const weaves = [
    ['#c8384a', '#f6c66a', '#c8384a', '#a82a48', '#a82a48'],
    ['#c42c74', '#4fd6c4', '#e83e8a', '#a82062', '#a82062'],
    ['#5a34ac', '#ffc428', '#7a4cd0', '#4a2a96', '#4a2a96'],
].map(mirrored);

const platter = lv =>
    plate({
        radius: 64,
        material: [turquoise, ivory, cobalt][lv - 1],
        decor: [
            flat(0, 0, 57, 'none', edge('#fff', 2), faint(0.8)),
            flat(0, 0, 56, 'none', edge(cobalt.base, 9)) + ring(56, 18, (x, y) => disc(x, y, 2.2, '#fff')),
            flat(0, 0, 62, 'none', edge(gold.base, 3.5)) + ring(53, 12, (x, y) => at(x, y, flower('#fff', gold.base), '.62 .45')),
        ][lv - 1],
    });

function basket(lv) {
    const material = [red, turquoise, copper][lv - 1];
    const slots = line(times(9, index => `M${(index - 4) * 11} ${bulge(52, (index - 4) * 11) + 5}l${(4 - index) * 0.8} 7`), material.outline, 4, faint(0.6));
    const paper = rounded([[-55, -10], [-26, -18], [-8, -38], [22, -22], [54, -16], [44, 8], [16, 27], [-32, 22]], 4);
    return (
        cylinder({ radius: 54, foot: 45, height: 21, material }) + slots + flat(0, 0, 47, material.dark) +
        path(paper, lv > 1 ? checks('#fffaf0', lv > 2 ? '#8fb0f8' : '#ffa8c8', 8) : '#fffaf0', edge('#b99c7c', 1.2)) +
        flat(0, 0, 38, down('#8a5a3060, #8a5a3010')) + line('M-26-18l8 6M22-22l-6 9M44 8l-12-3M-32 22l9-9M16 27l-4-10', '#b99c7c', 1.2)
    );
}

const mat = at(0, 10, strawMat);

// ---- the bowls

function cazuela(material, lv, contents) {
    const decor = [
        line('M-50 14q50 50 100 0', ivory.base, 4, dashed(0.1, 10)),
        line(`M-49 20${times(7, index => `l7 ${12 - index * 1.6}l7 ${-2.4 - index * 1.6}`)}`, ivory.light, 3),
        line('M-50 12q50 46 100 0', gold.base, 4) + each([[-28, 40], [0, 46], [28, 40]], ([x, y]) => at(x, y, flower('#fff', gold.base), 0.75)),
    ][lv - 1];
    return at(0, -8, bowl({ radius: 47, height: 58, material, lip: lv > 2 ? gold : material, decor, contents }));
}

const lid = (material, radius = 45) =>
    path(`M${-radius} 0a${radius} ${radius * tilt} 0 0 0 ${2 * radius} 0a${radius} ${radius * 0.78} 0 0 0 ${-2 * radius} 0z`, ballOf(material), edge(material.outline, 1.8)) +
    oval(0, -24, 9, 7, ballOf(material), edge(material.outline, 1.5));
const covered = material => cazuela(material, 1, lid(material));

const spots = rows => rows.flatMap(([y, count]) => Array.from({ length: count }, (_, index) => [(index - (count - 1) / 2) * 15, y]));
const mound = spots([[-18, 3], [-9, 5], [1, 5], [11, 4]]);

const shrimpHeap = lv =>
    flat(0, 1, 39, '#d8603c') + tossed([[-16, -14, -20], [14, -14, 20], [-24, 2, -40], [23, 2, 30], [-1, 4, 0]], shrimp, 1.05) +
    (lv > 1 ? tossed([[0, -16], [-12, 16]], leaf) : '') + (lv > 2 ? at(22, 12, lime, 0.8, -20) : '');
const salsaHeap = lv =>
    lettuce([[-28, -12, -50], [-10, -22, -16], [12, -22, 18], [29, -11, 52]]) + flat(0, 3, 37, '#b81c18') + tossed(mound.slice(3), tomato, 1.25) +
    tossed([[-14, -4], [16, 6]], leaf) + (lv > 1 ? tossed([[2, -6], [-18, 9], [26, -5]], onion, 0.9) : '') + (lv > 2 ? at(2, -18, chilli, 1, -10) : '');
const cheeseWedge = path('M-16 4V-12L18-22V0z', yellow.base, edge(yellow.outline, 1.3)) + path('M-16-12L4-29q10 0 14 7z', yellow.light, edge(yellow.outline, 1.3)) + disc(7, -11, 3.5, yellow.dark) + disc(-7, -6, 2.5, yellow.dark);
const cheeseHeap = lv => flat(0, 1, 39, '#e08a14') + at(8, -16, cheeseWedge, 1.15) + shreds(mound.slice(3), lv);

const avocado =
    path('M0-22c8 0 9 10 13 17 7 14-2 23-13 23s-20-9-13-23c4-7 5-17 13-17z', radial('#f4f7a8 .4, #a9d84c', 0.5, 0.62, 0.6), edge('#27561a', 3)) + disc(0, 4, 7, ballOf(wood), edge(wood.outline, 1));

function molcajete(lv, contents) {
    const legs = each([-26, 26], x => rect(x - 9, 30, 18, 26, 7, sideOf(basalt), edge(basalt.outline, 1.8)));
    const pores = rect(-50, 0, 100, 60, 0, basalt.outline, mottled('.35', 0.42), faint(0.6));
    const trim = lv > 1 ? line('M-50 12q50 48 100 0', lv > 2 ? gold.base : turquoise.base, 5) : '';
    return at(0, -8, contact(3, 52, 46, 14) + legs + bowl({ radius: 46, height: 50, material: basalt, lip: basalt, decor: pores + trim, contents }));
}

// ---- the press

const pressPlace = [846, 598];

const pressEdges = { left: 783, right: 915, back: 562, front: 630 };
const enamelOf = lv => (lv > 1 ? finishOf(lv).glaze : red);

const pressBase = lv =>
    block({ ...pressEdges, height: 30, radius: 12, material: enamelOf(lv) }) + at(828, 645, knob(50 * lv, finishOf(lv).metal), 0.85) +
    times(lv, index => at(854 + index * 14, 645, lamp('#ffb02e')));

const closedPress =
    pressBase(1) + block({ ...pressEdges, back: 552, front: 618, height: 12, radius: 12, material: steel }) + rod('M822 626v6h54v-6', iron.base, iron.outline, 5);

function press(lv) {
    const { metal } = finishOf(lv);
    const ridges = line(times(8, index => `M${800 + index * 14} 620L${recede(800 + index * 14, 620, 572)} 572`), iron.light, 4);
    const raised =
        rod('M816 534v-8h48v8', metal.base, metal.outline, 5) + rect(779, 532, 122, 34, 11, sideOf(enamelOf(lv)), edge(enamelOf(lv).outline, 2.2)) +
        rect(787, 539, 106, 23, 6, iron.dark) + line(times(8, index => `M${795 + index * 13} 544v13`), iron.base, 4);
    return pressBase(lv) + raised + path(rounded(quad(790, 908, 567, 625), 8), iron.dark, edge(metal.base, 2.5)) + ridges;
}

// ---- the frying pot

function cazo(lv, contents) {
    const pot = [iron, copper, gold][lv - 1];
    const { glaze } = finishOf(lv);
    const stove = contact(3, 58, 64, 24) + at(0, 30, cylinder({ radius: 46, height: 16, material: glaze })) + each([-24, 0, 24], x => oval(x, 38 + bulge(46, x), 6, 3.5, '#ffc040', edge('#a8300e', 1.2)));
    const handles = each([-1, 1], side => at(0, 0, rod('M54-12q16-8 14 6t-12 10', pot.base, pot.outline, 4), `${side} 1`));
    const hammered = lv > 1 ? line(times(7, index => `M${(index - 3) * 15} ${bulge(56, (index - 3) * 15) + 11}h0`), pot.light, 5, faint(0.7)) : '';
    return stove + handles + cylinder({ radius: 60, foot: 48, height: 26, material: pot }) + hammered + flat(0, 0, 54, pot.outline) + contents;
}

const oil = oval(0, 3, 52, 28, radial('#e89a20, #b8620e', 0.45, 0.45, 0.6)) + gleam('M-38-4q8-12 26-15', 2.5, 0.5);
const bubbles = ring(44, 17, (x, y, index) => disc(x, y * 0.92 + 3, 2.5 + (index % 3), '#fff3b8cc', edge('#fffbe6', 1)));

// ---- the agua fresca

function vitrolero(lv) {
    const { glaze, metal } = finishOf(lv);
    const drain = line(times(9, index => `M${1166 + index * 15} 645L${recede(1166 + index * 15, 645, 614)} 614`), metal.base, 4);
    const tray = block({ left: 1148, right: 1304, back: 590, front: 654, height: 13, radius: 14, material: glaze }) + path(rounded(quad(1155, 1296, 608, 649), 9), metal.outline) + drain;
    const stand =
        rect(1146, 516, 128, 88, 10, down(`${glaze.outline} .1, ${glaze.dark}`), edge(glaze.outline)) + at(1216, 574, flower(glaze.light, yellow.base), 1.2) +
        rect(1136, 506, 148, 34, 13, sideOf(glaze), edge(glaze.outline, 2.2)) + gleam('M1152 512h116', 2.5, 0.5);
    const jar = 'M-42-116C-74-96-74-24-52-2q52 16 104 0C74-24 74-96 42-116z';
    const fruit = tossed([[-30, -62], [26, -72], [4, -24]], ice, 1.2) + tossed([[-24, -34, 20], [32, -44, -30]], lv > 2 ? melon : lime) + (lv > 1 ? at(0, -66, lime, 0.9, 160) : '');
    const ribs = line(each([-90, -66, -42, -20], y => `M-70 ${y}q70 20 140 0`), '#fff', 2, faint(0.4));
    const barrel =
        path(jar, '#e4f6ffd0') + group(rect(-70, -88, 140, 100, 0, juice) + oval(0, -88, 61, 11, '#ff9cae') + fruit + ribs, clip(path(jar, '#000'))) +
        path(jar, 'none', edge('#8a4a78', 2.2)) + gleam('M-46-92q-13 34-2 72', 6, 0.55) +
        path('M-46-122v8q46 18 92 0v-8z', sideOf(metal), edge(metal.outline, 1.8)) + oval(0, -122, 46, 12, topOf(metal), edge(metal.outline, 1.8)) +
        disc(0, -130, 8, ballOf(glaze), edge(glaze.outline, 1.5));
    return tray + stand + at(1210, 508, barrel) + (lv > 2 ? sparkle(1262, 410, 0.9) : '');
}

// ---- decoration

const pot = material =>
    contact(2, 2, 28, 9) + path('M-20-24l4 24q16 7 32 0l4-24z', sideOf(material), edge(material.outline, 1.6)) + at(0, -9, flower('#fff6e0', yellow.base), 0.7) +
    rect(-23, -31, 46, 10, 4, sideOf(material), edge(material.outline, 1.6));
const pad = oval(0, -17, 13, 18, ballOf(green), edge(green.outline, 1.5)) + line('M-5-24h0M4-27h0M0-17h0M-6-11h0M6-13h0', '#f4ffd6', 2.2);
const pricklyPear = at(-7, -52, pad, 0.75, -36) + at(7, -53, pad, 0.85, 26) + at(0, -24, pad, 1.05) + at(20, -80, flower(rosa.base, yellow.base), 0.8) + pot(terracotta);

const bottle = material =>
    contact(1, 0, 15, 6) + path('M-10-2v-24l6-11v-9h8v9l6 11v24q-10 5-20 0z', sideOf(material), edge(material.outline, 1.4)) +
    rect(-10, -22, 20, 14, 1, ivory.light) + at(1, -15, chilli, 0.38) + rect(-5, -53, 10, 10, 3, sideOf(wood), edge(wood.outline, 1.2));

const barrel =
    contact(2, 112, 62, 24) + path('M-48 0q-10 54 5 104a43 20 0 0 0 86 0q15-50 5-104z', sideOf(wood), edge(wood.outline)) +
    line('M-30 20q-5 50 3 98M0 26v98M30 20q5 50-3 98', wood.outline, 1.8, faint(0.6)) + line('M-51 34q51 42 102 0M-47 84q47 40 94 0', iron.base, 7) +
    at(0, -4, cylinder({ radius: 51, height: 9, material: wood })) + line('M-44-14h88M-46 6h92', wood.dark, 1.5) + rod('M-14-4q0-14 14-14t14 14', iron.light, iron.outline, 5);

export const appliances = {
    tortilla_basket: byLevel(tortillaBasket),
    comal: byLevel(comal),
    comal_flame: flame,
    hot_spot: hotSpot,
    chillies,
    heat: { drawing: group(glow(0, 2, 66, 40, '#ff7a2e'), faint(0.75)), density: 0.5 },
    trompo: byLevel(trompo),
    serape: { drawing: byLevel(lv => serape(466, 882, weaves[lv - 1])), density: 1 },
    plate: byLevel(platter),
    plate_on_serape: byLevel(lv => contact(2, 11, 71, 39) + platter(lv)),
    basket: byLevel(basket),
    basket_on_worktop: byLevel(lv => contact(3, 24, 60, 32) + basket(lv)),
    mat,
    shrimp_bowl: byLevel(lv => cazuela(cobalt, lv, shrimpHeap(lv))),
    shrimp_bowl_closed: covered(cobalt),
    salsa_bowl: byLevel(lv => cazuela(yellow, lv, salsaHeap(lv))),
    salsa_bowl_closed: covered(yellow),
    cheese_bowl: byLevel(lv => cazuela(rosa, lv, cheeseHeap(lv))),
    cheese_bowl_closed: covered(rosa),
    molcajete: byLevel(lv => molcajete(lv, flat(0, 1, 38, '#62a428') + at(12, -24, avocado, 0.95, 20) + at(-2, 9, guacamole(lv), '1.3 1.1'))),
    molcajete_closed: molcajete(1, lid(wood, 43)),
    press: byLevel(lv => around(pressPlace, press(lv))),
    press_closed: around(pressPlace, closedPress),
    cazo: byLevel(lv => cazo(lv, oil)),
    cazo_closed: cazo(1, lid(steel, 56)),
    bubbles,
    vitrolero: byLevel(vitrolero),
    tap: byLevel(lv => at(0, -112, spout(finishOf(lv).metal), 0.85)),
    tap_capped: disc(0, -112, 8, ballOf(steel), edge(steel.outline, 1.5)),
    stream: line('M0-92v70', '#f23562', 5) + line('M-1-90v64', '#ffb0c0', 1.5),
    prickly_pear: at(44, 374, pricklyPear),
    hot_sauces: at(1290, 370, bottle(green)) + at(1313, 375, bottle(red)),
    barrel: at(1380, 578, barrel),
};
