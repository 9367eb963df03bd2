// The intro film's storyboard (see art/film.mjs): the sun rises over the map's crêperie, the cook tosses the day's first crêpe,
// and the guests love it. All is drawn as it is in the game.
import { readFileSync } from 'node:fs';
import { cookAtWork } from '../../../../art/drawing/cook.mjs';
import {
    at, blur, contact, disc, down, each, faint, group, line, materials, path, placed, radial, rect, rod, seededRandom, sparkle, times,
} from '../../../../art/drawing/index.mjs';
import { heart } from '../../../../art/drawing/treasure.mjs';
import { svgOf } from '../../../../art/pictures.mjs';
import { square } from '../../../../art/world_ground.mjs';
import { bush, cloud, daisy, gulls, leaves, sheep, tree, tuft } from '../../GameMap/base/drawings/nature.mjs';
import { balloon, cafeTable, couple, family, sailboat, streetLamp } from '../../GameMap/base/drawings/props.mjs';
import { drawings as town } from '../../GameMap/world_1/districts/seaside.mjs';
import startScreen, { sittingCat } from '../../MainLoading/Sprites/pictures.mjs';
import { appliances } from '../../RidurovOzaze_1_1/drawings/appliances.mjs';
import { blueberry, cream, foods, strawberry } from '../../RidurovOzaze_1_1/drawings/foods.mjs';
import { customer } from '../Customers/drawings/faces.mjs';

// Each screen shows the middle of a frame, at its full width: a tablet nearly all of it, a phone what is on the stage, and the
// longest phones the stage without 58 pixels above and below. Places are those on the stage.
export const film = { name: 'start', width: 1280, height: 1024, framesPerSecond: 24, seconds: 6 };
const stage = { width: film.width, height: 640 };
const middle = { x: stage.width / 2, y: stage.height / 2 };

// ---- drawings

// A layer whose drawing was made around its middle.
const layer = (width, height, drawing, density = 1) => svgOf({ width, height, density, drawing: at(width / 2, height / 2, drawing) });
const startSprite = name => readFileSync(`Assets/Duviriz/MainLoading/Sprites/${name}.svg`, 'utf8');
const guestPicture = name => layer(250, 270, at(0, 3, customer(name, 'mood_happy'), 0.9));
const standing = (things, shade = 1) => each(things, ([thing, x, y, size, reach]) => contact(x + reach * 0.2, y, reach * shade, reach * 0.26)) + each(things, ([thing, x, y, size]) => at(x, y, thing, size));

const distance =
    path('M-760-66Q-560-140-380-104T-40-72Q160-150 380-96T760-70z', down('#8cc4c8, #cfe6dc')) +
    rect(-760, -70, 1520, 130, 0, down('#d8f0ee, #6cc4ea .3, #45aee8')) +
    times(26, index => line(`M${((index * 211) % 1300) - 650} ${-58 + ((index * 37) % 90)}h${20 + (index % 4) * 9}`, '#fff', 2, faint(0.5)));

function meadow() {
    const random = seededRandom(5);
    const plaza = square(0, 182, 360, 78, '#f6dcc0').drawing;
    const road = 'M70 236Q50 320-90 520H330Q190 340 190 230z';
    const cobble = () => {
        const y = random(262, 510);
        return rect(120 + random(-1, 1) * (50 + (y - 262) * 0.55), y, 20, 12, 6, random() < 0.5 ? '#eccb94' : '#fff6e2');
    };
    const flowers = times(90, index => at(random(-720, 720), random(60, 500), [tuft('#58a83c'), daisy('#fff'), tuft('#b4e878'), daisy('#ffb4d0'), daisy('#ffe86a')][index % 5], random(1.2, 2)));
    return (
        path('M-760 30Q-500-6-250 22T260 14 760 26V520H-760z', '#fce9b8') + line('M-760 28Q-500-8-250 20T260 12 760 24', '#fff', 7) +
        path('M-760 52Q-500 14-250 42T260 34 760 44V520H-760z', down('#b4e070, #86cf54 .32, #5cb040 .8')) +
        placed(path('M-260 0Q0-70 260 0z', down('#fffcc878, #fffcc800 .85')), [[-430, 130], [420, 120], [-300, 300, 1.3], [560, 290, 1.2], [-420, 440, 1.4], [470, 460, 1.4]]) +
        flowers + path(road, '#c8a070') + at(0, -4, path(road, '#fbe6bc')) + times(44, cobble) + plaza
    );
}

