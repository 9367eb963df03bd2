// The intro film's storyboard (see art/film.mjs): the sun rises over the crêperie, the cook tosses the day's first crêpe,
// and the guests love it.
import { readFileSync } from 'node:fs';
import { cookAtWork } from '../../../../art/drawing/cook.mjs';
import { placed } from '../../../../art/drawing/pen.mjs';
import { heart } from '../../../../art/drawing/treasure.mjs';
import { svgOf } from '../../../../art/pictures.mjs';
import startScreen from '../../MainLoading/Sprites/pictures.mjs';
import { customer } from '../Customers/drawings/faces.mjs';

export const film = { name: 'start', width: 1280, height: 640, framesPerSecond: 24, seconds: 6 };
const middle = { x: film.width / 2, y: film.height / 2 };

// ---- drawings

const svg = (width, height, body, density = 1) =>
    `<svg width="${width}" height="${height}" density="${density}">${body}</svg>`;
const icon = (name, size) => svg(size, size, `<icon name="${name}" width="${size}"/>`);
const stops = colors =>
    colors.map((color, i) => `<stop offset="${i / (colors.length - 1)}" stop-color="${color}"/>`).join('');
const gradient = (id, ...colors) => `<linearGradient id="${id}" x2="0" y2="1">${stops(colors)}</linearGradient>`;
const radial = (id, ...colors) => `<radialGradient id="${id}">${stops(colors)}</radialGradient>`;
const startSprite = name => readFileSync(`Assets/Duviriz/MainLoading/Sprites/${name}.svg`, 'utf8');
const inside = text => text.replace(/<\/?svg[^>]*>/g, '');
const tree = (name, x, y, size) => `<ellipse cx="${x}" cy="${y - 6}" rx="${size * 0.3}" ry="9" fill="#3f8a2f" opacity=".3"/>
    <icon name="${name}" x="${x - size / 2}" y="${y - size}" width="${size}"/>`;
const guestPicture = name => svgOf({ width: 250, height: 270, density: 1, drawing: placed(customer(name, 'mood_happy'), [[125, 138, 0.9]]) });
const spots = [[-52, -8, 15], [-8, -20, 12], [42, -6, 17], [-20, 14, 14], [22, 18, 10], [72, 8, 8], [-76, 10, 8]];
const rays = Array.from({ length: 14 }, (_, i) => `<path d="M500 500l-56-500h112z" transform="rotate(${(i * 360) / 14} 500 500)"/>`);

