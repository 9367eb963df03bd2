// What stands on the worktop, at each upgrade level. Bodies are drawn on the stage, and looks around their slot.
import {
    across, around, at, ballOf, block, bowl, byLevel, checks, clip, contact, cylinder, disc, down, each, edge, faint, flat,
    fryBasket, fryBubbles, gleam, glow, group, heap, knob, lamp, line, materials, oval, path, quad, radial, recede, rect, ring,
    rod, rounded, sideOf, skimmer, sparkle, spout, star, strawMat, tilt, times, topOf, tub,
} from '../../../../../../art/drawing/index.mjs';
import { apple, green, hundreds, sausage, white, toffee, pinkFlake } from './foods.mjs';
import { grape, marquee, mint, raspberry } from './palette.mjs';

const { blue, china, copper, gold, iron, ivory, pine, red, steel, teal, yellow } = materials;

// Steel, then copper, then gold; and for each machine three colours of its own.
const finishOf = (lv, colours = [raspberry, mint, grape]) => ({ enamel: colours[lv - 1], metal: [steel, copper, gold][lv - 1] });
const bulge = (radius, x) => tilt * Math.sqrt(radius ** 2 - x ** 2);
const bulb = (x, y, size = 1) => at(x, y, disc(0, 0, 9, radial('#fff3a0a0, #fff3a000')) + disc(0, 0, 4.2, radial('#fff, #ffe27a', 0.4, 0.35), edge('#b87a14', 1.1)), size);

// ---- corn dogs: their tray, the fryer, and paper boats

function dogTray(lv) {
    const { enamel, metal } = finishOf(lv, [teal, raspberry, grape]);
    const tray = block({ left: 935, right: 1083, back: 436, front: 512, height: 15, radius: 12, material: metal }) + path(rounded(quad(944, 1074, 443, 506), 8), down(`${metal.outline}, ${metal.dark}`));
    const paper = path(rounded(quad(949, 1069, 447, 502), 5), checks('#fffdf6', enamel.light, 9));
    return tray + paper + each([[978, 484], [1004, 479], [1030, 474]], ([x, y]) => at(x, y, sausage, 0.9, -14)) + at(1009, 520, path(star(5, 7, 3), enamel.base, edge(enamel.outline, 1))) + at(1098, 494, batter(enamel));
}

// A tall glass, in which a sausage is dipped.
const batter = ({ light, base, outline }) =>
    contact(4, 16, 33, 14) + rod('M6-54L17-88', '#f6d8a0', '#9a6a30', 6) +
    path('M-25-46L-20 14Q0 24 20 14L25-46z', across('#fffbe4, #fff2c0 .3, #f6dc94 .7, #d8b060')) + path('M-25-46L-20 14Q0 24 20 14L25-46z', '#ffffff30', edge(outline, 1.8)) +
    oval(0, -46, 25, 9, '#fffbe4', edge(outline, 1.6)) + oval(7, -47, 10, 4, '#e8cc8a') + path('M-22-44q4 22 8 6t8 2 6-6 8 4 8-10z', '#fffbe4') + gleam('M-17-30l3 34', 4, 0.8) + line('M-22-8Q0 4 22-8', base, 5) + line('M-21-11Q0 1 21-11', light, 1.6);

function fryer(lv) {
    const { enamel, metal } = finishOf(lv, [teal, raspberry, grape]);
    const edges = { left: 816, right: 1130, back: 540, front: 638 };
    const well = rounded(quad(829, 1117, 549, 629), 13);
    const signs = times(3, index => at(876 + index * 97, 651, index % 2 ? lamp('#a8f04a') : knob(30 + index * 40, metal), index % 2 ? 1.3 : 0.78));
    return (
        block({ ...edges, height: 27, radius: 16, material: enamel, top: down(`${metal.base}, ${metal.light}`) }) +
        path(well, down('#8a4a0c, #d0801a .5, #efb23a'), edge(metal.outline, 2.5)) +
        group(line('M840 556H1110', '#5c2c06', 14, faint(0.45)) + line('M850 612q16-8 40-6M1030 618q24-2 46-8', '#fff3b0', 3, faint(0.5)), clip(path(well, '#000'))) +
        signs + (lv > 1 ? each([838, 1108], x => bulb(x, 651)) : '') + (lv > 2 ? sparkle(1122, 546, 0.9) : '')
    );
}


