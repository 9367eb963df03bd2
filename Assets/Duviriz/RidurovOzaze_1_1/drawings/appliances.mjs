// What stands on the worktop, at each upgrade level. Bodies are drawn on the stage, and looks around their slot.
import {
    around, at, block, bowl, byLevel, checks, clip, contact, cylinder, dashed, disc, down, each, edge, faint, flat, gleam, glow, griddle,
    group, heap, knob, lamp, line, materials, mottled, oval, path, plate, quad, radial, recede, rect, ring, rod, rounded, sideOf,
    sparkle, spout, star, times, topOf, tub,
} from '../../../../art/drawing/index.mjs';
import { deskBell, tulip } from '../../../../art/drawing/tokens.mjs';
import { beans, blueberry, cream, cup, dippedStrawberry, strawberry } from './foods.mjs';

const { blue, china, copper, gold, iron, lilac, navy, pine, pink, red, steel, teal, wood } = materials;

// The enamel and the metal of the machines.
const finishOf = lv => [{ enamel: red, metal: steel }, { enamel: blue, metal: copper }, { enamel: navy, metal: gold }][lv - 1];

// ---- the hob

const butter =
    at(0, 0, plate({ radius: 31 })) + contact(2, 4, 24, 11) +
    path('M-17-9h32v13q0 2-2 2h-28q-2 0-2-2z', '#f5c33c', edge('#b9800f', 1.3)) + path('M-13-19h30l-2 10h-32z', '#ffeb8a', edge('#b9800f', 1.3));
const spreader = line('M-17-1l44 20M-6-13l-21 24', '#2a2446', 8, faint(0.18)) + rod('M-20-8l44 20', pine.base, pine.outline, 5) + rod('M-9-20l-21 24', pine.light, pine.outline, 8);

function hob(lv) {
    const { enamel, metal } = finishOf(lv);
    const controls = times(3, index => at(862 + index * 96, 639, knob(40 + index * 30, lv > 1 ? metal : steel) + at(23, 0, lamp('#a8f04a'))));
    const trim = lv > 1 ? line('M800 653h330', metal.base, 2.5) : '';
    const stars = lv > 2 ? each([815, 1115], x => at(x, 636, path(star(5, 11, 5), gold.base, edge(gold.outline, 1.2)))) : '';
    return (
        block({ left: 784, right: 1146, back: 408, front: 618, height: 42, radius: 18, material: enamel }) +
        path(rounded(quad(793, 1135, 415, 610), 14), down('#aebdd1, #e6eef7'), edge(lv > 1 ? metal.dark : enamel.dark, lv > 1 ? 3 : 1.5)) +
        controls + trim + stars + at(828, 456, butter) + at(1068, 454, spreader)
    );
}

// The burner that waits for a third pan.
const burner =
    flat(0, 5, 58, '#8c9db6', faint(0.45)) + flat(0, 4, 52, 'none', edge('#fff', 2), faint(0.6)) +
    at(0, -2, cylinder({ radius: 26, height: 6, material: steel })) + at(0, -5, cylinder({ radius: 18, height: 3, material: iron })) +
    line('M-50 2h17M33 2h17M0-27v8M0 23v10', iron.base, 5);

// ---- the plates

function board(lv) {
    const edges = { left: 284, right: 770, back: 425, front: 528 };
    const top = path(rounded(quad(284, 770, 425, 528), 16), '#000');
    const slab = (material, paint) => block({ ...edges, height: 12, radius: 16, material: { ...material, base: material.dark }, top: paint });
    if (lv === 1) return slab(wood, down('#b36a30, #d48f4a')) + line('M330 444h110M500 518h130M620 440h110M304 516h70', wood.dark, 1.5, faint(0.5));
    if (lv === 2) return slab(wood, down('#b36a30, #d48f4a')) + path(rounded(quad(298, 758, 432, 520), 8), checks('#fff3e8', '#ff9a8c', 15), edge('#d8584c'));
    return (
        slab(gold, down('#39407e, #5a66b8')) + group(rect(280, 420, 500, 110, 0, '#aab6f0', mottled('.015 .07', 0.42), faint(0.35)), clip(top)) +
        path(rounded(quad(293, 762, 431, 521), 11), 'none', edge(gold.base, 2.5))
    );
}

const rims = [
    flat(0, 0, 67, 'none', edge('#58aef0', 2.5)),
    flat(0, 0, 66, 'none', edge(teal.light, 9)) + ring(66, 22, (x, y) => disc(x, y, 2.2, '#fff')),
    flat(0, 0, 69, 'none', edge(gold.base, 5)) + flat(0, 0, 63, 'none', edge(gold.dark, 1.5), dashed(1, 5)),
];
const doily = ring(52, 20, (x, y) => flat(x, y + 4, 9.5, '#fff6e4')) + flat(0, 4, 53, '#fff6e4') + flat(0, 4, 45, 'none', edge('#d9b98a', 2), dashed(0.1, 7));

// ---- the toppings

export const creamTub = [400, 596];
export const berryTub = [650, 596];

