// What stands on the worktop, at each upgrade level. Bodies are drawn on the stage, and looks around their slot.
import {
    around, at, ballOf, block, byLevel, checks, clip, contact, cylinder, dashed, disc, down, each, edge, faint, gleam, glow, group, heap,
    knob, lamp, line, materials, oval, path, pattern, quad, radial, recede, rect, rod, rounded, sideOf, sparkle, spout, star, strewn, times, tub,
} from '../../../../art/drawing/index.mjs';
import { cheese, leaf, onionRing, pickle, rawPatty, tomatoSlice } from './foods.mjs';
import { chrome, neon, neonBlue, neonPink } from './room.mjs';

const { china, gold, green, iron, navy, pink, red, steel, teal, wood, yellow } = materials;

// Plain steel, then red enamel, then midnight blue with gold and neon.
const finishes = [
    { enamel: steel, metal: steel, hood: teal },
    { enamel: red, metal: steel, hood: yellow },
    { enamel: navy, metal: gold, hood: navy },
];
const finishOf = lv => finishes[lv - 1];

// The strip along the front of a machine.
function trim(lv, left, right, y) {
    if (lv > 2) return neon(`M${left} ${y}H${right}`, neonPink, 3);
    return rect(left, y - 3, right - left, 6, 3, lv > 1 ? chrome : red.base, edge(lv > 1 ? red.outline : red.dark, 1));
}

// ---- the grill

function grill(lv) {
    const { enamel, metal, hood } = finishOf(lv);
    const bed = rounded(quad(286, 665, 424, 508), 10);
    const bars = times(22, index => `M${292 + index * 18} 510L${recede(292 + index * 18, 510, 420)} 420`);
    const embers = down(['#2c2e3f, #5e2a26', '#4a2426, #c2401e', '#7a2a20, #ff8a2a'][lv - 1]);
    return (
        rect(306, 392, 370, 34, 9, sideOf(hood), edge(hood.outline)) + line('M322 404h338', lv > 2 ? gold.base : '#fff', 2.5, faint(0.7)) +
        block({ left: 275, right: 675, back: 416, front: 516, height: 36, radius: 14, material: enamel, top: down(`${metal.base}, ${metal.light}`) }) +
        path(bed, embers) + group(line(bars, steel.outline, 12) + line(bars, '#a3b2ca', 9) + at(-2, 0, line(bars, steel.light, 2, faint(0.8))), clip(path(bed, '#000'))) +
        path(bed, 'none', edge(metal.outline, 2)) +
        trim(lv, 293, 657, 535) + times(3, index => at(350 + index * 125, 534, knob(40 + index * 30, lv > 1 ? metal : red), 1.05))
    );
}

const hotSpot = group(glow(0, 7, 62, 34, '#ff8a3a'), faint(0.3)) + oval(0, 7, 54, 28, 'none', edge('#ffc890', 2), dashed(7, 8), faint(0.55));
const flame = path('M0 0c-12-2-12-14-5-22 1 5 3 6 4 6-1-8 2-13 6-17 0 10 8 14 7 23C11-3 6 0 0 0z', down('#ff6a2a, #ffc83a .7, #fff3b0'));
const flames = glow(0, 10, 72, 40, '#ff7a2e') + strewn([[-52, 12, -16], [-40, -6, -10], [42, -6, 10], [53, 14, 16]], flame, 0.95);

// It weighs down the place that the last upgrade frees.
const press =
    contact(3, 16, 52, 24) + at(0, 2, cylinder({ radius: 40, height: 7, material: iron }), '1 .85') +
    rod('M-17 2v-18M17 2v-18', steel.base, steel.outline, 4) + rod('M-22-20h44', wood.base, wood.outline, 10);

// ---- the baskets

function tray(lv) {
    const material = [teal, red, navy][lv - 1];
    const edges = { left: 688, right: 1112, back: 426, front: 532 };
    const inside = path(rounded(quad(697, 1102, 433, 525), 11), down(`${material.dark}, ${material.base}`), edge(lv > 2 ? gold.base : material.light, 2));
    return block({ ...edges, height: 11, radius: 16, material, top: material.base }) + inside;
}