function boat(lv) {
    const { outline } = [raspberry, mint, grape][lv - 1];
    const print = checks('#fffdf6', [raspberry.light, mint.base, grape.light][lv - 1], 9);
    const hull = 'M-62-16L-50 18Q0 40 50 18L62-16Q0-42-62-16z';
    const inside = 'M-62-16Q0-44 62-16 0 12-62-16z';
    return (
        path(hull, print) + path(hull, across('#ffffff60, #ffffff00 .35, #4a1c5a00 .6, #4a1c5a50'), edge(outline, 1.8)) +
        path(inside, down('#d9b48a, #fff6e0'), edge(lv > 2 ? gold.base : '#fff', 3)) + path(inside, 'none', edge(outline, 1.1))
    );
}

const mat = at(0, 6, strawMat);

// ---- the sauces, in pump jars with a face

function pump(material, lv) {
    const { metal } = finishOf(lv);
    const label = oval(0, 0, 21, 15, '#fffdf4', edge(material.outline, 1.3));
    const face = line('M-7-3v1M7-3v1', material.outline, 4) + line('M-5 4q5 5 10 0', material.outline, 2.2) + each([-12, 12], x => oval(x, 3, 3, 2, '#ff8ca8', faint(0.7)));
    const collar = [
        '',
        line(`M-34 30Q0 52 34 30`, '#fff', 3.5, 'stroke-dasharray="0.1 8"'),
        line(`M-34 31Q0 53 34 31`, gold.base, 4.5) + at(25, 24, path(star(5, 8, 3.5), gold.light, edge(gold.outline, 1))),
    ][lv - 1];
    return (
        contact(4, 36, 45, 18) + at(0, -22, cylinder({ radius: 35, foot: 31, height: 56, material })) + collar +
        at(0, 14, label + face) + at(0, -30, cylinder({ radius: 29, height: 9, material: metal })) + rect(-6, -52, 12, 22, 3, sideOf(metal), edge(metal.outline, 1.4)) +
        rod('M0-52H22Q30-52 30-42', metal.base, metal.outline, 7) + rect(-15, -60, 30, 10, 5, sideOf(metal), edge(metal.outline, 1.5)) + gleam('M-25-6v26', 4.5, 0.55)
    );
}

// ---- the apples

function crate(lv) {
    const [left, right, back, front] = [238, 344, 580, 626];
    const wood = [pine, teal, grape][lv - 1];
    const slats = line(`M${left + 4} ${front + 17}H${right - 4}`, wood.outline, 2.2, faint(0.7)) + each([left + 10, right - 10], x => disc(x, front + 8, 2, wood.outline) + disc(x, front + 26, 2, wood.outline)) +
        (lv > 1 ? at((left + right) / 2, front + 17, disc(0, 0, 10, '#fffdf4', edge(wood.outline, 1.3)) + at(0, 7, apple(green), 0.22)) : '');
    const pile = each([[-34, -1], [0, -4], [34, -1], [-18, 15], [18, 15]], ([x, y]) => at(x, y + 3, apple(green, gleam('M-22-34q2-9 10-12', 6, 0.8)), 0.6, x / 4));
    return around([290, 612], tub({ left, right, back, front, height: 34, material: wood, contents: pile }) + slats);
}

