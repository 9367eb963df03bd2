// What stands on the worktop, at each upgrade level. Bodies are drawn on the stage, and looks around their slot.
import {
    around, at, ballOf, block, bowl, byLevel, clip, contact, cylinder, dashed, disc, down, each, edge, faint, flat, gleam, glow,
    group, heap, knob, lamp, line, materials, mottled, oval, path, plate, quad, radial, recede, rect, ring, rod, rounded, sideOf,
    sparkle, strawMat, times,
} from '../../../../art/drawing/index.mjs';
import { avocadoSlice, fillet, grains, prawn, rawNoodles, rawPrawn, roll, salmon, tuna } from './foods.mjs';
import { bamboo, blossom, celadon, hinoki, indigo, lacquer, vermilion } from './palette.mjs';
import { flower } from './room.mjs';

const { china, copper, gold, iron, pine, steel, straw } = materials;

// The glaze of the crockery, and the metal of the fittings.
const finishOf = lv => [{ glaze: celadon, metal: steel }, { glaze: indigo, metal: copper }, { glaze: vermilion, metal: gold }][lv - 1];
const motif = lv => ['', line('M-24 1q6-7 12 0t12 0 12 0 12 0', '#fff', 2.2), each([-20, 0, 20], x => at(x, 0, flower(gold.base, '#fff'), x ? 0.42 : 0.6))][lv - 1];

// ---- the griddle

function teppan(lv) {
    const { metal } = finishOf(lv);
    const casing = [steel, copper, lacquer][lv - 1];
    const surface = rounded(quad(946, 1172, 424, 613), 9);
    const sheen = path('M1010 420h46l-70 200h-46zM1074 420h12l-70 200h-12z', '#fff', faint(0.1));
    const flame = path('M0 6c-6-1-5-7-2-9 1 2 2 1 2-4 6 4 7 12 0 13z', '#ffb02e');
    const window = rect(1018, 631, 82, 21, 6, down('#2a0e0e, #b8300e'), edge(metal.dark, 2)) + times(5, index => at(1029 + index * 15, 643, flame, 1.15));
    return (
        block({ left: 936, right: 1182, back: 416, front: 622, height: 38, radius: 14, material: casing }) +
        path(surface, down('#454a60, #757c96'), edge(lv > 2 ? gold.base : iron.outline, lv > 2 ? 3.5 : 2)) + group(sheen, clip(path(surface, '#000'))) +
        window + each([962, 1156], x => at(x, 641, knob(x, metal))) + each([992, 1126], x => at(x, 641, lamp('#ffb02e'))) + (lv > 2 ? sparkle(1172, 612, 0.8) : '')
    );
}

const oil = path('M-50 0c-2-20 26-30 52-29s50 10 48 30-24 28-50 28-48-9-50-29z', radial('#23253699 .6, #2325364d'), edge('#aab2cc', 1.5), 'stroke-opacity=".5"') + gleam('M-39-8q7-11 22-14', 2.5, 0.35);
const spatula = rod('M8 0h30', pine.dark, pine.outline, 7) + line('M-6 0h16', steel.base, 4) + path(rounded([[-36, -13], [-8, -9], [-2, 0], [-8, 9], [-36, 13]], 3), down(`${steel.light}, ${steel.dark}`), edge(steel.outline, 1.3));

// ---- plates and trays

const rims = [
    flat(0, 0, 54, 'none', edge(indigo.base, 3)),
    flat(0, 0, 52, 'none', edge(indigo.base, 11)) + ring(52, 16, (x, y) => line(`M${x - 4} ${y + 1.5}q4-6 8 0`, '#fff', 1.5)),
    flat(0, 0, 53, 'none', edge(lacquer.base, 9)) + each([57.5, 46], radius => flat(0, 0, radius, 'none', edge(gold.base, 2.2))),
];
const dinnerPlate = lv => plate({ radius: 59, decor: rims[lv - 1] });