function basket(lv) {
    const [material, print] = [[china, '#9fd4ff'], [yellow, '#8fe3dc'], [gold, '#7f8fd6']][lv - 1];
    const paper = rounded([[-66, 2], [-44, -16], [-38, -33], [0, -28], [40, -33], [46, -16], [66, 2], [46, 16], [36, 32], [0, 28], [-38, 32], [-46, 16]], 4);
    const ribs = times(11, index => `M${(index - 5) * 11.5} ${4 + Math.sqrt(1 - ((index - 5) / 5.8) ** 2) * 35}l${(5 - index) * 0.8} 6`);
    return (
        path('M-66 2l6 14c16 42 104 42 120 0l6-14z', sideOf(material), edge(material.outline, 1.6)) + line(ribs, material.outline, 3, faint(0.55)) +
        oval(0, 2, 66, 35, material.dark, edge(material.outline, 6.5)) + oval(0, 2, 66, 35, 'none', edge(material.base, 4)) +
        at(0, 2, path(paper, checks('#fffdf6', print, 9), edge('#c9a8a0', 1.2))) + oval(1, 9, 54, 24, radial('#5b321670 .7, #5b321600'))
    );
}

const napkins = each([[0, 8, -4], [0, 3, 5]], ([x, y, turn]) => at(x, y, path(rounded([[-36, -20], [36, -20], [41, 20], [-41, 20]], 4), '#fffdf6', edge('#b4c2da', 1.3)), 1, turn)) +
    at(0, 3, path(star(5, 14, 6), '#ffb4ac'), '1 .6');

// ---- the chilled pans along the front

export const pattyPan = [396, 612];
export const tomatoPan = [692, 612];
export const lettucePan = [972, 612];

const panEdges = ([x, y]) => ({ left: x - 132, right: x + 130, back: y - 44, front: y + 22 });

function pan(place, colour, lv, contents) {
    const decor = [
        rect(-118, -7, 234, 14, 7, down(`${colour.light}, ${colour.base} .4, ${colour.dark}`), edge(colour.outline, 1.2)),
        at(-117, -9, rect(0, 0, 234, 18, 3, checks('#fff', colour.outline, 9))),
        neon('M-112 0h90M22 0h90', neonBlue, 3) + path(star(5, 13, 6), gold.base, edge(gold.outline, 1.3)),
    ][lv - 1];
    return around(place, tub({ ...panEdges(place), height: 30, material: [steel, colour, navy][lv - 1], contents, decor }));
}

function closedPan(place, colour) {
    const { left, right, back, front } = panEdges(place);
    const lid = block({ left: left - 3, right: right + 3, back: back - 8, front: front - 6, height: 8, radius: 13, material: steel });
    const panel = path(rounded(quad(left + 10, right - 10, back - 1, front - 13), 9), 'none', edge(steel.dark, 1.5), faint(0.7));
    return pan(place, colour, 1, '') + around(place, lid + panel);
}

const pattyPile = lv => {
    const paper = path('M-46 8l10-26h78l6 26-8 16h-80z', '#fffdf6', edge('#d9c3a6', 1));
    const pile = x => at(x, 4, paper + rawPatty + at(0, -13, rawPatty), 0.76);
    const slices = at(80, 10, times(5, index => at(0, -index * 5, cheese)), 0.72);
    return each(lv > 1 ? [-78, 1] : [-78, 1, 80], pile) + (lv > 1 ? slices : '') + (lv > 2 ? each([-78, 1], x => at(x, -16, rawPatty, 0.76)) : '');
};

const wholeTomato =
    oval(0, 0, 25, 21, ballOf({ light: '#ff8a72', base: '#f0302c', dark: '#b8121e' }), edge('#8a0f18', 1.4)) +
    at(0, -15, path(star(5, 13, 4, 1), '#5cc232', edge('#2c7a18', 1)), '1 .55') + line('M0-16l2-7', '#2c7a18', 3) + gleam('M-17-3q1-6 6-9', 3, 0.7);

const tomatoHeap = lv =>
    strewn([[-92, -10], [-52, -16], [-76, 7]], wholeTomato) +
    each([-14, 8], y => times(5, index => at(88 - index * 24 - (y > 0 ? 4 : -2), y, tomatoSlice, 1, -14))) +
    (lv > 1 ? each([[70, -20], [88, 4], [58, 8]], ([x, y]) => at(x, y, onionRing, 1.1, -10)) : '');

const lettuceHeap = lv =>
    heap([[-16, 5], [-3, 4], [9, 5]], 43, (x, y, random) =>
        at(x, y, leaf(31, Math.round(random(1, 30)), lv > 1 && random() < 0.45 ? '#a8e85a .4, #3fa52c' : undefined), 1, random(-22, 22))) +
    (lv > 2 ? heap([[-12, 3], [8, 4]], 52, (x, y) => at(x, y, pickle, 1.1)) : '');