function candyPot(lv) {
    const { enamel } = finishOf(lv, [yellow, blue, raspberry]);
    const pot = [steel, copper, gold][lv - 1];
    const stove = contact(4, 46, 62, 24) + at(0, 24, cylinder({ radius: 54, height: 15, material: enamel })) + each([-26, 0, 26], x => at(x, 33 + bulge(54, x), disc(0, 0, 4, '#ffd24a', edge('#a8300e', 1.2))));
    const handles = each([-1, 1], side => at(0, 0, rod('M50-14q17-7 15 6t-13 9', pot.base, pot.outline, 5), `${side} 1`));
    const syrup = flat(0, -4, 46, radial('#ff5a62, #d8142e .7, #9c0a24', 0.4, 0.35, 0.7)) + gleam('M-34-10q7-9 20-12', 3, 0.6) + line('M8 8q14 0 22-8M-22 6q8 4 14 4', '#ff9a9a', 2.2, faint(0.6));
    return stove + handles + at(0, -6, cylinder({ radius: 54, foot: 46, height: 27, material: pot })) + flat(0, -5, 48, pot.outline) + syrup;
}
// It hides the foot of the apple that is being dipped.
const ripple = path('M-36 4Q-20 14 0 14T36 4Q28 24 0 24T-36 4z', down('#f02c3e, #c41028')) + line('M-34 5Q-18 15 0 15T34 5', '#ff9a9a', 2.4, faint(0.85));
const lidOn = material =>
    at(0, -12, flat(0, 0, 56, topOf(material), edge(material.outline, 1.8)) + flat(0, -6, 38, material.light, faint(0.7)) + at(0, -10, cylinder({ radius: 9, height: 7, material: raspberry })));

function doily(lv) {
    const metal = [china, mint, gold][lv - 1];
    const lace = ring(39, 22, (x, y) => disc(x, y - 2, 5, '#fffdfa', edge('#d8b4cc', 1))) + flat(0, -2, 38, '#fffdfa') + ring(30, 14, (x, y) => disc(x, y - 2, 1.8, '#e2a8c8'));
    return contact(3, 13, 48, 25) + at(0, 2, cylinder({ radius: 44, foot: 41, height: 7, material: metal })) + lace;
}

const sprinkleBowl = (lv, closed) => {
    const { enamel, metal } = finishOf(lv, [blue, mint, grape]);
    const dots = each([[-30, 20], [-15, 32], [6, 36], [26, 27], [-34, 8], [36, 10], [-4, 22], [14, 18]], ([x, y], index) => disc(x, y, 4, index % 2 ? '#fff' : gold.light));
    const icing = flat(0, 0, 40, radial('#fff .4, #ffe2ee', 0.4, 0.35, 0.7)) + path('M-34-4Q-24-26 0-26T34-4Q20 10 0 10T-34-4z', radial('#fff .4, #ffd8e8', 0.4, 0.3, 0.8), edge('#e2a2bf', 1.3)) +
        hundreds([[-22, -8], [-12, -17], [0, -21], [12, -17], [22, -9], [-14, -4], [-2, -10], [10, -5], [-6, 2], [4, 3], [18, 1], [-24, 2]], 5) + rod('M16-10L40-46', pine.base, pine.outline, 6);
    const cover = at(0, -2, flat(0, 0, 46, topOf(steel), edge(steel.outline, 1.8)) + disc(0, -8, 7, ballOf(raspberry), edge(raspberry.outline, 1.4)));
    return at(0, -8, bowl({ radius: 46, height: 52, material: enamel, lip: lv > 1 ? metal : ivory, decor: dots, contents: closed ? cover : icing }));
};

// ---- the candy floss machine

