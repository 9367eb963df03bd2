// What stands on the worktop, at each upgrade level. Bodies are drawn on the stage, and looks around their slot.
import {
    across, at, ballOf, block, bowl, byLevel, clip, contact, cylinder, disc, down, each, edge, faint, flat, fryBasket,
    fryBubbles, gleam, glow, group, heap, knob, line, materials, mottled, oval, path, plate, quad, radial, rect, ring, rod,
    rounded, sideOf, skimmer, sparkle, tilt, times, topOf,
} from '../../../../../../art/drawing/index.mjs';
import { bunch, cucumber, parsley, rawBread, rawFalafel, tomato, tossed, turnip } from './foods.mjs';
import { brass, emerald, indigo, khatam, pomegranate, saffron } from './palette.mjs';

const { gold, iron, ivory, steel, straw, wood, yellow } = materials;

// Steel and clay, then brass and emerald, then gold and indigo.
const finishOf = lv => [{ glaze: pomegranate, metal: steel }, { glaze: emerald, metal: brass }, { glaze: indigo, metal: gold }][lv - 1];
const bulge = (radius, x) => tilt * Math.sqrt(radius ** 2 - x ** 2);
const flame = path('M0 0c-10 0-12-10-5-18 1 4 3 5 3 5 0-7 2-11 6-15 0 9 8 12 7 20-1 5-6 8-11 8z', down('#ff6a1e, #ffc82e .7, #fff3a0'));
const mat = at(0, 4, flat(0, 0, 40, saffron.dark, edge(saffron.outline, 1.2)) + flat(0, 0, 33, 'none', edge(saffron.light, 2), faint(0.8)) + at(0, 0, khatam(15, saffron.base), `1 ${tilt}`));

// ---- the spit. Its axis stands at this x.

const axis = 146;
const cone = 'M-52-112Q0-136 52-112C60-84 44-30 27 12Q0 24-27 12C-44-30-60-84-52-112z';

function spit(lv) {
    const { glaze, metal } = finishOf(lv);
    const hood = path('M-86 36V-96Q-86-168 0-172T86-96V36z', sideOf(glaze), edge(glaze.outline, 2.5)) + gleam('M-72-88q2-42 36-58', 5, 0.5);
    const mouth = 'M-68 34V-92Q-68-148 0-152T68-92V34z';
    const fire = path(mouth, radial('#fff6b0 .2, #ffc23e .55, #f2601e .85, #a82c10', 0.5, 0.5, 0.75), edge(metal.base, 5)) + path(mouth, 'none', edge(metal.outline, 1.5));
    const grate = group(each([-50, -28, 28, 50], x => at(x, 36, flame, 1.5)) + line(times(11, index => `M-70 ${28 - index * 17}H70`), '#d8480e', 2.5, faint(0.6)) + each([-48, 48], x => line(`M${x}-140V34`, '#d8480e', 2.5, faint(0.45))), clip(path(mouth, '#000')));
    const strata = times(14, index => line(`M-60 ${index * 10 - 116}q30 ${13 + (index % 3) * 2} 60 12t60-12`, ['#5a1e0c', '#ee9850', '#7c2c10'][index % 3], [2.6, 2, 1.8][index % 3], faint(0.75)));
    const roast =
        path(cone, across('#7c2c10, #cf6a30 .25, #b44c20 .55, #5c1e0a')) + group(path(cone, '#4a180a', mottled('.07 .3', 0.42), faint(0.6)) + strata, clip(path(cone, '#000'))) +
        path(cone, 'none', edge('#45160a', 2.2)) + oval(0, -113, 50, 13, '#c8622e', edge('#45160a', 1.6)) + oval(0, -115, 34, 8, '#ee9850', faint(0.7));
    const top = lv > 1 ? at(0, -122, oval(0, 0, 27, 15, ballOf({ light: '#ff8a72', base: '#f0302c', dark: '#b8121e' }), edge('#8a0f18', 1.6)) + at(0, -10, parsley, 1.5) + (lv > 2 ? each([-22, 22], x => at(x, 1, oval(0, 0, 12, 9, ballOf(yellow), edge(yellow.outline, 1.4)))) : '')) : at(0, -121, oval(0, 0, 24, 13, '#f8e6f0', edge('#b06a9a', 1.6)) + line('M-15-4q15 8 30 0M-9-9q9 5 18 0', '#c98ab4', 1.6));
    const drum = contact(4, 66, 96, 30) + at(0, 40, cylinder({ radius: 88, foot: 84, height: 20, material: metal }));
    const studs = each([-66, -34, 0, 34, 66], x => at(x, 52 + bulge(87, x), lv > 1 ? khatam(5.5, glaze.base) : disc(0, 0, 3.2, metal.outline)));
    const crest = at(0, -176, khatam(11, metal.base, edge(metal.outline, 1.5)) + disc(0, 0, 4.5, glaze.base));
    return at(axis, 490, drum + studs + hood + crest + fire + grate + at(0, 30, cylinder({ radius: 36, height: 7, material: iron })) + rod('M0-158V34', steel.base, steel.outline, 5) + roast + top + (lv > 2 ? sparkle(74, -142, 1) : ''));
}