// The little footed board on which sushi is served.
function geta(lv) {
    const [material, face] = [[hinoki, hinoki], [vermilion, hinoki], [gold, lacquer]][lv - 1];
    const top = inset => rounded([[inset - 51, inset - 27], [51 - inset, inset - 27], [57 - inset, 25 - inset], [inset - 57, 25 - inset]], 7);
    return (
        each([-42, 28], x => rect(x, 28, 14, 14, 3, material.dark, edge(material.outline, 1.5))) +
        path(rounded([[-51, -27], [51, -27], [57, 22], [57, 34], [-57, 34], [-57, 22]], 7), material.dark, edge(material.outline, 1.8)) +
        path(top(0.5), down(`${material.base}, ${material.light}`)) +
        (lv > 1 ? path(top(4.5), down(`${face.base}, ${face.light}`), edge(material.dark, 1)) : line('M-42-16h40M6 16h38M-46 6h22M14-8h28', hinoki.dark, 1.2, faint(0.6))) +
        gleam('M-50 25h100', 1.8, 0.6)
    );
}

const bambooMat = (width, material) =>
    path(rounded([[6 - width, -26], [width - 6, -26], [width, 28], [-width, 28]], 4), material.dark, edge(material.outline, 1.5)) +
    line(times(9, index => `M${8 - width - index * 0.6} ${index * 5.8 - 22}h${2 * width - 16 + index * 1.2}`), material.base, 3.6) +
    line(`M${-width * 0.55}-25l-3 52M${width * 0.55}-25l3 52`, '#fff6dc', 1.3);

// ---- the cutting board

function cuttingBoard(lv) {
    const edges = { left: 244, right: 496, back: 444, front: 520 };
    const material = [hinoki, pine, china][lv - 1];
    const surface = [
        line('M280 456h70M390 508h80M268 506h50M420 458h56', hinoki.dark, 1.5, faint(0.6)),
        line(times(7, index => `M${recede(276 + index * 31, 520, 446)} 446L${276 + index * 31} 518`), hinoki.light, 14, faint(0.55)),
        rect(240, 440, 270, 84, 0, '#9db4dc', mottled('.015 .07', 0.42), faint(0.45)),
    ][lv - 1];
    return (
        block({ ...edges, height: 16, radius: 10, material: lv > 2 ? { ...gold, base: gold.dark } : { ...material, base: material.dark }, top: down(`${material.base}, ${material.light}`) }) +
        group(surface, clip(path(rounded(quad(246, 494, 446, 518), 10), '#000'))) +
        (lv > 1 ? path(rounded(quad(251, 489, 449, 515), 7), 'none', edge(lv > 2 ? gold.base : pine.dark, 2)) : '') +
        line(`M${recede(370, 520, 456)} 456L371 508`, material.dark, 2, faint(0.7), dashed(3, 6))
    );
}

// ---- the ingredients

export const trays = { salmon: [553, 482], tuna: [651, 482], rolls: [749, 482] };

function tray([x, y], material, contents, decor = '') {
    const box = block({ left: x - 47, right: x + 43, back: y - 38, front: y + 32, height: 22, radius: 9, material, top: material.light });
    return around([x, y], box + at(recede(x - 2, y + 32, y - 3), y - 3, contents) + at(x - 2, y + 43, decor));
}

const ice = rect(-38, -29, 75, 59, 7, down('#8fcdf0, #e3f6ff')) + heap([[-22, 5], [-8, 5], [8, 5], [22, 5]], 14, (x, y, random) => at(x, y, rect(-6, -5, 12, 10, 3, '#f4fcff', edge('#8fc4e6', 1)), 1, random(-40, 40)));
const fishTray = (place, fish) => byLevel(lv => tray(place, finishOf(lv).glaze, ice + at(1, -15, fillet(fish), 0.88, -5) + at(-1, 10, fillet(fish), 0.92, -5), motif(lv)));
const rollTray = lv => tray(trays.rolls, finishOf(lv).glaze, at(0, 0, bambooMat(40, straw), '.98 1.08') + at(1, -14, roll, 0.86, -4) + at(0, 11, roll, 0.9, -4), motif(lv));
const closedTray = place => tray(place, celadon, at(-1, -1, bambooMat(43, straw), '1 1.22'));