function spinner(lv) {
    const { enamel, metal } = finishOf(lv, [blue, raspberry, teal]);
    const wheelsOfLight = each([-54, -28, 0, 28, 54], x => bulb(x, 33 + bulge(70, x), 0.95));
    return (
        contact(4, 50, 80, 30) + at(0, 16, cylinder({ radius: 70, foot: 64, height: 34, material: enamel })) + wheelsOfLight +
        at(0, 0, cylinder({ radius: 76, foot: 70, height: 17, material: metal })) + flat(0, 0, 69, down(`${metal.outline}, ${metal.dark} .5, ${metal.base}`), edge(metal.outline, 1.5)) +
        flat(0, 7, 52, down('#ffffff10, #ffffff60')) + at(0, 2, cylinder({ radius: 17, height: 8, material: iron })) + flat(0, 2, 9, raspberry.base, edge(raspberry.outline, 1.2)) +
        line('M-58 12q10 10 26 13M-60-4q2 6 6 9M40 22q12-4 18-12', '#ffc4e0', 3, faint(0.8)) + (lv > 2 ? sparkle(58, -26, 0.9) : '')
    );
}
// The near rim, before the cone's foot.
const spinnerRim = lv => {
    const { metal } = finishOf(lv);
    return path('M-76 0A76 44 0 0 0 76 0L70 0A70 38 0 0 1-70 0z', sideOf(metal), edge(metal.outline, 1.6)) + gleam('M-62 22Q-40 38-10 40', 2.5, 0.7);
};
const spinning = group(line('M-52 4Q-44-20 0-22T52 4M-40 16Q0 32 40 16M-60-6Q-40-34 4-32', '#ffb8dc', 3.5) + line('M-46 10Q0 30 46 10M-30-16Q0-26 34-14', '#fff', 2.5), faint(0.85));
const dust = at(0, -6, path('M-80 6C-80-52 80-52 80 6 76 52-76 52-80 6z', down(`${grape.light}, ${grape.base}`), edge(grape.outline, 2)) + line('M-40-30Q-52 10-42 38M0-38V42M40-30Q52 10 42 38', grape.dark, 2.5, faint(0.5)) +
    at(0, -34, disc(0, 0, 8, ballOf(gold), edge(gold.outline, 1.5))));

// ---- the popcorn cart

const corns = lv => [[white], [white, toffee], [white, pinkFlake, toffee]][lv - 1];
const chutes = [96, 182];

function cart(lv) {
    const { enamel, metal } = finishOf(lv);
    const [left, right] = [52, 232];
    const middle = (left + right) / 2;
    const flakes = corns(lv);
    const pile = at(middle, 470, heap([[-34, 6], [-24, 8], [-13, 10], [-2, 11], [9, 12], [20, 12], [31, 12]], 14.5, (x, y, random) => at(x, y, flakes[Math.floor(random(0, flakes.length))], 1.15, random(0, 360)), 4));
    const pane = rect(left + 9, 388, right - left - 18, 112, 5, '#000');
    const kettle = rod(`M${middle} 376v18`, metal.base, metal.outline, 5) + at(middle, 402, path('M-31-2Q-30 27 0 27T31-2z', sideOf(metal), edge(metal.outline, 1.7)) + oval(0, -3, 32, 8, metal.light, edge(metal.outline, 1.6)) + each([[-15, -8], [0, -12], [15, -8]], ([x, y]) => at(x, y, flakes[0], 0.95, x * 9)));
    const stripes = times(10, index => path(`M${left - 12 + index * 20.4} 384v-14l${(4.5 - index) * 1.6} -24h${20.4 - 3.2}l${-(3.5 - index) * 1.6} 24v14a10.200 10 0 0 1-20.400 0z`, index % 2 ? '#fffbf2' : enamel.base, edge(enamel.outline, 1.3)));
    const crown = path(rounded([[middle - 44, 350], [middle - 32, 318], [middle + 32, 318], [middle + 44, 350]], 8), down(`${gold.light}, ${gold.base}`), edge(gold.outline, 2)) + at(middle, 335, path(star(5, 11, 5), '#fff', edge(enamel.outline, 1.6))) + each([-24, 24], x => bulb(middle + x, 336, 0.9));
    const panel = rect(left, 500, right - left, 84, 8, down(`${enamel.base}, ${enamel.dark}`), edge(enamel.outline, 2.2)) + line(`M${left + 6} 505H${right - 6}`, enamel.light, 3, faint(0.8)) + rect(left + 4, 548, right - left - 8, 36, 4, enamel.outline, faint(0.45));
    const platform = block({ left: 36, right: 236, back: 582, front: 646, height: 16, radius: 14, material: enamel, top: down(`${metal.base}, ${metal.light}`) }) + path(rounded(quad(46, 227, 588, 640), 9), metal.dark, faint(0.45));
    return (
        rect(left, 380, right - left, 124, 8, down('#fff3c4, #ffd98a'), edge(enamel.outline, 2.2)) + glow(middle, 400, 80, 40, '#fffbe0') +
        group(pile, clip(pane)) + kettle + rect(left + 9, 388, right - left - 18, 112, 5, '#eaf8ff22', edge(metal.base, 4)) + gleam(`M${left + 20} 396v70M${left + 30} 396v40`, 4, 0.6) +
        each([left + 3, right - 3], x => rod(`M${x} 384V500`, metal.light, metal.outline, 5)) + stripes + crown + panel + platform + (lv > 1 ? each([left + 12, middle, right - 12], x => bulb(x, 514, 0.9)) : '') + (lv > 2 ? sparkle(right - 4, 350, 1) : '')
    );
}