// Streaks that run round the roast while it turns.
const streak = line('M-15 0q8 5 15 2t15-1', '#4a160a', 7, faint(0.75)) + line('M-13-3q7 5 13 2t13-1', '#f8b46a', 2.6, faint(0.9));

function pan(lv) {
    const { metal } = finishOf(lv);
    return (
        contact(4, 20, 80, 36) + at(0, 2, cylinder({ radius: 68, foot: 60, height: 15, material: metal })) + flat(0, 2, 61, down(`${metal.outline}, ${metal.dark} .4, ${metal.base}`)) +
        ring(65, 18, (x, y) => disc(x, y + 2, 1.8, metal.outline, faint(0.7))) + gleam('M-50-8q12-18 34-23', 3, 0.5)
    );
}

// ---- the bread, and the domed griddle over its fire

function breadBasket(lv) {
    const { glaze } = finishOf(lv);
    const weave = each([15, 27, 39], (y, row) => line(`M-66 ${y - 12}q66 ${70 - row * 6} 132 0`, row === 1 ? glaze.base : straw.dark, 6, 'stroke-dasharray="6 10"'));
    const napkin = path(rounded([[-68, 2], [-8, -40], [68, -4], [8, 52]], 9), topOf(ivory), edge(ivory.outline, 1.5)) + line('M-54 4L8 42 56-2', glaze.base, 3.5) + line('M-46 2L8 35 48-2', glaze.light, 1.8);
    const loaves = times(3 + lv, index => at(index % 2 ? 2 : -2, 4 - index * 5, rawBread, 0.94));
    return at(0, -8, bowl({ radius: 59, height: 60, material: straw, lip: straw, decor: weave, contents: napkin + loaves }));
}

function saj(lv) {
    const { glaze, metal } = finishOf(lv);
    const [radius, foot, height] = [118, 108, 36];
    const windows = each([-82, -42, 0, 42, 82], x => at(x, bulge(radius - 4, x) + 26, path('M-12 12V-2Q-12-13 0-16 12-13 12-2V12z', '#5a1a0a', edge(glaze.outline, 1.6)) + at(0, 11, flame, 0.75), `${1.1 - Math.abs(x) / 300} 1`));
    const inlay = lv > 1 ? each([-102, -62, -21, 21, 62, 102], x => at(x, bulge(radius - 4, x) + 24, khatam(5, metal.base), `${1.1 - Math.abs(x) / 250} 1`)) : '';
    const dome = 'M-116 0A116 67 0 0 0 116 0C112-62 58-82 0-82S-112-62-116 0z';
    return at(372, 496,
        contact(4, height + 8, radius + 16, 72) + cylinder({ radius, foot, height, material: glaze }) + windows + inlay + flat(0, 0, radius - 3, '#3a140a') + each([-104, -66, 66, 104], x => at(x, 6 + bulge(108, x) * 0.9, flame, 0.7)) +
        path(dome, radial('#8a8494, #565062 .5, #2c2734', 0.4, 0.3, 0.8), edge(iron.outline, 2)) + path('M-116 0A116 67 0 0 0 116 0', 'none', edge(metal.base, 5)) + path('M-117 3A117 67 0 0 0 117 3', 'none', edge(metal.outline, 1.5)) +
        line('M-92-28Q0-60 92-28M-102 0Q0 32 102 0', '#a8a2b4', 1.3, faint(0.4)) + gleam('M-100-26q22-36 74-46', 4, 0.4) + (lv > 2 ? sparkle(100, -46, 0.9) : ''));
}
const hotSpot = flat(0, 1, 45, '#ffffff12', edge('#c4bccb', 1.8), 'stroke-dasharray="5 8"', faint(0.65));
const tongs = at(0, 2, rod('M-24 8L22-10M-24 8Q-4 12 26-2', steel.base, steel.outline, 4) + disc(-24, 8, 5, steel.base, edge(steel.outline, 1.3)));