// ---- the fryer

export const fryerWell = [150, 556];

function fryer(lv) {
    const { enamel, metal, hood } = finishOf(lv);
    const well = rounded(quad(48, 218, 500, 600), 12);
    const dial = disc(0, 0, 20, metal.base, edge(metal.outline, 1.8)) + disc(0, 0, 15, '#fffdf6') + line('M-10 4A11 11 0 0 1 2-10.5', green.base, 3) + line('M6-9A11 11 0 0 1 10 4', red.base, 3) + line('M0 1l5-8', iron.dark, 2.2);
    const vents = x => line(`M${x} 440h34M${x} 450h34M${x} 460h34`, lv > 2 ? gold.base : '#fff', 3, faint(0.85));
    return (
        path(rounded([[88, 506], [88, 412], [264, 412], [264, 506]], 24), sideOf(hood), edge(hood.outline, 2.5)) + gleam('M108 419h136', 3) +
        vents(106) + vents(212) + at(176, 450, dial) + (lv > 2 ? neon('M106 476h140', neonBlue, 2.5) : '') +
        block({ left: 32, right: 230, back: 486, front: 612, height: 50, radius: 16, material: enamel, top: down(`${metal.base}, ${metal.light}`) }) +
        path(well, down(`${steel.outline}, ${steel.dark} .3`), edge(metal.outline)) +
        path(rounded(quad(51, 215, 516, 598), 10), down('#96500c, #d98a14 .55, #f0ae2a')) + gleam('M76 530q10-6 26-6M188 588h14', 3, 0.5) +
        trim(lv, 50, 212, 640) + at(76, 638, knob(50, lv > 1 ? metal : red)) + at(196, 640, lamp('#a8f04a'), 1.5)
    );
}

const mesh = pattern(9, 9, line('M0 0l9 9M9 0l-9 9', steel.light, 1.3));

function wireBack() {
    const inside = rounded([[-44, -36], [58, -36], [54, 24], [-52, 24]], 8);
    return path(inside, '#8a4c0c66') + path(inside, mesh) + rod('M-56-4l11-32H59L57-4', steel.light, steel.outline, 3);
}

function wireFront(lv) {
    const side = rounded([[-56, -4], [57, -4], [50, 30], [-51, 30]], 6);
    const grip = [iron, teal, pink][lv - 1];
    return (
        path(side, down('#56688a33, #c97a1099')) + path(side, mesh, edge(steel.outline, 1.5)) + rod('M-56-4H57', steel.light, steel.outline, 4) +
        rod('M0-3l-4 36', steel.base, steel.outline, 5) + rod('M-4 33l-5 30', grip.base, grip.outline, 14) + gleam('M-7 35l-4 24', 3, 0.4)
    );
}

const bubbles = each([[-70, 20, 6], [-62, -14, 4], [-66, 4, 3], [68, -20, 5], [66, 6, 7], [62, 26, 4], [-76, 31, 3], [72, -6, 3]], ([x, y, size]) =>
    disc(x, y, size, '#fff3b0', edge('#e09a1a', 1.2)) + disc(x - size / 3, y - size / 3, size / 3, '#fff'));

// ---- the milkshake mixer

function mixer(lv) {
    const { metal } = finishOf(lv);
    const enamel = [pink, teal, navy][lv - 1];
    const grate = line(times(11, index => `M${1140 + index * 14.5} 636L${recede(1140 + index * 14.5, 636, 596)} 596`), metal.light, 3.5);
    const base = block({ left: 1120, right: 1304, back: 570, front: 646, height: 18, radius: 16, material: enamel }) + path(rounded(quad(1129, 1295, 590, 640), 10), metal.outline) + grate;
    const column = rect(1118, 470, 156, 120, 8, down(`${enamel.outline} .2, ${enamel.dark}`), edge(enamel.outline)) + line(times(7, index => `M${1136 + index * 20} 496v84`), enamel.base, 3, faint(0.35));
    const head =
        path('M1106 486v-46c0-78 182-78 182 0v46z', sideOf(enamel), edge(enamel.outline, 2.5)) + gleam('M1122 430q8-26 42-34', 5, 0.55) +
        rect(1102, 468, 190, 22, 9, lv > 2 ? sideOf(gold) : chrome, edge(metal.outline, 1.8)) +
        line('M1120 446h38M1120 456h42M1236 446h38M1232 456h42', lv > 2 ? gold.base : '#fff', 3.5);
    const porthole =
        disc(0, 0, 31, lv > 2 ? sideOf(gold) : chrome, edge(metal.outline, 1.8)) + disc(0, 0, 24, lv > 2 ? '#c9a4f7' : '#ffb4d0', edge(metal.outline, 1.3)) +
        line('M-2 0c0-6 9-5 9 1s-8 11-14 6-5-21 8-21 18 12 15 20', '#fff', 3.5, faint(0.85));
    const lights = ['', each([-48, 48], x => at(1197 + x, 424, lamp('#fff3a0'), 1.5)), neon('M1120 434c6-56 148-56 154 0', neonPink, 3) + sparkle(1282, 410, 0.8)][lv - 1];
    return base + column + head + lights + at(1197, 432, porthole);
}