const shops = standing([
    [town.house_sky, -400, 66, 1.25, 60], [town.house_lilac, 420, 62, 1.2, 80], [town.house_butter, -560, 92, 1.5, 70], [town.house_rose, 566, 100, 1.5, 70],
    [tree('round', leaves.fresh), -300, 92, 1.1, 50], [tree('tall', leaves.deep), 306, 84, 1.1, 40],
]);
const terrace = standing([
    [town.creperie, 0, 156, 1.38, 205], [cafeTable(materials.red, '#ffd23f'), -250, 206, 1.35, 70], [cafeTable(materials.teal, '#ff7a9a'), 262, 204, 1.35, 70],
    [streetLamp, -352, 196, 1.5, 20], [streetLamp, 366, 194, 1.5, 20], [couple, 170, 256, 1.5, 40], [tree('round', leaves.deep, materials.red), -560, 240, 1.7, 90], [tree('round', leaves.fresh), 600, 246, 1.8, 90],
    [sheep, -330, 448, 2, 44], [sheep, -236, 474, 2.2, 48], [family, 56, 456, 2.3, 60],
], 0.9);
const blossoms = [materials.red, materials.yellow, materials.pink, materials.lilac].map(({ base }) => bush(leaves.deep, base));
const verge = placed(blossoms[0], [[-590, 330, 3]]) + placed(blossoms[1], [[-440, 350, 2.4]]) + placed(blossoms[2], [[-300, 372, 2.2]]) + placed(blossoms[3], [[590, 344, 2.9]]) +
    placed(blossoms[2], [[-600, 500, 3.8], [430, 528, 3]]) + placed(blossoms[1], [[-470, 526, 3], [580, 506, 3.9]]);

const sun = disc(0, 0, 320, radial('#fffbe0, #fff3b8cc .25, #ffd66b44 .6, #ffd66b00')) + disc(0, 0, 70, '#fffbdc');
const rays = times(14, index => at(0, 0, path('M0 0L-56-500H56z', '#fff6c8'), 1, (index * 360) / 14));

const awning = at(0, -300, '<shape name="Assets/Duviriz/MainLoading/Sprites/awning_top"/>', '1 38');
const worktop =
    at(-880, -146, '<shape name="start_counter"/>') + // its cupboards
    rect(-750, -120, 1500, 170, 0, down('#e6a764, #ffe0ae')) + line('M-750-118H750', '#a8642e', 5) +
    line('M-640-70h220M-330-92h160M120-80h240M470-50h200M-520 10h180M330 20h160', '#c98a4c', 3, faint(0.5)) +
    line('M-750 48H750', '#fff1d6', 8);
const pan = rod('M-70 0L-104-6', materials.steel.base, materials.steel.outline, 11) + rod('M-104-6L-206-26', materials.wood.base, materials.wood.outline, 17) + line('M-106-11l-94-18', materials.wood.light, 4, faint(0.8)) + appliances.pan[0];