// ---- the stands in which the wraps are filled

function stand(lv) {
    const material = [wood, emerald, indigo][lv - 1];
    const { metal } = finishOf(lv);
    return (
        at(0, -13, cylinder({ radius: 35, foot: 38, height: 17, material })) + flat(0, -13, 24, material.outline) + flat(0, -13, 25, 'none', edge(lv > 1 ? metal.base : material.light, 3)) +
        each([-20, 0, 20], x => at(x, bulge(37, x) - 4, rect(-3.5, -3.5, 7, 7, 1, lv > 1 ? metal.base : material.light), 1, 45))
    );
}

// ---- what comes into the wraps: a mortar, a jar and a bowl

function mortar(lv) {
    const { metal } = finishOf(lv);
    const cream = flat(0, 2, 37, radial('#fff .5, #efe6d2', 0.4, 0.35, 0.7)) + path('M-24 2Q-26-13-10-16 2-26 14-15 27-12 24 2 14 12-14 12-24 2z', radial('#fff .5, #f0e8d6', 0.4, 0.3, 0.8), edge('#c9b48c', 1.3)) + line('M-12-6q8 7 18 0M0-14q8 1 9 6', '#d9caa6', 2.2);
    const clove = path('M-7 8Q-12-2 0-14 12-2 7 8 0 12-7 8z', radial('#fff, #f0dce4', 0.4, 0.4, 0.7), edge('#a8809a', 1.3)) + line('M0-12Q-4 0-2 9M0-12Q4 0 3 9', '#d0a8c0', 1.2);
    return at(0, -8,
        bowl({ radius: 44, height: 54, material: ivory, lip: lv > 1 ? metal : ivory, decor: line('M-48 18q48 46 96 0', metal.base, lv > 1 ? 5 : 3) + each([-22, 0, 22], x => at(x, 40 - Math.abs(x) / 4, khatam(5, finishOf(lv).glaze.base))), contents: cream }) +
        rod('M14-8L34-46', wood.base, wood.outline, 8) + disc(35, -48, 7, ballOf(wood), edge(wood.outline, 1.5)) + at(-31, 44, clove, 0.95, -20) + at(-44, 49, clove, 0.75, 24));
}

function jar(lv, closed) {
    const { glaze, metal } = finishOf(lv);
    const shell = 'M-38-34Q-44-24-43-8L-40 38Q0 54 40 38L43-8Q44-24 38-34z';
    const brine = rect(-50, -22, 100, 90, 0, down('#ffb0d0, #ee5c94'));
    const filling = brine + heap([[-8, 5], [14, 5], [34, 5]], 16, (x, y, random) => at(x, y + 6, turnip, 1.05, random(-30, 30))) + tossed([[-24, 2], [14, 22], [-10, 34], [28, 4]], cucumber, 1.05);
    const pile = heap([[-40, 3], [-32, 4]], 16, (x, y, random) => at(x, y + 6, turnip, 0.95, random(-70, 70))) + tossed([[-16, -36], [18, -38]], cucumber, 1);
    const lid = at(0, -38, cylinder({ radius: 38, height: 9, material: metal })) + at(0, -45, cylinder({ radius: 9, height: 6, material: glaze }));
    return (
        contact(4, 40, 50, 18) + path(shell, '#e8f6fff0') + group(filling, clip(path(shell, '#000'))) + path(shell, across('#ffffff70, #ffffff00 .3, #5a0c3a00 .7, #5a0c3a50'), edge('#7a6a9c', 2)) +
        gleam('M-31-16l2 44', 5, 0.75) + at(0, 16, khatam(lv > 1 ? 13 : 11, '#fffaf0', edge(glaze.outline, 1.2)) + khatam(6, glaze.base)) +
        flat(0, -34, 38, '#ffffff50', edge('#7a6a9c', 1.8)) + (closed ? lid : pile + path('M-38-34A38 22 0 0 0 38-34', 'none', edge('#e8f6ff', 3)) + path('M-38-33A38 22 0 0 0 38-33', 'none', edge('#7a6a9c', 1.4)))
    );
}

