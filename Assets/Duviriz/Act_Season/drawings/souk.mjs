// The ground of the evening market. Positions are pixels from the map's 0,0, and its lowest strip lies behind the path of gifts.
import { at, disc, down, each, edge, mix, oval, path, polar, radial, rect, seededRandom, star, times } from '../../../../art/drawing/index.mjs';
import { starrySky } from '../../../../art/drawing/festive.mjs';
import * as nature from '../../GameMap/base/drawings/nature.mjs';
import { dome, indigo, ogee, saffron, wine } from './bazaar.mjs';
import { lagoon } from './tents.mjs';

export const square = { left: -1200, top: -650, width: 2400, height: 1432 };
const horizon = -400;
const bottom = square.top + square.height;

// ---- the town behind the wall

const tower = (width, height, colour) => {
    const shade = mix(colour, '#5a2a6a', 0.45);
    return rect(-width / 2, -height, width, height, 0, down(`${mix(colour, '#ffb48a', 0.25)}, ${shade}`)) + at(0, -height, dome(width * 0.42, { light: mix(colour, '#ffd0a0', 0.4), base: colour, dark: shade, outline: mix(shade, '#2a1044', 0.4) })) +
        times(Math.floor(height / 34), row => times(Math.floor(width / 26), column => at((column - (Math.floor(width / 26) - 1) / 2) * 26, 30 - height + row * 34, path(ogee(9, 16), (row * 3 + column + Math.round(width)) % 3 ? '#ffd070' : '#3a1a5a'))));
};
const town = (() => {
    const random = seededRandom(21);
    const hues = ['#9a4a7c', '#7a3f94', '#b0586a', '#8a4488'];
    return times(22, index => at(square.left + 40 + index * 112 + Math.round(random(-18, 18)), horizon + 10, tower(Math.round(random(60, 110)), Math.round(random(50, 120)), hues[index % 4])));
})();
const wall = rect(square.left, horizon - 34, square.width, 62, 0, down('#e0946c, #a85a5a'), edge('#6a2c44', 2.5)) + times(60, index => rect(square.left + index * 40 + 5, horizon - 50, 26, 20, 2, '#e8a078', edge('#6a2c44', 2.2))) +
    times(12, index => at(square.left + 100 + index * 200, horizon + 27, path(ogee(70, 52), '#5a2450', edge('#6a2c44', 2)) + path(ogee(56, 44), '#ffb860')));
const sky = rect(square.left, square.top, square.width, 260, 0, down('#241456, #6a2c8a .5, #ff8f6a')) + at(square.left, square.top, starrySky(square.width, 130, 110));

// ---- the square

const sand = '#eeb488';
const joint = mix(sand, '#8a3c50', 0.34);
const paving = (() => {
    const random = seededRandom(4);
    const rows = 34;
    return times(rows, row => {
        const [top, low] = [row, row + 1].map(index => horizon + 28 + ((index / rows) ** 1.35) * (bottom - horizon - 28));
        const width = 44 + row * 3;
        const count = Math.ceil(square.width / width) + 1;
        return times(count, place => (random() < 0.34 ? rect(Math.round(square.left + (place - (row % 2) / 2) * width + 2), Math.round(top + 2), Math.round(width - 4), Math.round(low - top - 4), 8, random() < 0.5 ? '#ffd8ac50' : '#d08c6c40') : ''));
    });
})();
// A star of tiles that lies flat.
const mosaic = (x, y, radius) => at(x, y, disc(0, 0, radius + 16, joint) + disc(0, 0, radius + 10, '#fff0d4') + disc(0, 0, radius, lagoon.dark) +
    times(16, index => at(...polar(radius * 0.86, index * 22.5).map(Math.round), path('M0-15L12 0 0 15-12 0z', index % 2 ? saffron.base : '#fff0d4'), 1, index * 22.5)) + path(star(8, radius * 0.74, radius * 0.5, 2), wine.base, edge('#fff0d4', 5)) + path(star(8, radius * 0.5, radius * 0.34, 2), saffron.base, edge('#fff0d4', 4)) +
    path(star(8, radius * 0.3, radius * 0.2, 2), indigo.base, edge('#fff0d4', 3)), '1 .36');
const rug = (x, y, width, colour, second) => at(x, y, path(`M${-width / 2 + 12}-26H${width / 2 + 12}L${width / 2 - 12} 26H${-width / 2 - 12}z`, colour.dark, edge(colour.outline, 2)) + path(`M${-width / 2 + 19}-18H${width / 2 + 1}L${width / 2 - 19} 18H${-width / 2 - 1}z`, colour.base, edge(second.base, 4)) +
    times(Math.floor((width - 50) / 44), index => at(-width / 2 + 46 + index * 44, 0, path('M4-11L18 0-4 11-18 0z', second.base, edge(second.light, 1.6)))));
// Where lamps shine on the stones: [x, y, reach].
const light = each([[0, 20, 330], [-520, -30, 190], [470, -40, 190], [-860, 90, 190], [900, 60, 190], [-860, 380, 220], [420, 440, 250], [760, 180, 170], [-460, 360, 160], [0, 300, 220], [960, 380, 180]], ([x, y, reach]) => oval(x, y, reach, reach * 0.36, radial('#fff0a8a0, #ffd88050 .5, #ffd88000')));
const dusk = rect(square.left, horizon + 28, square.width, bottom - horizon, 0, down('#6a2c8a50, #6a2c8a10 .35, #4a1c7030'));
const edges = (() => {
    const random = seededRandom(15);
    const grass = nature.tuft('#7a8a4a');
    return times(60, index => {
        const x = (index % 2 ? 1 : -1) * random(960, 1190);
        return at(Math.round(x), Math.round(random(-300, 620)), index % 3 ? grass : nature.pebble('#f4d4b4'), 1.4);
    });
})();

export const ground = (sky + town + rect(square.left, horizon + 20, square.width, bottom - horizon, 0, down(`${mix(sand, '#a85a7a', 0.35)}, ${sand} .4, ${mix(sand, '#c86a4c', 0.3)}`)) + paving + wall + dusk + mosaic(0, 220, 390) +
    rug(-520, 30, 210, indigo, saffron) + rug(470, 20, 210, wine, saffron) + rug(900, 90, 210, lagoon, saffron) + light + edges)
    .replace(/ opacity=("[^"]*")/g, ' fill-opacity=$1 stroke-opacity=$1');