// ---- decoration

export const squeezeBottle = material =>
    contact(2, 0, 19, 6) + path('M-5-50l3-18h4l3 18z', material.base, edge(material.outline, 1.3)) +
    rect(-13, -46, 26, 47, 7, sideOf(material), edge(material.outline, 1.5)) + rect(-11, -53, 22, 9, 3, sideOf(china), edge(china.outline, 1.2)) + oval(0, -22, 8, 10, '#fff6e4');

const napkinHolder =
    contact(2, 0, 34, 8) + rect(-26, -46, 52, 47, 9, chrome, edge(steel.outline, 1.6)) + rect(-17, -37, 34, 30, 4, red.dark) +
    path('M-14-34h28l3 24-17 4-17-4z', '#fffdf6', edge('#c9b8a6', 1));

const jukebox =
    contact(2, 0, 68, 20) + path('M-54 0v-140c0-74 108-74 108 0V0z', sideOf(wood), edge(wood.outline)) + path('M-36-4v-134c0-50 72-50 72 0V-4z', '#33286b') +
    neon('M-45-12v-127c0-62 90-62 90 0V-12', '#ffb02e', 4.5) + neon('M-25-14v-46c0-30 50-30 50 0v46', neonPink, 3) +
    disc(0, -138, 25, iron.outline, edge(iron.light, 1.5)) + disc(0, -138, 17, 'none', edge(iron.light, 1)) + disc(0, -138, 8, red.base) +
    rect(-38, -116, 76, 26, 4, chrome, edge(steel.outline, 1.3)) + times(5, index => rect(-29 + index * 12, -109, 9, 11, 2, index % 2 ? '#fffdf6' : red.base)) +
    line('M-12-60v46M0-68v54M12-60v46', gold.base, 3) + rect(-57, -10, 114, 14, 5, chrome, edge(steel.outline, 1.5));

export const appliances = {
    grill: byLevel(grill),
    hot_spot: hotSpot,
    flames,
    press,
    tray: byLevel(tray),
    basket: byLevel(lv => contact(2, 22, 74, 34) + basket(lv)),
    napkins,
    patty_pan: byLevel(lv => pan(pattyPan, pink, lv, pattyPile(lv))),
    tomato_pan: byLevel(lv => pan(tomatoPan, yellow, lv, tomatoHeap(lv))),
    lettuce_pan: byLevel(lv => pan(lettucePan, teal, lv, lettuceHeap(lv))),
    lettuce_pan_closed: closedPan(lettucePan, teal),
    fryer: byLevel(fryer),
    wire_back: wireBack(),
    wire_front: byLevel(wireFront),
    fryer_lid: around(fryerWell, block({ left: 42, right: 222, back: 490, front: 600, height: 8, material: steel })),
    bubbles,
    mixer: byLevel(mixer),
    nozzle: byLevel(lv => at(-3, -128, spout(finishOf(lv).metal), 0.9)),
    nozzle_capped: at(-3, -130, rect(-14, -2, 28, 10, 5, sideOf(steel), edge(steel.outline, 1.5))),
    shake_stream: byLevel(lv => line('M-3-108v52', lv > 2 ? '#b88af0' : '#ff8fb8', 7) + line('M-4-106v48', '#fff', 1.5, faint(0.7))),
    condiments: at(26, 372, squeezeBottle(red)) + at(56, 375, squeezeBottle(yellow)) + at(-36, 373, napkinHolder),
    jukebox: at(1384, 676, jukebox),
};