function saladBowl(lv, closed) {
    const { glaze, metal } = finishOf(lv);
    const heapOf = heap([[-20, 4], [-10, 5], [1, 5], [10, 4]], 16, (x, y, random) => at(x, y, parsley, 1.9, random(-60, 60))) + tossed([[-22, -8], [4, -16], [22, -4], [-6, 6], [14, 8], [-30, 2]], tomato, 1.1) + (lv > 1 ? tossed([[-12, -18], [28, -14]], cucumber, 0.9) : '');
    const cover = at(0, -2, flat(0, 0, 45, topOf(metal), edge(metal.outline, 1.8)) + disc(0, -9, 7, ballOf(glaze), edge(glaze.outline, 1.4)));
    return at(0, -8, bowl({ radius: 45, height: 52, material: indigo, lip: lv > 1 ? metal : ivory, decor: each([[-26, 26], [0, 36], [26, 26]], ([x, y]) => at(x, y, khatam(7, '#fff6e0') + khatam(3, saffron.base))), contents: closed ? cover : heapOf }));
}

// ---- what is fried

function falafelTray(lv, closed) {
    const { metal } = finishOf(lv);
    const balls = each([[-22, -12], [0, -16], [22, -12], [-30, 1], [-10, -1], [11, -1], [31, 1], [-19, 12], [1, 13], [21, 12]], ([x, y]) => at(x, y - 4, rawFalafel, 0.7)) + (lv > 1 ? each([[-5, -18], [13, -16], [-10, -8]], ([x, y]) => at(x, y - 10, rawFalafel, 0.7)) : '');
    const cover = at(0, -2, path('M-44 0C-44-48 44-48 44 0z', ballOf(metal), edge(metal.outline, 1.8)) + flat(0, 0, 44, 'none', edge(metal.outline, 1.6)) + disc(0, -38, 6, ballOf(pomegranate), edge(pomegranate.outline, 1.4)) + gleam('M-30-14q4-14 16-18', 4, 0.7));
    return contact(4, 27, 54, 22) + at(0, 13, cylinder({ radius: 22, foot: 30, height: 12, material: metal })) + cylinder({ radius: 48, foot: 40, height: 11, material: metal }) + flat(0, 0, 43, down(`${metal.dark}, ${metal.base}`)) + (closed ? cover : balls);
}

function potatoBasket(lv) {
    const { glaze } = finishOf(lv);
    const weave = each([13, 25, 36], (y, row) => line(`M-54 ${y - 12}q54 ${60 - row * 6} 108 0`, row === 1 ? glaze.base : wood.dark, 5.5, 'stroke-dasharray="5.5 9"'));
    const chips = group(bunch({ light: '#fffbe6', base: '#f3e6b4', outline: '#c4ac6a' }), 'transform="translate(0 14) scale(.92 .76)"');
    const side = 'M-46 0Q0 34 46 0L45 5Q0 40-45 5z';
    return at(0, -6, bowl({ radius: 45, height: 52, material: straw, lip: straw, decor: weave, contents: chips }) + path(side, straw.base, edge(straw.outline, 1.2)));
}

function fryer(lv) {
    const { glaze, metal } = finishOf(lv);
    const edges = { left: 812, right: 1122, back: 542, front: 638 };
    const well = rounded(quad(825, 1109, 551, 629), 13);
    const tiles = times(9, index => at(836 + index * 33, 652, khatam(7.5, index % 2 ? metal.base : glaze.light)));
    return (
        block({ ...edges, height: 27, radius: 16, material: glaze, top: down(`${metal.base}, ${metal.light}`) }) +
        path(well, down('#7a3e0a, #c47418 .5, #eaa832'), edge(metal.outline, 2.5)) + group(line('M835 557H1100', '#4c2204', 14, faint(0.45)) + line('M850 614q16-8 40-6M1020 620q24-2 46-8', '#fff3b0', 3, faint(0.5)), clip(path(well, '#000'))) +
        tiles + at(1100, 652, knob(40, metal), 0.8) + (lv > 2 ? sparkle(1112, 548, 0.9) : '')
    );
}

