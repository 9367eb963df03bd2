// The yacht's voyage from a bright morning to a feast at sunset: four harbours, and the sea between them.
import { across, at, disc, down, each, edge, glow, line, materials, mix, path, rect, seededRandom, times } from '../../../../art/drawing/index.mjs';
import { band, beside, beyond, blob, bottom, boundsOf, course, farStrip, horizon, mark, range, top, winding } from '../../../../art/world_ground.mjs';
import { bush, cloud, cypress, gulls, leaves, palm, rocks, tree, whale } from '../../GameMap/base/drawings/nature.mjs';
import * as props from '../../GameMap/base/drawings/props.mjs';
import { drawings as ofShores, outAtSea } from '../../GameMap/base/drawings/shores.mjs';
import { drawings as ofBeach } from '../../GameMap/world_1/districts/beach.mjs';
import * as harbours from '../drawings/harbours.mjs';

const { blue, orange, pine, red, teal, wood, yellow } = materials;
const width = 5060;
const harbour = index => 1375 + index * 1110; // the x of its reward box
const levels = Array.from({ length: 20 }, (_, index) => [320 + Math.floor(index / 5) * 1110 + (index % 5) * 185, [115, 150, 165, 145, 110][index % 5]]);

// ---- sky and sea turn from morning to evening. Each row has the colours of five hours.

const skies = [['#3aa8f4', '#2f94ee', '#4a7ce4', '#7a58c8', '#a84a9c'], ['#8adcff', '#8ad8ff', '#9cc4fa', '#f4a0b4', '#ff9a6a'], ['#e8fcff', '#dcf6ff', '#dce8ff', '#ffd8b4', '#ffe08a']];
const seas = [['#2a9ce0', '#2490de', '#3a84d8', '#6a70cc', '#c8689a'], ['#1cb4dc', '#14a4d8', '#1c90d0', '#3a78c8', '#6a5cb4'], ['#3cd4dc', '#2cc4dc', '#24a8d4', '#3a88c8', '#5468b8'], ['#7cecdc', '#5ce0dc', '#3cc4d8', '#4498cc', '#5a70b8']];

// As far as the map can be pulled past its ends.
const painted = { left: -340, right: 5140 }; // the first and the last harbour are whole
const wide = { left: painted.left - beside, right: painted.right + beside };
const strip = (from, to, ...paint) => rect(wide.left, from, wide.right - wide.left, to - from, 0, ...paint);
const hoursOf = row => across(row.map((colour, hour) => `${colour} ${(([0.08, 0.3, 0.55, 0.78, 0.96][hour] * width - wide.left) / (wide.right - wide.left)).toFixed(4)}`).join(', '));

// Opaque strips, each of which covers all that lies in front of it, so that no seam shows.
function shaded(rows, from, to, count) {
    const shade = (_, index) => {
        const place = (index / (count - 1)) * (rows.length - 1);
        const [back, front] = [rows[Math.floor(place)], rows[Math.ceil(place)]];
        const y = Math.round(from + ((to - from) * index) / count);
        return band(y, to, strip(y, to, hoursOf(back.map((colour, hour) => mix(colour, front[hour], place % 1)))));
    };
    return Array.from({ length: count }, shade);
}

const distance =
    glow(4420, horizon - 6, 420, 230, '#fff3b0') + disc(4420, horizon - 16, 62, down('#fffce0, #ffd870')) +
    range([[60, 0], [220, 46], [360, 22], [520, 60], [700, 0]], '#5ab0c8', '#b8ecf0') + range([[980, 0], [1140, 34], [1260, 0]], '#7cc4d8', '#c8f0f4') + range([[1620, 0], [1820, 70], [1960, 40], [2120, 54], [2300, 0]], '#5a98d0', '#b4dcf4') +
    range([[2700, 0], [2860, 30], [3060, 0]], '#7c90d4', '#c4c8f0') + range([[3560, 0], [3700, 56], [3840, 30], [4000, 0]], '#9a78c8', '#f0b8c4') + range([[4620, 0], [4780, 60], [4900, 36], [5020, 50], [5130, 0]], '#b0689c', '#ffb88a');