export const drawings = {
    sky: svg(1400, 720, `${gradient('g', '#6fbdf5', '#bfe4f5', '#ffe3ae', '#ffb877')}<rect width="1400" height="720" fill="url(#g)"/>`, 0.25),
    sun: svg(640, 640, `${radial('g', '#fffbe0', '#fff3b8cc', '#ffd66b44', '#ffd66b00')}
        <circle cx="320" cy="320" r="320" fill="url(#g)"/><circle cx="320" cy="320" r="74" fill="#fffbdc"/>`, 0.5),
    cloud: svg(260, 100, `<path d="M22 88q-14-38 30-42q10-40 56-32q30-18 58 14q44-8 50 26q30 6 22 34z" fill="#fff" opacity=".92"/>`),
    hills: svg(1500, 400, `${gradient('g', '#b5dd8c', '#86c56c')}
        <path d="M0 120q190-110 400-30t380-6t340-34t380 60v290H0z" fill="url(#g)"/>
        <icon name="ferris-wheel" x="1130" y="0" width="110"/>${tree('evergreen-tree', 250, 96, 70)}${tree('evergreen-tree', 300, 100, 54)}`),
    meadow: svg(1400, 440, `${gradient('g', '#c4e878', '#74c04c')}
        <path d="M0 210q340-70 700-50t700 40v240H0z" fill="url(#g)"/>
        <path d="M742 240h70q-10 70 90 110t130 90H760q20-60-20-110t2-90z" fill="#fff0cd" stroke="#dba667" stroke-width="6"/>
        <ellipse cx="700" cy="246" rx="230" ry="22" fill="#3f8a2f" opacity=".3"/>
        ${tree('deciduous-tree', 400, 226, 190)}${tree('evergreen-tree', 1010, 220, 170)}${tree('deciduous-tree', 1250, 290, 220)}${tree('evergreen-tree', 130, 300, 210)}
        ${['tulip', 'blossom', 'sunflower', 'tulip', 'blossom'].map((name, i) => `<icon name="${name}" x="${300 + i * 62}" y="${300 + (i % 2) * 22}" width="56"/>`).join('')}
        <icon name="cat" x="880" y="210" width="84"/>`),
    restaurant: '<shape name="restaurant" roof="#ff8a6b" eaves="#d9452f" awning="#ff7f6e" dish="pancakes"/>',
    bird: icon('dove', 60),

    kitchen: svg(1760, 900, `<filter id="blur"><feGaussianBlur stdDeviation="7"/></filter>
        <g filter="url(#blur)">${inside(svgOf(startScreen.kitchen_back))}</g><rect width="1760" height="900" fill="#ffdca8" opacity=".25"/>`, 0.5),
    counter: svg(1500, 240, `${gradient('top', '#efb877', '#ffe2b4')}${gradient('front', '#c9803f', '#a55a2a')}
        <rect width="1500" height="150" fill="url(#top)"/><rect width="1500" height="5" fill="#c27a3e"/>
        <rect y="150" width="1500" height="90" fill="url(#front)"/><rect y="146" width="1500" height="8" fill="#fff1d6"/>
        <ellipse cx="560" cy="98" rx="150" ry="30" fill="#8a4517" opacity=".25"/><ellipse cx="960" cy="98" rx="176" ry="34" fill="#8a4517" opacity=".25"/>
        <ellipse cx="560" cy="88" rx="128" ry="30" fill="#8f99ad"/><ellipse cx="560" cy="80" rx="128" ry="30" fill="#d5dbe8" stroke="#6d768a" stroke-width="3"/>
        <ellipse cx="560" cy="80" rx="90" ry="18" fill="#ff7a3c"/>
        <ellipse cx="960" cy="86" rx="166" ry="44" fill="#c9b9c9"/><ellipse cx="960" cy="77" rx="166" ry="44" fill="#fdf8ff" stroke="#c9b9c9" stroke-width="3"/>
        <ellipse cx="960" cy="80" rx="124" ry="29" fill="#ebe1f0"/>`),
    pan: svg(620, 120, `${gradient('side', '#ee9a5d', '#9c4a22')}${radial('in', '#6a6474', '#3d3846')}
        <path d="M172 50L24 22" stroke="#5b3216" stroke-width="28" stroke-linecap="round"/><path d="M160 44L26 18" stroke="#b9763c" stroke-width="12" stroke-linecap="round"/>
        <path d="M166 46q6 68 144 68t144-68z" fill="url(#side)" stroke="#7d3a18" stroke-width="4"/>
        <ellipse cx="310" cy="46" rx="144" ry="40" fill="#ffd0a0" stroke="#7d3a18" stroke-width="4"/><ellipse cx="310" cy="48" rx="131" ry="33" fill="url(#in)"/>`),
    crepe: svg(240, 90, `${radial('g', '#ffe08a', '#ffd470', '#f2ae48')}
        <ellipse cx="120" cy="48" rx="112" ry="36" fill="#c47c26"/><ellipse cx="120" cy="42" rx="112" ry="35" fill="url(#g)" stroke="#c47c26" stroke-width="3"/>
        ${spots.map(([x, y, r]) => `<ellipse cx="${120 + x}" cy="${42 + y}" rx="${r}" ry="${r * 0.36}" fill="#d98f32" opacity=".6"/>`).join('')}`),
    cream: svg(120, 110, `${gradient('g', '#ffffff', '#ffeedd')}<g fill="url(#g)" stroke="#dcb896" stroke-width="3">
        <ellipse cx="60" cy="82" rx="52" ry="22"/><ellipse cx="60" cy="60" rx="39" ry="19"/><path d="M34 44q0-16 18-20q10-4 10-18q26 14 24 38q-26 16-52 0z"/></g>`),
    strawberry: icon('strawberry', 76),
    blueberries: icon('blueberries', 64),
    steam: startSprite('steam'),
    cook: svgOf({ width: 400, height: 460, density: 1, drawing: cookAtWork(400) }),
    farmer: guestPicture('farmer'),
    artist: guestPicture('artist'),
    pilot: guestPicture('pilot'),
    heart: svgOf({ width: 72, height: 72, density: 1, drawing: placed(heart, [[36, 34, 1.2]]) }),
    sparkle: svg(64, 64, '<path d="M32 2q4 26 30 30q-26 4-30 30q-4-26-30-30q26-4 30-30z" fill="#fffbe0"/>'),
    rays: svg(1000, 1000, `<radialGradient id="g" gradientUnits="userSpaceOnUse" cx="500" cy="500" r="480">${stops(['#fff6c8', '#fff6c800'])}</radialGradient>
        <g fill="url(#g)">${rays.join('')}</g>`, 0.5),
    title: startSprite('title'),
    flash: svg(1400, 720, '<rect width="1400" height="720" fill="#fff3d6"/>', 0.25),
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
    const door = { x: 700, y: 400 };
    const push = 0.06 * t + part(t, 1.1, 1.9) ** 3 * 1.3;
    const at = (depth, layer) => zoomed(layer, door, 1 + push * depth);
    return [
        { drawing: 'sky', ...middle },
        at(0.1, { drawing: 'sun', x: 290, y: mix(370, 170, smooth(part(t, -0.4, 1.7))) }),
        at(0.2, { drawing: 'cloud', x: 930 + 30 * t, y: 90 }),
        at(0.2, { drawing: 'cloud', x: 110 + 18 * t, y: 80, scale: 0.6 }),
        ...[0, 1].map(i => at(0.3, { drawing: 'bird', x: 1120 + 80 * i - 130 * t, y: 150 + 34 * i + 8 * Math.sin(9 * t + 2 * i), scale: 1 - 0.25 * i })),
        at(0.5, { drawing: 'hills', x: 640, y: 450 }),
        at(1, { drawing: 'meadow', x: 640, y: 460 }),
        at(1, { drawing: 'restaurant', x: 640, y: 306, scale: 1.45 }),
    ];
}