const platter = lv =>
    plate({
        radius: 60,
        material: [ivory, emerald, indigo][lv - 1],
        decor: [
            flat(0, 0, 54, 'none', edge(pomegranate.base, 3)) + ring(54, 16, (x, y) => disc(x, y, 2.6, indigo.base)),
            flat(0, 0, 54, 'none', edge('#fff6e0', 3)) + ring(54, 14, (x, y) => at(x, y, khatam(4, brass.base), '1 .7')),
            flat(0, 0, 58, 'none', edge(gold.base, 3.5)) + ring(50, 14, (x, y) => at(x, y, khatam(4.5, gold.light), '1 .7')),
        ][lv - 1],
    });

// ---- the ayran fountain

function fountain(lv) {
    const { glaze, metal } = finishOf(lv);
    const tray = block({ left: 1138, right: 1306, back: 592, front: 656, height: 13, radius: 14, material: glaze }) + path(rounded(quad(1146, 1298, 611, 652), 9), metal.outline) +
        line(times(10, index => `M${1154 + index * 15} 649l-3.500-32`), metal.base, 4);
    const foot = rect(1144, 520, 148, 86, 10, down(`${glaze.outline} .1, ${glaze.dark}`), edge(glaze.outline, 2)) + at(1221, 566, khatam(15, metal.base) + khatam(8, glaze.base) + disc(0, 0, 3.5, metal.light));
    const basin = at(1218, 506, cylinder({ radius: 84, foot: 74, height: 20, material: metal }) + each([-60, -30, 0, 30, 60], x => at(x, 11 + bulge(80, x), khatam(5, glaze.base, edge(metal.outline, 0.8)))) + flat(0, 0, 76, metal.outline));
    const milk = at(1218, 504,
        flat(0, 0, 74, radial('#fff .5, #dfe8f0')) + ring(46, 9, (x, y) => oval(x, y, 9, 4, '#c4d2e0', faint(0.6))) +
        path('M-9 0Q-12-50-6-74H6Q12-50 9 0z', across('#fff, #eef4fa .6, #c8d6e4'), edge('#a4b4c8', 1.2)) + path('M-6-74Q-40-88-50-22M6-74Q40-88 50-22M-3-76Q-22-92-28-8M3-76Q22-92 28-8', 'none', edge('#a4b4c8', 10)) + path('M-6-74Q-40-88-50-22M6-74Q40-88 50-22M-3-76Q-22-92-28-8M3-76Q22-92 28-8', 'none', edge('#fbfdff', 7.5)) +
        each([[-50, -14], [50, -14], [-28, 0], [28, 0]], ([x, y]) => oval(x, y, 14, 6, '#fff', edge('#b8c6d6', 1.1))));
    const air = at(1218, 504, path('M-76 0C-78-74-50-112 0-112S78-74 76 0z', down('#3f86b8, #7ab4d8'), faint(0.75)));
    const dome = at(1218, 504, path('M-76 0C-78-74-50-112 0-112S78-74 76 0', 'none', edge('#7a9cc0', 2.2)) + gleam('M-60-26q2-48 34-66', 6, 0.8) + gleam('M60-30q-2-22-12-36', 3.5, 0.55) + at(0, -113, cylinder({ radius: 15, height: 6, material: metal }) + at(0, -8, lv > 1 ? khatam(8, metal.light, edge(metal.outline, 1.4)) : disc(0, 0, 7, ballOf(metal), edge(metal.outline, 1.4)))));
    return tray + foot + basin + air + milk + dome + (lv > 2 ? sparkle(1292, 424, 0.9) : '');
}
const tap = lv => {
    const { metal, glaze } = finishOf(lv);
    return at(0, -106, path('M-8-14H8V4Q8 12 14 14V22H2Q-8 20-8 6z', sideOf(metal), edge(metal.outline, 1.6)) + rod('M-12-16H12', glaze.base, glaze.outline, 7));
};
const tapShut = disc(0, -112, 8, ballOf(steel), edge(steel.outline, 1.5));