function toppingTub([x, y], material, lv, contents) {
    const dots = line(times(9, index => `M${(index - 4) * 22} ${index % 2 ? 6 : -5}h0`), '#fff', 7, faint(0.75));
    const stripes = line(times(10, index => `M${(index - 4.5) * 20}-11v24`), '#fff', 8, faint(0.6));
    const crest = line('M-98 0h196', gold.outline, 9) + line('M-98 0h196', gold.base, 6) + disc(0, 0, 13, gold.base, edge(gold.outline, 1.5)) + path(star(5, 9, 4), '#fff');
    const edges = { left: x - 112, right: x + 104, back: y - 38, front: y + 26 };
    return around([x, y], tub({ ...edges, material, contents, decor: [dots, stripes, crest][lv - 1] }));
}

function closedTub([x, y], material) {
    const lid = block({ left: x - 115, right: x + 107, back: y - 46, front: y + 20, height: 9, radius: 13, material: steel });
    const panel = path(rounded(quad(x - 103, x + 95, y - 39, y + 13), 9), 'none', edge(steel.dark, 1.5), faint(0.7));
    return toppingTub([x, y], material, 1, '') + around([x, y], lid + panel);
}

const creamHeap = lv =>
    path('M-86-20h178l-4 38h-184z', '#f0dacd', edge('#f0dacd', 6)) +
    each([-62, -20, 22, 64], x => at(x + 3, -3, cream(lv), 0.82)) + each([-46, -1, 44], x => at(x - 2, 15, cream(lv), 0.95));

const berryHeap = lv =>
    heap([[-22, 6], [-7, 7], [9, 6]], 27, (x, y, random) => at(x, y, lv > 2 && random() < 0.6 ? dippedStrawberry : strawberry, 1.15, random(-50, 50))) +
    (lv > 1 ? heap([[-14, 4], [5, 3], [17, 4]], 52, (x, y, random) => at(x, y, blueberry, 0.95, random(-60, 60))) : '');

// ---- the batter

function batterBowl(lv) {
    const decor = [
        line('M-48 42h0M-26 55h0M2 59h0M30 54h0M50 40h0', '#fff', 9, faint(0.9)),
        line('M-70 14q70 62 140 0M-66 34q66 58 132 0', '#fff', 6, faint(0.85)),
        line('M-70 16q70 62 140 0', gold.base, 7) + at(0, 58, path(star(5, 10, 4.5), gold.light)),
    ][lv - 1];
    const whisk = rod('M26-26l20-40', lv > 2 ? gold.base : red.base, lv > 2 ? gold.outline : red.outline, 9) + line('M26-26C-6-8 0 12 12 6s22-8 14-32M26-26C8-6 6 8 12 6s14-12 14-32', steel.outline, 2.2);
    const contents =
        oval(0, 6, 56, 26, radial('#fffbe6, #ffe29a', 0.42, 0.4, 0.65)) + line('M-34 8c0-16 56-18 60-2s-40 18-40 6', '#efc978', 2.5) +
        (lv > 1 ? whisk : rod('M14 2l32-66', '#f2bf78', '#8a4c1c', 9)) + oval(12, 6, 16, 8, '#fff0c0') +
        path('M-32 28q12 6 22 4v14a5 5 0 0 1-10 0q0-6-6-4t-6-14z', '#fff0c0');
    return at(0, -18, bowl({ material: [blue, lilac, copper][lv - 1], lip: lv > 2 ? gold : china, decor, contents }), 0.96);
}

// ---- the coffee machine

function gauge(metal) {
    return disc(0, 0, 19, metal.base, edge(metal.outline, 1.8)) + disc(0, 0, 14, '#fffdf6', edge(metal.dark, 1)) +
        line('M-9 4A10 10 0 0 1 3-9.5', '#6cc548', 3) + line('M6-8A10 10 0 0 1 9 4', red.base, 3) + line('M0 1l4-8', iron.dark, 2) + disc(0, 1, 2.2, iron.dark);
}

const hopper = metal =>
    path('M-27-38l6 36q21 9 42 0l6-36z', '#e3f6ffcc') + path('M-24-24l4 21q20 8 40 0l4-21z', '#4a220c') + at(0, -6, beans, 0.95) + at(0, -19, beans) +
    path('M-27-38l6 36q21 9 42 0l6-36z', 'none', edge('#6fa9c9')) + gleam('M-19-28l3 20', 3.5) +
    oval(0, -38, 30, 9, sideOf(metal), edge(metal.outline, 1.8)) + disc(0, -43, 5, metal.light, edge(metal.outline, 1.5));