function waves() {
    const random = seededRandom(5);
    return Array.from({ length: 620 }, () => {
        const [x, depth] = [random(painted.left + 90, painted.right - 90), random() ** 1.3];
        const [y, reach] = [horizon + 8 + depth * (bottom - horizon), 9 + depth * 34];
        return mark(x, y, reach * 2, line(`M${x.toFixed(0)} ${y.toFixed(0)}q${(reach / 2).toFixed(1)} ${(2 + depth * 5).toFixed(1)} ${reach.toFixed(1)} 0t${reach.toFixed(1)} 0`, ['#ffffff48', '#ffffff70', '#ffffff98'][Math.floor(random(0, 3))], 1.3 + depth * 1.8));
    });
}

const sunPath = times(16, row => rect(4420 - 70 + row * 3 + (row % 3) * 16, horizon + 5 + row * 12, 124 - row * 5, 4, 2, row < 8 ? '#fff0b0c0' : '#fff0b070'));

// ---- islands: shallows, surf, a beach with a low bank, and grass

const outlineOf = points => `${course(points)}z`;
function island(x, y, rx, ry, { sand = '#fbe6b0', grass = '#8ed860', shallows = '#8ff4e4', lawn = 0.8 } = {}) {
    const [shore, meadow] = [blob(x, y, rx, ry), blob(x, y - ry * 0.12, rx * lawn, ry * lawn * 0.84)];
    const [rim, green] = [outlineOf(shore), outlineOf(meadow)];
    const drawing =
        each([[96, '30'], [62, '48'], [34, '70']], ([reach, strength]) => at(0, 8, path(rim, `${shallows}${strength}`, edge(`${shallows}${strength}`, reach)))) +
        at(0, 11, path(rim, '#ffffff', edge('#ffffff', 9))) + at(0, 7, path(rim, mix(sand, '#8a5a48', 0.45), edge(mix(sand, '#8a5a48', 0.45), 3))) + path(rim, down(`${mix(sand, '#ffffff', 0.45)}, ${sand}`), edge(mix(sand, '#ffffff', 0.5), 2)) +
        (lawn ? at(0, 4, path(green, mix(grass, '#1c5a40', 0.4))) + path(green, down(`${mix(grass, '#fff8b0', 0.4)}, ${grass}`)) : '');
    return { ...boundsOf(shore, 70), drawing };
}

// A landing stage from a harbour to the ships' lane; the reward box stands at its end.
function jetty(x, back, front, reach = 74) {
    const [far, planks] = [reach * 0.84, Math.round((front - back) / 10)];
    const edgeAt = share => far + (reach - far) * share;
    const plank = index => {
        const share = (index + 1) / planks;
        return line(`M${x - edgeAt(share) + 3} ${back + (front - back) * share}H${x + edgeAt(share) - 3}`, pine.dark, 1.6);
    };
    const pile = place => rect(x + place * reach - 4, front + 4, 8, 12, 2, wood.dark, edge(wood.outline, 1.4)) + line(`M${x + place * reach - 9} ${front + 17}h18`, '#ffffffc0', 2.4);
    const bollard = ([place, y]) => rect(x + place - 4.5, y - 15, 9, 17, 3.5, down(`${pine.light}, ${wood.base}`), edge(wood.outline, 1.6)) + rect(x + place - 4.5, y - 12, 9, 4, 0, '#fff');
    return mark(x, (back + front) / 2, 150,
        path(`M${x - reach - 6} ${front + 14}H${x + reach + 6}L${x + reach} ${front + 30}H${x - reach}z`, '#0c4a8440') + each([-0.9, -0.3, 0.3, 0.9], pile) +
        path(`M${x - far} ${back}H${x + far}L${x + reach} ${front}H${x - reach}z`, down(`${pine.base}, ${pine.light}`), edge(wood.outline, 2.2)) + times(planks - 1, plank) +
        rect(x - reach, front - 1, reach * 2, 8, 2, wood.base, edge(wood.outline, 1.8)) + each([[-far - 1, back + 12], [far + 1, back + 12], [-reach + 4, front + 2], [reach - 4, front + 2]], bollard));
}