// ---- decoration

const lantern = (x, y, glass, size = 1) =>
    at(x, y, contact(1, 0, 20, 7) + glow(0, -26, 34, 34, '#ffd87a') + path('M-15 0L-11-6H11L15 0z', sideOf(brass), edge(brass.outline, 1.4)) + path('M-13-7L-17-30-9-46H9L17-30 13-7z', radial(`#fffbd0, ${glass.light} .5, ${glass.base}`), edge(brass.outline, 1.6)) +
        line('M-5-7L-7-30-3-46M5-7L7-30 3-46M-17-30H17', brass.base, 2.4) + path('M-12-46Q0-64 12-46z', sideOf(brass), edge(brass.outline, 1.4)) + disc(0, -60, 4.5, 'none', edge(brass.outline, 2)), size);

// Sacks of spices on the floor.
const sack = (x, y, spice, size) =>
    at(x, y, contact(3, 44, 50, 17) + path('M-40-8Q-54 38-38 46 0 56 38 46 54 38 40-8z', sideOf(straw), edge(straw.outline, 2)) + line('M-30 8q-6 22-2 34M28 6q8 20 2 36M-4 14q-2 18 2 32', straw.outline, 1.6, faint(0.45)) +
        path('M-45-8Q-40-24 0-24T45-8Q40 8 0 8T-45-8z', topOf(straw), edge(straw.outline, 1.8)) + path('M-35-9Q-18-24 0-52 18-24 35-9 20 2 0 2T-35-9z', radial(`${spice.light}, ${spice.base} .6, ${spice.dark}`, 0.36, 0.4, 0.75), edge(spice.outline, 1.6)) +
        path('M-35-9Q-18-24 0-52 18-24 35-9 20 2 0 2T-35-9z', '#fff', mottled('.5', 0.4, 3), faint(0.25)), size);

export const appliances = {
    spit: byLevel(spit),
    streak,
    pan: byLevel(pan),
    bread_basket: byLevel(breadBasket),
    saj: byLevel(saj),
    hot_spot: hotSpot,
    tongs,
    heat: { drawing: group(glow(0, 2, 66, 40, '#ff7a2e'), faint(0.75)), density: 0.5 },
    stand_front: byLevel(lv => group(stand(lv), clip(path('M-60-13H-25A25 14.500 0 0 0 25-13H60V40H-60z', '#000')))),
    stand_on_worktop: byLevel(lv => contact(3, 8, 46, 20) + stand(lv)),
    mat,
    mortar: byLevel(mortar),
    jar: byLevel(lv => jar(lv)),
    jar_closed: jar(1, true),
    salad_bowl: byLevel(lv => saladBowl(lv)),
    salad_bowl_closed: saladBowl(1, true),
    falafel_tray: byLevel(lv => falafelTray(lv)),
    falafel_tray_closed: falafelTray(1, true),
    potato_basket: byLevel(potatoBasket),
    fryer: byLevel(fryer),
    fry_basket: fryBasket,
    bubbles: fryBubbles,
    skimmer: skimmer(brass),
    plate: byLevel(platter),
    plate_on_worktop: byLevel(lv => contact(3, 12, 68, 34) + platter(lv)),
    fountain: byLevel(fountain),
    tap: byLevel(tap),
    tap_shut: tapShut,
    stream: line('M8-84v30', '#a4b4c8', 8) + line('M8-84v30', '#fbfdff', 5.5),
    lantern: lantern(24, 378, saffron, 1.05),
    spices: sack(1352, 560, { light: '#ffe27a', base: '#f4b020', dark: '#c47a0a', outline: '#8a500a' }, 0.86) + sack(1404, 596, { light: '#ff9a6a', base: '#d8401e', dark: '#9c2410', outline: '#6a140a' }, 0.94) + sack(1362, 632, { light: '#d8f08a', base: '#86b23a', dark: '#557c1c', outline: '#365410' }, 1),
};