export const drawings = {
    sky: layer(1400, 1104, rect(-700, -552, 1400, 1104, 0, down('#4ba3ec, #6fbdf5 .17, #bfe4f5 .37, #ffe3ae .47, #ffb877')), 0.25),
    sun: layer(640, 640, sun, 0.5),
    cloud: layer(180, 90, at(0, 24, cloud()), 1.5),
    distance: layer(1520, 300, distance),
    sailboat: layer(100, 110, at(0, 45, sailboat(materials.red)), 1.5),
    balloon: layer(100, 140, at(0, 60, balloon(materials.red)), 1.5),
    gulls: layer(90, 50, at(0, 10, gulls), 1.5),
    meadow: layer(1520, 1040, meadow() + shops),
    terrace: layer(1400, 1020, terrace, 1.5),
    verge: layer(1500, 1060, verge),
    cat: layer(240, 400, at(-10, 108, contact(16, 4, 70, 16) + sittingCat, 1.1), 1.5),

    kitchen: layer(1760, 1200, at(-880, -300, group(awning + startScreen.kitchen_back.drawing, blur(7)) + rect(0, -300, 1760, 1200, 0, '#ffdca8', faint(0.25))), 0.5),
    counter: layer(1500, 450, at(0, -105, worktop)),
    pan: layer(680, 200, at(0, -8, pan, 1.5)),
    plate: layer(300, 180, contact(3, 14, 128, 64) + at(0, 0, appliances.plate[0], 1.62)),
    crepe: layer(220, 130, at(0, 0, foods.crepe_golden, 1.7)),
    cream: layer(120, 110, at(0, 38, cream(1), 1.75)),
    strawberry: layer(70, 70, at(0, -4, strawberry, 1.85)),
    blueberry: layer(40, 40, at(0, 0, blueberry, 1.7)),
    steam: startSprite('steam'),
    cook: layer(400, 460, at(-200, -230, cookAtWork(400))),
    farmer: guestPicture('farmer'),
    artist: guestPicture('artist'),
    pilot: guestPicture('pilot'),
    heart: layer(72, 72, at(0, -2, heart, 1.2)),
    sparkle: layer(64, 64, sparkle(0, 0, 2.1)),
    rays: layer(1000, 1000, `<radialGradient id="g" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="480"><stop stop-color="#fff6c8"/><stop offset="1" stop-color="#fff6c8" stop-opacity="0"/></radialGradient>` + rays.replace(/fill="#fff6c8"/g, 'fill="url(#g)"'), 0.5),
    title: startSprite('title'),
    flash: layer(1400, 1104, rect(-700, -552, 1400, 1104, 0, '#fff3d6'), 0.25),
};

// ---- timing

const part = (t, from, to) => Math.min(1, Math.max(0, (t - from) / (to - from)));
const mix = (a, b, p) => a + (b - a) * p;
const smooth = p => p * p * (3 - 2 * p);
const arc = p => 4 * p * (1 - p);
const overshoot = p => 1 + 2.7 * (p - 1) ** 3 + 1.7 * (p - 1) ** 2;

// Zooms a layer around a point of the frame.
const zoomed = (layer, focus, zoom) => ({
    ...layer,
    x: mix(focus.x, layer.x, zoom),
    y: mix(focus.y, layer.y, zoom),
    scale: (layer.scale ?? 1) * zoom,
    scaleY: (layer.scaleY ?? layer.scale ?? 1) * zoom,
});

// ---- the shots

function morning(t) {
    const door = { x: 612, y: 436 };
    const push = 0.06 * t + part(t, 1.1, 1.9) ** 3 * 1.3;
    const at = (depth, layer) => zoomed({ ...middle, ...layer }, door, 1 + push * depth);
    return [
        { drawing: 'sky', ...middle },
        at(0.1, { drawing: 'sun', x: 230, y: mix(330, 120, smooth(part(t, -0.4, 1.7))) }),
        at(0.2, { drawing: 'cloud', x: 960 + 24 * t, y: 96, scale: 1.3 }),
        at(0.2, { drawing: 'cloud', x: 330 + 16 * t, y: 66, scale: 0.8 }),
        at(0.1, { drawing: 'cloud', x: 640 + 12 * t, y: -84, scale: 1.7 }),
        at(0.1, { drawing: 'cloud', x: 130 + 10 * t, y: -110 }),
        at(0.4, { drawing: 'distance' }),
        at(0.4, { drawing: 'sailboat', x: 1010 - 10 * t, y: 290, scale: 0.7, turn: 3 * Math.sin(3 * t) }),
        at(0.5, { drawing: 'balloon', x: 1130 + 6 * t, y: 190 - 16 * t, scale: 0.9 }),
        at(0.6, { drawing: 'gulls', x: 470 - 60 * t, y: 150 + 8 * Math.sin(4 * t) }),
        at(0.8, { drawing: 'meadow' }),
        at(1, { drawing: 'terrace' }),
        at(1.3, { drawing: 'verge' }),
        at(1.3, { drawing: 'cat', x: 1010, y: 520 - 5 * arc((t * 1.6) % 1), turn: 1.5 * Math.sin(5 * t) }),
    ];
}

const stove = { x: 470, y: 520 }, plate = { x: 850, y: 520 };
const toss = { from: 0.45, to: 1.45 }, toppings = 1.5, cheer = 2.1, titled = 2.6; // seconds into the shot