function coffeeMachine(lv) {
    const { enamel, metal } = finishOf(lv);
    const grate = line(times(12, index => `M${62 + index * 16} 633L${recede(62 + index * 16, 633, 598)} 598`), metal.base, 4);
    const tray =
        block({ left: 40, right: 258, back: 572, front: 644, height: 20, radius: 16, material: enamel }) +
        path(rounded(quad(49, 250, 590, 638), 10), metal.outline) + grate;
    const column = rect(72, 490, 184, 104, 8, down(`${enamel.outline} .25, ${enamel.dark}`), edge(enamel.outline)) + rect(86, 520, 156, 66, 6, '#1d1c3c', faint(0.25));
    const head =
        path(rounded([[84, 404], [268, 404], [264, 452], [60, 452]], 16), topOf(metal), edge(metal.outline)) +
        rect(58, 436, 208, 78, 20, sideOf(enamel), edge(enamel.outline, 2.5)) + gleam('M78 442h168', 3, 0.55) +
        rect(62, 494, 200, 14, 6, sideOf(metal), edge(metal.outline, 1.5)) +
        at(162, 468, gauge(metal)) + each([104, 220], x => at(x, 468, lv > 1 ? knob(x, metal) : at(-11, 0, lamp('#a8f04a'), 1.5) + at(11, 0, lamp('#fff3cf'), 1.5)));
    const warmingCups = at(116, 424, cup(lv), 0.5) + (lv > 1 ? at(160, 424, cup(lv), 0.5) : '');
    const shine = lv > 2 ? sparkle(72, 446, 0.9) + sparkle(252, 384, 0.7) : '';
    return tray + column + head + warmingCups + contact(224, 424, 30, 9) + at(222, 422, hopper(metal)) + shine;
}

const groupHead = lv => at(2, -104, rod('M-12 3l-24 7', iron.base, iron.outline, 7) + spout(finishOf(lv).metal));

// ---- decoration

const flourSack =
    contact(2, 0, 46, 16) +
    path('M-30-56q-14 30-6 52 4 9 36 9t36-9q8-22-6-52z', sideOf({ light: '#f8dcae', base: '#e8bf86', dark: '#cf9a58' }), edge('#96602a')) +
    rect(-35, -66, 70, 20, 10, sideOf({ light: '#ffeccb', base: '#f0cb94', dark: '#dcae6e' }), edge('#96602a')) +
    path('M-28-62q12-8 18-16t18 0 20 16q-28 10-56 0z', down('#fff, #f3e9dc'), edge('#d9c3a6', 1.2)) +
    oval(-2, -21, 18, 17, '#fff6e4') + line('M-2-9v-22M-2-14l-7-6M-2-14l7-6M-2-22l-6-6M-2-22l6-6', '#e8960f', 3);

const egg = path('M0-16c8 0 13 12 13 19a13 12 0 0 1-26 0c0-7 5-19 13-19z', radial('#ffe6c8, #eab07a .6, #c9854a', 0.35, 0.3, 0.8), edge('#96602a', 1.3));

const tulips =
    contact(0, 0, 26, 8) + at(-11, -54, tulip(pink), 0.6, -17) + at(12, -57, tulip(red), 0.6, 15) +
    path('M-10-36h20q-3 8 4 16 8 22-14 22t-14-22q7-8 4-16z', radial('#fff, #a9c4e6', 0.35, 0.4, 0.7), edge('#6f8fbd', 1.5));

const bin =
    contact(2, 112, 62, 24) +
    path('M-50 0l7 104a43 20 0 0 0 86 0l7-104z', sideOf(steel), edge(steel.outline)) + line('M-30 38l4 70M0 44v72M30 38l-4 70', steel.dark, 3, faint(0.6)) +
    rect(-19, 116, 38, 13, 5, iron.base) + at(0, -6, cylinder({ radius: 53, height: 12, material: teal })) + rod('M-14-6q0-14 14-14t14 14', steel.light, teal.outline, 5);

export const appliances = {
    hob: byLevel(hob),
    pan: byLevel(lv => griddle({ radius: 77, material: finishOf(lv).metal })),
    burner,
    heat: group(glow(0, 4, 92, 54, '#ff7a2e'), faint(0.35)) + flat(0, 0, 68, 'none', edge('#ff6a2a', 5)) + flat(0, 0, 68, 'none', edge('#ffd070', 1.5)),
    board: byLevel(board),
    plate: byLevel(lv => plate({ decor: rims[lv - 1] })),
    plate_on_board: byLevel(lv => contact(2, 12, 82, 44) + plate({ decor: rims[lv - 1] })),
    doily: group(doily, faint(0.8)),
    batter: byLevel(batterBowl),
    cream_tub: byLevel(lv => toppingTub(creamTub, blue, lv, creamHeap(lv))),
    cream_tub_closed: closedTub(creamTub, blue),
    berry_tub: byLevel(lv => toppingTub(berryTub, pink, lv, berryHeap(lv))),
    berry_tub_closed: closedTub(berryTub, pink),
    coffee_machine: byLevel(coffeeMachine),
    group_head: byLevel(groupHead),
    group_head_capped: at(2, -106, rect(-15, -4, 30, 11, 5, sideOf(steel), edge(steel.outline, 1.5))),
    coffee_stream: line('M2-82v38', '#6b3416', 5) + line('M1-80v34', '#b87840', 1.5),
    flour: at(1182, 482, flourSack) + contact(1216, 504, 32, 10) + at(1228, 486, egg, 1, 14) + at(1205, 496, egg, 0.95, -55),
    tulips: at(54, 372, tulips),
    bell: contact(1282, 372, 32, 8) + at(1280, 354, deskBell, 0.56),
    bin: at(1380, 578, bin),
};