// Foam on the ships' lane, from level to level.
const route = winding([[-40, 150], [140, 130], ...levels, [4720, 125], [5100, 150]], 0.2);
const lane = [
    { ...boundsOf(route, 40), drawing: line(course(route), '#ffffff38', 40) + line(course(route), '#ffffffd8', 7, 'stroke-dasharray="2 21"') },
];

const [sky, sea] = [shaded(skies, top, horizon + 4, 44), shaded(seas, horizon, bottom, 60)];
const around = {
    ...farStrip('far_sky', wide, top - beyond, horizon, strip(top - beyond, horizon + 20, hoursOf(skies[0])) + strip(top - beyond, top, down('#1c3c90b0, #1c3c9000')) + each(sky, ({ drawing }) => drawing)),
    ...farStrip('far_sea', wide, horizon, bottom + beyond, strip(horizon, bottom + beyond, hoursOf(seas.at(-1))) + strip(bottom, bottom + beyond, down('#1c5c9c00, #1c5c9ca0')) + each(sea, ({ drawing }) => drawing)),
};

const marks = [
    ...sky, band(top, horizon + 4, distance), ...sea, band(horizon, -60, sunPath), ...waves(),
    // far isles
    island(120, -196, 120, 20), island(880, -206, 96, 15, { lawn: 0.7 }), island(1900, -200, 120, 17), island(3010, -200, 110, 16, { sand: '#f0d8c0' }), island(4130, -204, 90, 14, { grass: '#a8c860' }),
    // the harbours
    island(-20, -60, 230, 92), island(harbour(0), -138, 330, 66), island(harbour(1), -138, 330, 66, { sand: '#fff0d8', grass: '#b8dc80' }), island(harbour(2), -138, 340, 66, { sand: '#e8c8a8', grass: '#6cc078', shallows: '#8ad8ec' }),
    island(harbour(3), -138, 350, 66, { sand: '#ffd8b0', grass: '#9cc85c', shallows: '#c8b8f0' }),
    jetty(120, -24, 34, 40), ...[0, 1, 2, 3].map(index => jetty(harbour(index), -104, -44)),
    // nearer than the ships
    island(620, 396, 200, 52), island(1560, 330, 120, 32), island(2260, 400, 230, 62, { sand: '#fff0d8' }), island(3160, 350, 150, 40, { sand: '#e8c8a8', grass: '#6cc078' }), island(3960, 410, 240, 64, { sand: '#ffd8b0', grass: '#9cc85c', shallows: '#a8b8ec' }),
    island(150, 450, 170, 50), island(1180, 490, 200, 50), island(2860, 500, 190, 46), island(4760, 360, 190, 52, { sand: '#ffd8b0', grass: '#9cc85c', shallows: '#b8a8e4' }),
    ...lane,
];

// ---- what stands and swims there

const afloat = { shadow: 0 };
const swims = { shadow: 0, motion: 'swim' };
const bobs = { shadow: 0, motion: 'rock' };
const aloft = (size, motion) => ({ isAloft: true, size, motion });
const h = harbour;