function crepe(t) {
    const flight = part(t, toss.from, toss.to);
    const squash = 0.14 * arc(part(t, toss.to, toss.to + 0.2));
    const flip = Math.cos(flight * 4 * Math.PI);
    return {
        drawing: 'crepe',
        x: mix(stove.x, plate.x, flight),
        y: mix(stove.y - 12 + panLift(Math.min(t, toss.from)), plate.y, flight) - 350 * arc(flight),
        scale: 1 + squash + 0.15 * arc(flight),
        scaleY: Math.sign(flip) * Math.max(0.3, Math.abs(flip)) * (1 + 0.9 * arc(flight)) - squash,
        turn: 24 * Math.sin(flight * 2 * Math.PI),
    };
}

const panLift = t => 10 * arc(part(t, 0.1, 0.38)) - 56 * arc(part(t, 0.38, 0.8));

function topping(t, drawing, order, x, y, turn = 0) {
    const start = toppings + 0.13 * order;
    const height = 840 * (1 - part(t, start, start + 0.3) ** 2) + 16 * arc(part(t, start + 0.3, start + 0.46));
    return { drawing, x: plate.x + x, y: plate.y + y - height, turn };
}

function guest(t, drawing, order) {
    const start = cheer + 0.12 * order;
    const x = 700 + 215 * order;
    const rise = part(t, start + 0.3, start + 1.6);
    return [
        { drawing, x, y: mix(612, 372, overshoot(part(t, start, start + 0.4))) + 4 * Math.sin(7 * t + 2 * order) },
        { drawing: 'heart', x: x + 92 + 8 * Math.sin(6 * t + order), y: 318 - 60 * rise, scale: overshoot(part(rise, 0, 0.25)) * (1 + 0.08 * Math.sin(12 * t)) },
    ];
}

function sparkles(t) {
    const spread = part(t, toss.to, toss.to + 1);
    return Array.from({ length: 7 }, (_, i) => {
        const angle = Math.PI * (1 + i / 6);
        const reach = 110 + 130 * Math.sqrt(spread);
        return { drawing: 'sparkle', x: plate.x + reach * Math.cos(angle), y: plate.y + 0.8 * reach * Math.sin(angle), scale: arc(spread) * (0.6 + 0.4 * (i % 2)), turn: 90 * spread };
    });
}

function cooking(t) {
    const zoom = mix(1.1, 1, smooth(part(t, 0, 2.4)));
    const title = overshoot(part(t, titled, titled + 0.45));
    const steam = (t * 0.9) % 1;
    const scene = [
        { drawing: 'cook', x: 230, y: 308 + 0.3 * panLift(t) - 16 * arc(part(t, cheer, cheer + 0.35)), turn: 2 * Math.sin(3 * t) },
        ...['farmer', 'artist', 'pilot'].flatMap((name, order) => guest(t, name, order)),
        { drawing: 'counter', x: 640, y: 688 },
        { drawing: 'plate', ...plate },
        { drawing: 'pan', x: stove.x, y: stove.y + panLift(t), turn: 0.16 * panLift(t) },
        { drawing: 'steam', x: stove.x + 20, y: 422 - 70 * steam, alpha: arc(steam) },
        crepe(t),
        topping(t, 'cream', 0, 0, -34),
        topping(t, 'strawberry', 1, -56, 4, -20),
        topping(t, 'strawberry', 2, 58, 2, 22),
        topping(t, 'strawberry', 3, 2, 24, -4),
        topping(t, 'blueberry', 4, -30, 30),
        topping(t, 'blueberry', 4.5, 34, 30),
        ...sparkles(t),
    ];
    return [
        zoomed({ drawing: 'kitchen', x: 640, y: 173, scale: 0.86 }, stove, mix(1, zoom, 0.5)),
        { drawing: 'rays', x: 700, y: 166, turn: 14 * t, alpha: part(t, titled, titled + 0.4) },
        ...scene.map(layer => zoomed(layer, stove, zoom)),
        { drawing: 'title', x: 700, y: 166, scale: 0.7 * title },
    ];
}

export function layersAt(t) {
    const cut = 1.9;
    const flash = Math.max(1 - part(t, 0, 0.25), 1 - Math.abs(t - cut) / 0.25);
    const layers = [...(t < cut ? morning(t) : cooking(t - cut)), { drawing: 'flash', ...middle, alpha: flash }];
    return layers.map(layer => ({ ...layer, y: layer.y + (film.height - stage.height) / 2 }));
}