const stove = { x: 450, y: 492 }, plate = { x: 850, y: 508 };
const toss = { from: 0.45, to: 1.45 }, toppings = 1.5, cheer = 2.1, titled = 2.6; // seconds into the shot

function crepe(t) {
    const flight = part(t, toss.from, toss.to);
    const squash = 0.14 * arc(part(t, toss.to, toss.to + 0.2));
    const flip = Math.cos(flight * 4 * Math.PI);
    return {
        drawing: 'crepe',
        x: mix(stove.x, plate.x, flight),
        y: mix(stove.y - 10 + panLift(Math.min(t, toss.from)), plate.y, flight) - 350 * arc(flight),
        scale: 1 + squash + 0.15 * arc(flight),
        scaleY: Math.sign(flip) * Math.max(0.3, Math.abs(flip)) * (1 + 0.9 * arc(flight)) - squash,
        turn: 24 * Math.sin(flight * 2 * Math.PI),
    };
}

const panLift = t => 10 * arc(part(t, 0.1, 0.38)) - 56 * arc(part(t, 0.38, 0.8));

function topping(t, drawing, order, x, y, turn = 0) {
    const start = toppings + 0.13 * order;
    const height = 600 * (1 - part(t, start, start + 0.3) ** 2) + 16 * arc(part(t, start + 0.3, start + 0.46));
    return { drawing, x: plate.x + x, y: plate.y + y - height, turn };
}

function guest(t, drawing, order) {
    const start = cheer + 0.12 * order;
    const x = 700 + 215 * order;
    const rise = part(t, start + 0.3, start + 1.6);
    return [
        { drawing, x, y: mix(600, 356, overshoot(part(t, start, start + 0.4))) + 4 * Math.sin(7 * t + 2 * order) },
        { drawing: 'heart', x: x + 92 + 8 * Math.sin(6 * t + order), y: 300 - 60 * rise, scale: overshoot(part(rise, 0, 0.25)) * (1 + 0.08 * Math.sin(12 * t)) },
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
    const zoom = mix(1.16, 1, smooth(part(t, 0, 2.4)));
    const title = overshoot(part(t, titled, titled + 0.45));
    const steam = (t * 0.9) % 1;
    const scene = [
        { drawing: 'cook', x: 230, y: 296 + 0.3 * panLift(t) - 16 * arc(part(t, cheer, cheer + 0.35)), turn: 2 * Math.sin(3 * t) },
        ...['farmer', 'artist', 'pilot'].flatMap((name, order) => guest(t, name, order)),
        { drawing: 'counter', x: 640, y: 555 },
        { drawing: 'pan', x: stove.x, y: stove.y + panLift(t), turn: 0.16 * panLift(t) },
        { drawing: 'steam', x: stove.x + 20, y: 410 - 70 * steam, alpha: arc(steam) },
        crepe(t),
        topping(t, 'cream', 0, 0, -40),
        topping(t, 'strawberry', 1, -66, -20, -20),
        topping(t, 'blueberries', 2, 70, -14),
        topping(t, 'strawberry', 3, 4, -100, 14),
        ...sparkles(t),
    ];
    return [
        zoomed({ drawing: 'kitchen', x: 640, y: 290, scale: 0.86 }, stove, mix(1, zoom, 0.5)),
        { drawing: 'rays', x: 700, y: 120, turn: 14 * t, alpha: part(t, titled, titled + 0.4) },
        ...scene.map(layer => zoomed(layer, stove, zoom)),
        { drawing: 'title', x: 700, y: 112, scale: 0.72 * title },
    ];
}

export function layersAt(t) {
    const cut = 1.9;
    const flash = Math.max(1 - part(t, 0, 0.25), 1 - Math.abs(t - cut) / 0.25);
    return [...(t < cut ? morning(t) : cooking(t - cut)), { drawing: 'flash', ...middle, alpha: flash }];
}