function riceTub(lv) {
    const material = [hinoki, vermilion, lacquer][lv - 1];
    const hoop = lv > 1 ? gold : copper;
    return (
        contact(4, 36, 62, 32) + at(0, -8, cylinder({ radius: 54, height: 38, foot: 50, material, top: material.light })) +
        line('M-36 16v34M-13 23v35M13 23v35M36 16v34', material.outline, 1.2, faint(0.4)) + rod('M-53 4a53 31 0 0 0 106 0M-51 21a51 30 0 0 0 102 0', hoop.base, hoop.outline, 2.2) +
        flat(0, -8, 47, material.dark, edge(material.outline, 1.2)) +
        path('M-45-6C-42-26-22-38 0-38S42-26 45-6C38 24-38 24-45-6z', radial('#fff .5, #e6dccd', 0.42, 0.35, 0.7), edge('#b8aa98', 1.2)) + at(0, -10, grains(60, 31, 18)) +
        rod('M22-22l20-30', pine.base, pine.outline, 7) + at(18, -17, oval(0, 0, 10, 13, pine.light, edge(pine.outline, 1.5)), 1, 34) + at(13, -7, grains(8, 9, 3))
    );
}

const avocadoHalf =
    path('M0-24c9 0 10 10 15 19 7 14-2 25-15 25s-22-11-15-25c5-9 6-19 15-19z', radial('#f8f8b0 .45, #b8e05a .8, #6cb82e', 0.5, 0.6, 0.6), edge('#24521a', 3)) +
    disc(0, 5, 8, radial('#c98850, #7a4020', 0.35, 0.3, 0.8)) + disc(-2.5, 2, 1.8, '#fff', faint(0.7));

const crock = (lv, radius, contents) =>
    at(0, -8, bowl({ radius, height: 52, material: finishOf(lv).glaze, lip: lv > 2 ? gold : china, decor: at(0, radius * 0.58 + 11, motif(lv)), contents }));
const wovenLid = radius =>
    at(0, -5, cylinder({ radius, height: 5, material: straw })) + each([0.78, 0.55, 0.32], share => flat(0, -5, radius * share, 'none', edge(straw.dark, 2.5), dashed(5, 5)));

const avocados = at(-13, -12, avocadoHalf, 0.95, -24) + at(16, -9, avocadoHalf, 0.85, 28) + each([[-14, 12], [12, 13], [0, 18]], ([x, y]) => at(x, y, avocadoSlice, 0.95));
const prawnHeap =
    flat(0, 2, 48, down('#5c9c48, #8fd060')) + each([[0, -17, 0], [-24, 4, -14], [24, 4, 14]], ([x, y, turn]) => at(x, y, prawn(rawPrawn), 0.92, turn));
const noodleHeap = at(0, -3, rawNoodles, 1.06) + rod('M8-10l34-36M15-6l34-32', vermilion.base, vermilion.outline, 2.5);

// ---- the tea kettle