const things = [
    ...outAtSea({ ...painted, front: bottom, evening: [3000, Infinity] }),
    // where the voyage begins
    ['town_white', 60, -104], ['town_coral', 150, -92], ['palm_left', 10, -60], ['palm_right', 196, -50, { size: 0.8 }], ['stall', 40, -22], ['family', 126, -8], ['lamp', 172, -18],
    ['lighthouse', 120, -200, { size: 0.8 }], ['palm_right', 850, -206, { size: 0.8 }], ['palm_left', 900, -204, { size: 0.7 }], ['tree', 1850, -204, { size: 0.7 }], ['palm_left', 1940, -202, { size: 0.7 }], ['windmill_far', 3010, -206, { size: 0.7 }], ['pavilion', 4130, -206, { size: 0.7 }],
    // Palm Bay
    ['huts', h(0) - 170, -156], ['beach_bar', h(0) + 20, -150, { size: 1.25 }], ['palm_left', h(0) - 290, -140], ['palm_right', h(0) - 60, -168, { size: 1.1 }], ['palm_left', h(0) + 110, -166, { size: 1.15 }], ['palm_right', h(0) + 290, -138, { size: 0.9 }], ['surfboards', h(0) + 170, -146], ['lounge_red', h(0) + 210, -110], ['lounge_teal', h(0) - 170, -106], ['couple', h(0) - 110, -100], ['lifeguard', h(0) + 250, -150, { size: 0.8 }], ['palm_left', h(0) - 216, -176, { size: 0.9 }], ['palm_right', h(0) + 226, -170, { size: 0.9 }], ['bush', h(0) - 252, -122, { size: 0.8 }], ['bush_pink', h(0) + 128, -120, { size: 0.8 }], ['parasol', h(0) - 226, -100, { size: 0.9 }], ['sandcastle', h(0) + 140, -96],
    // the white town
    ['white_church', h(1) - 16, -140, { size: 1.3 }], ['white_houses', h(1) - 120, -172, { size: 0.9 }], ['white_houses', h(1) + 96, -176, { size: 0.9 }], ['white_houses', h(1) - 196, -138, { size: 1.1 }], ['white_houses', h(1) + 164, -142, { size: 1.1 }], ['windmill', h(1) + 272, -134], ['sails', h(1) + 272, -198, { motion: 'turn', foot: -133, isAloft: true }], ['cypress', h(1) - 276, -134], ['cypress', h(1) + 84, -134, { size: 0.7 }], ['cypress', h(1) - 106, -130, { size: 0.7 }], ['bush_pink', h(1) - 236, -108], ['bush_pink', h(1) + 210, -108], ['family', h(1) + 120, -104],
    // the volcano's cove
    ['volcano', h(2) - 40, -150, { size: 1.1 }], ['smoke', h(2) - 52, -286, { motion: 'drift', isAloft: true, foot: -152 }], ['palm_left', h(2) - 280, -140], ['palm_right', h(2) - 220, -120, { size: 0.9 }], ['palm_right', h(2) + 200, -150], ['lighthouse', h(2) + 274, -134, { size: 0.95 }], ['chest', h(2) - 140, -102, { size: 1.1 }], ['bush', h(2) + 130, -112], ['rocks', h(2) + 190, -104], ['couple', h(2) + 100, -100],
    // the marina, where the feast is
    ['hotel', h(3) - 176, -150, { size: 0.95 }], ['pavilion', h(3) + 214, -128, { size: 1.1 }], ['palm_left', h(3) - 318, -132], ['palm_right', h(3) + 140, -160, { size: 0.8 }], ['palm_right', h(3) + 300, -134], ['lamp', h(3) - 110, -98], ['lamp', h(3) + 110, -98], ['family', h(3) - 150, -104], ['couple', h(3) + 250, -104], ['bush_pink', h(3) - 216, -112], ['stall', h(3) - 262, -96, { size: 0.9 }],
    // ships and animals
    ['sailboat_red', 560, -130, bobs], ['dolphin', 760, -70, swims], ['gulls', 640, -230, aloft(1, 'drift')], ['buoy', 1000, -30, bobs], ['rowboat', 1800, -90, bobs], ['sailboat_blue', 1960, -130, bobs], ['whale', 2120, -150, swims], ['tender_teal', 2880, -96, bobs], ['steamer', 3080, -128, { ...swims, size: 0.7 }], ['gulls', 2300, -200, aloft(1, 'drift')],
    ['dolphin', 3960, -110, swims], ['dolphin', 4030, -96, { ...swims, size: 0.8 }], ['sailboat_gold', 4180, -110, bobs], ['tender_red', 4900, -80, bobs], ['sailboat_red', 4700, -160, bobs], ['buoy', 4560, -40, bobs], ['gulls', 3900, -230, aloft(1, 'drift')],
    // nearer
    ['palm_left', 560, 392, { size: 1.05 }], ['palm_right', 664, 396, { size: 0.95 }], ['lounge_red', 690, 410], ['bush_pink', 500, 398], ['couple', 610, 420], ['turtle', 900, 300, swims], ['reef', 380, 300, afloat], ['palm_right', 1560, 326], ['bush', 1500, 330], ['rocks', 1660, 350, afloat], ['white_houses', 2240, 400], ['cypress', 2330, 396], ['cypress', 2130, 396], ['parasol', 2380, 412], ['reef', 1960, 330, afloat], ['dolphin', 2560, 290, swims],
    ['wreck', 3150, 352, { shadow: 0.6 }], ['palm_left', 3060, 344, { size: 0.9 }], ['chest', 3250, 362], ['turtle', 3480, 300, swims], ['reef', 3640, 330, afloat], ['pavilion', 3960, 408, { size: 1.2 }], ['palm_left', 3830, 402], ['palm_right', 4090, 400], ['lamp', 3890, 424], ['lamp', 4030, 424], ['palm_left', 4720, 352, { size: 1.2 }], ['palm_right', 4830, 360], ['stall', 4770, 376], ['family', 4856, 382], ['bush_pink', 4650, 366], ['buoy', 4400, 290, bobs],
    ['palm_left', 110, 440, { size: 1.2 }], ['palm_right', 200, 452], ['rocks', 60, 470], ['palm_right', 1130, 480, { size: 1.2 }], ['palm_left', 1260, 486], ['bush_pink', 1200, 500], ['lounge_teal', 1080, 508], ['palm_left', 2860, 490, { size: 1.2 }], ['rocks', 2960, 500], ['sailboat_blue', 1720, 480, bobs], ['sailboat_red', 3420, 490, bobs], ['tender_teal', 4400, 470, bobs],
    // clouds
    ...[[240, -330, 1.1], [700, -430, 1.7, 'drift'], [1180, -320, 0.8], [1640, -410, 1.5, 'drift'], [2080, -330, 1], [2560, -450, 1.6, 'drift']].map(([x, y, size, motion]) => ['cloud', x, y, aloft(size, motion)]),
    ...[[3160, -340, 1.1], [3640, -420, 1.7, 'drift'], [4060, -330, 0.9], [4800, -420, 1.5, 'drift'], [4560, -340, 0.8]].map(([x, y, size, motion]) => ['cloud_pink', x, y, aloft(size, motion)]),
];