const chute = lv => { const { metal } = finishOf(lv); return path('M-24-128H24L16-106H-16z', sideOf(metal), edge(metal.outline, 1.7)) + oval(0, -106, 15, 4, metal.outline); };
const chuteShut = path('M-24-128H24L20-116H-20z', sideOf(steel), edge(steel.outline, 1.6));
const falling = each([[-5, -98], [6, -90], [-3, -80], [5, -70]], ([x, y]) => at(x, y, white, 0.85, x * 20));
// Over the glass, before the cart is open.
const shutter = around([chutes[0], 632], rect(58, 386, 168, 116, 6, down(`${grape.light}, ${grape.base}`), edge(grape.outline, 2)) + line(times(6, index => `M62 ${404 + index * 17}H222`), grape.dark, 2, faint(0.6)) + disc(142, 444, 20, ballOf(gold), edge(gold.outline, 1.6)));

// ---- the slush machine

const barrels = [1180, 1262];
const syrups = [['#c8f4ff', '#38bef4', '#1276c2'], ['#ffd0e4', '#f4508e', '#ac2460']];

function slushMachine(lv) {
    const { enamel, metal } = finishOf(lv, [grape, teal, raspberry]);
    const drain = line(times(10, index => `M${1154 + index * 15} 650L${recede(1154 + index * 15, 650, 618)} 618`), metal.base, 4);
    const tray = block({ left: 1138, right: 1306, back: 592, front: 656, height: 13, radius: 14, material: enamel }) + path(rounded(quad(1146, 1298, 611, 652), 9), metal.outline) + drain;
    const stand = rect(1142, 498, 150, 108, 10, down(`${enamel.outline} .1, ${enamel.dark}`), edge(enamel.outline, 2)) + rect(1134, 484, 166, 36, 12, sideOf(enamel), edge(enamel.outline, 2.2)) + gleam('M1148 491h136', 3, 0.55) +
        at(1217, 503, lamp('#a8f04a'), 1.2) + at(1217, 560, path(star(5, 18, 8), lv > 2 ? gold.base : enamel.base));
    const tank = (x, [light, base, dark], index) => {
        const shell = `M-37 0V-78Q-37-92-23-92H23Q37-92 37-78V0z`;
        const waves = each([-62, -42, -22, -4], (y, row) => line(`M-44 ${y}q11 ${row % 2 ? 9 : -9} 22 0t22 0 22 0 22 0`, light, 5, faint(0.65)));
        return at(x, 484, path(shell, '#eaf8ff') + group(rect(-40, -72, 80, 80, 0, down(`${base}, ${dark}`)) + oval(0, -72, 38, 7, light) + waves, clip(path(shell, '#000'))) + path(shell, 'none', edge('#6a86b8', 2)) + gleam('M-27-78v56', 6, 0.7) + gleam('M27-70v24', 3, 0.5) +
            rect(-40, -102, 80, 14, 6, sideOf(metal), edge(metal.outline, 1.7)) + (lv > 1 ? bulb(-28, -95, 0.8) + bulb(28, -95, 0.8) : '') + at(0, -103, lv > 2 ? path(star(5, 12, 5.5, 1), gold.base, edge(gold.outline, 1.5)) : disc(0, -3, 6, ballOf(index ? raspberry : mint), edge('#4a4a7a', 1.3))));
    };
    return tray + stand + each(barrels, (x, index) => tank(x, syrups[index], index)) + (lv > 2 ? sparkle(1300, 392, 0.9) : '');
}