function kettle(lv) {
    const material = [iron, copper, gold][lv - 1];
    const pipe = lv > 2 ? vermilion : bamboo;
    const belly = 'M-44-34C-78-14-70 34-38 42h76C70 34 78-14 44-34z';
    const studs = each([-16, -4, 8], (y, row) => line(times(9 + (row % 2), index => `M${(index - 4 - (row % 2) / 2) * 13} ${y + 6 - Math.abs(index - 4 - (row % 2) / 2) ** 2 * 0.4}h0`), material.light, 4, faint(0.7)));
    const pot =
        rod('M-42-32C-52-96 52-96 42-32', straw.base, straw.outline, 6) + path(belly, ballOf(material), edge(material.outline, 2.2)) +
        (lv > 2 ? each([[-30, 4], [2, 10], [33, 3]], ([x, y]) => at(x, y, flower(blossom.light, vermilion.base), 1.05)) : studs) +
        oval(0, -34, 44, 13, material.dark, edge(material.outline, 1.8)) + oval(0, -38, 34, 11, ballOf(material), edge(material.outline, 1.5)) +
        disc(0, -49, 7, ballOf(lv > 1 ? vermilion : copper), edge(material.outline, 1.5)) + gleam('M-54 0q0-14 10-22', 3.5, 0.5);
    const brazier =
        contact(156, 560, 78, 26) + path('M92 490l8 62q52 22 104 0l8-62z', sideOf(indigo), edge(indigo.outline)) + oval(152, 490, 62, 18, '#ff8a2e', edge(indigo.outline, 5)) +
        rect(132, 538, 40, 16, 7, down('#ffd23f, #f0480f'), edge(indigo.outline));
    const slats = line(times(11, index => `M${54 + index * 15} 640L${recede(54 + index * 15, 640, 592)} 592`), lacquer.light, 5);
    return (
        at(-14, 0, brazier + at(152, 456, pot) + rod('M152 492v22', pipe.base, pipe.outline, 12)) +
        block({ left: 34, right: 220, back: 582, front: 648, height: 15, radius: 11, material: lv > 1 ? vermilion : hinoki }) +
        path(rounded(quad(43, 212, 588, 643), 7), lacquer.dark) + slats +
        rect(72, 510, 128, 17, 8, down(`${pipe.light}, ${pipe.base} .5, ${pipe.dark}`), edge(pipe.outline, 1.8)) + line('M116 511v15M158 511v15', pipe.outline, 2, faint(0.7))
    );
}

function teaSpout(lv) {
    const pipe = lv > 2 ? vermilion : bamboo;
    return path('M-7-101h14v19l-14-5z', sideOf(pipe), edge(pipe.outline, 1.5));
}

export const appliances = {
    teppan: byLevel(teppan),
    oil,
    spatula: at(0, 0, spatula, 0.95, -20),
    heat: group(glow(0, 2, 64, 42, '#ff7a2e'), faint(0.6)),
    plate: byLevel(dinnerPlate),
    plate_on_bar: byLevel(lv => contact(2, 10, 66, 36) + dinnerPlate(lv)),
    straw_mat: group(strawMat, faint(0.55)),
    geta: byLevel(geta),
    geta_on_bar: byLevel(lv => contact(3, 32, 68, 22) + geta(lv)),
    bamboo_mat: group(at(0, 8, bambooMat(48, straw)), faint(0.55)),
    cutting_board: byLevel(cuttingBoard),
    salmon_tray: fishTray(trays.salmon, salmon),
    tuna_tray: fishTray(trays.tuna, tuna),
    tuna_tray_closed: closedTray(trays.tuna),
    roll_tray: byLevel(rollTray),
    roll_tray_closed: closedTray(trays.rolls),
    rice_tub: byLevel(riceTub),
    avocado_bowl: byLevel(lv => crock(lv, 40, avocados)),
    avocado_bowl_closed: crock(1, 40, wovenLid(41)),
    prawn_bowl: byLevel(lv => crock(lv, 55, prawnHeap)),
    prawn_bowl_closed: crock(1, 55, wovenLid(56)),
    noodle_bowl: byLevel(lv => crock(lv, 49, noodleHeap)),
    noodle_bowl_closed: crock(1, 49, wovenLid(50)),
    kettle: byLevel(kettle),
    tea_spout: byLevel(teaSpout),
    tea_stream: line('M1-84v36', '#8cc63e', 5) + line('M0-82v32', '#dcf29a', 1.5),
};