export default {
    background: 'YachtBackground',
    left: -720,
    width,
    painted,
    around,
    levels,
    marks,
    drawings: {
        ...ofShores,
        beach_bar: ofBeach.beach_bar, huts: ofBeach.huts, surfboards: ofBeach.surfboards, lifeguard: ofBeach.lifeguard, sandcastle: ofBeach.sandcastle,
        white_church: harbours.whiteChurch, white_houses: harbours.whiteHouses, windmill: harbours.windmill, windmill_far: harbours.windmill + at(0, -70, harbours.sails, 0.7), sails: harbours.sails,
        volcano: harbours.volcano, smoke: harbours.smoke, wreck: harbours.wreck, chest: harbours.chestOnSand, hotel: harbours.grandHotel, pavilion: harbours.pavilion, lamp: harbours.lampPost,
        town_white: harbours.townHouse('#fff0d8', '#ff7a5c'), town_coral: harbours.townHouse('#ffc4b4', '#3f8ef0'),
        dolphin: harbours.dolphin + harbours.spray, buoy: harbours.buoy, turtle: harbours.turtle, reef: harbours.reef, tender_red: harbours.tender(red), tender_teal: harbours.tender(teal),
        palm_left: palm(-16), palm_right: palm(20), tree: tree('round', leaves.fresh), bush: bush(leaves.fresh), bush_pink: bush(leaves.deep, '#ff6fa8'), cypress, rocks: rocks(), gulls, whale, cloud: cloud(), cloud_pink: cloud('#ffe4d8', '#e8a0c0'),
        sailboat_red: props.sailboat(red), sailboat_blue: props.sailboat(blue), sailboat_gold: props.sailboat(yellow), rowboat: props.rowboat(teal), steamer: props.steamer, lighthouse: props.lighthouse, lounge_red: props.lounge(red, '#4aa8f2'), lounge_teal: props.lounge(teal, '#ff9aaa'),
        parasol: props.parasol(red), stall: props.stall(orange, [red, yellow, teal]), couple: props.couple, family: props.family,
    },
    things,
};