// ---- decoration

const balloon = (x, y, material, turn = 0) =>
    at(x, y, path('M0-42C34-42 40 0 6 32L0 38-6 32C-40 0-34-42 0-42z', ballOf(material), edge(material.outline, 1.8)) + path('M-5 40L0 34 5 40z', material.dark) + gleam('M-17-24q3-8 11-10', 5, 0.75), 1, turn);
const balloons =
    contact(3, 112, 44, 17) + line('M-34-50Q-10 40 0 92M32-64Q12 40 0 92M0-92V92M-4-20Q-4 50 0 92', '#7a5a90', 2) +
    balloon(-33, -84, mint, -12) + balloon(33, -96, raspberry, 12) + balloon(0, -128, yellow) + balloon(-2, -54, grape, 2) +
    at(0, 86, path('M-26 0L-33 28Q0 42 33 28L26 0z', sideOf(red), edge(red.outline, 2)) + oval(0, 0, 26, 8, red.light, edge(red.outline, 1.6)) + at(0, 17, path(star(5, 9, 4), gold.light)));

const lollies = contact(1, 0, 19, 7) + each([[-9, -50, -16, 0], [9, -53, 14, 2], [0, -62, 0, 3]], ([x, y, turn, colour]) => line(`M0-16L${x} ${y}`, '#fff', 3.4) + at(x, y, disc(0, 0, 11, marquee[colour], edge('#7a3a6a', 1.4)) + line('M0 0q-5-4 0-7t8 3-2 10-12-2', '#fff', 2.2, faint(0.9)), 1, turn)) +
    path('M-15-26L-11 0Q0 5 11 0L15-26z', sideOf(mint), edge(mint.outline, 1.6)) + oval(0, -26, 15, 5, mint.dark, edge(mint.outline, 1.3));

export const appliances = {
    dog_tray: byLevel(lv => around([1010, 480], dogTray(lv))),
    fryer: byLevel(fryer),
    fry_basket: fryBasket,
    bubbles: fryBubbles,
    skimmer: skimmer(),
    boat: byLevel(boat),
    boat_on_worktop: byLevel(lv => contact(3, 20, 64, 26) + boat(lv)),
    mat,
    mustard_pump: byLevel(lv => pump(yellow, lv)),
    ketchup_pump: byLevel(lv => pump(red, lv)),
    apple_crate: byLevel(crate),
    candy_pot: byLevel(candyPot),
    candy_pot_closed: candyPot(1) + lidOn(steel),
    ripple,
    doily: byLevel(doily),
    sprinkle_bowl: byLevel(lv => sprinkleBowl(lv)),
    sprinkle_bowl_closed: sprinkleBowl(1, true),
    floss_machine: byLevel(spinner),
    floss_machine_closed: spinner(1) + dust,
    floss_rim: byLevel(spinnerRim),
    spinning,
    cart: byLevel(cart),
    chute: byLevel(chute),
    chute_shut: chuteShut,
    falling,
    shutter,
    slush_machine: byLevel(slushMachine),
    slush_tap: byLevel(lv => at(0, -128, spout(finishOf(lv).metal), 0.95)),
    slush_tap_capped: disc(0, -128, 8, ballOf(steel), edge(steel.outline, 1.5)),
    slush_stream: line('M0-106v48', '#38bef4', 8) + line('M-2-104v42', '#e4faff', 2),
    balloons: at(1382, 574, balloons),
    lollies: at(24, 376, lollies),
};
