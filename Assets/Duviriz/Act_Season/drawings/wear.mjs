// What years of neglect do to a fairground, and what is needed to mend it.
import {
    at, disc, down, each, edge, faint, filter, group, line, material, materials, oval, path, placed, rect, rod, seededRandom, sideOf, times,
} from '../../../../art/drawing/index.mjs';

const { iron, pine, steel, wood } = materials;

// Pale paint, and with `grime` the stains of rain and moss.
export function weathered(drawing, grime = 1, colour = 0.42) {
    const pale = `<feColorMatrix type="saturate" values="${colour}"/>` +
        '<feColorMatrix values=".84 0 0 0 .06 0 .82 0 0 .06 0 0 .76 0 .07 0 0 0 1 0" result="pale"/>';
    const stains = '<feTurbulence type="fractalNoise" baseFrequency=".022 .04" numOctaves="3" seed="8"/>' +
        `<feColorMatrix values="0 0 0 0 .34 0 0 0 0 .33 0 0 0 0 .2 ${3.4 * grime} 0 0 0 ${-1.75 * grime}"/>` +
        '<feComposite in2="SourceAlpha" operator="in" result="stains"/>';
    const layers = grime ? `${stains}<feMerge><feMergeNode in="pale"/><feMergeNode in="stains"/></feMerge>` : '';
    return group(drawing, filter(2, pale + layers));
}

// ---- what grows there

const leafGreen = [material('#c2e878', '#7cbc44', '#4f8c34', '#2f5a24'), material('#a6dc78', '#5ea846', '#3a7a3a', '#234e28')];
const ivyLeaf = ({ light, base, outline }) => path('M0 2C-9 3-10-6-6-8-6-12-1-13 0-10 1-13 6-12 6-8 10-6 9 3 0 2z', down(`${light}, ${base}`), edge(outline, 1));

// Climbs along points [x, y], from the foot upwards.
export function ivy(points, seed = 3, thick = 1) {
    const random = seededRandom(seed);
    const stem = `M${points.map(point => point.join(' ')).join('L')}`;
    const leavesOf = (_, index) => {
        const [[x, y], [u, v]] = [points[index], points[index + 1]];
        const count = Math.ceil((Math.hypot(u - x, v - y) / 7) * thick);
        return times(count, place => {
            const share = (place + random()) / count;
            const reach = 9 * thick * (1 - (0.5 * (index + share)) / points.length);
            return at((x + (u - x) * share + random(-reach, reach)).toFixed(1), (y + (v - y) * share + random(-6, 6)).toFixed(1), ivyLeaf(leafGreen[Math.floor(random(0, 2))]), random(0.7, 1.15).toFixed(2), Math.round(random(-70, 70)));
        });
    };
    return line(stem, '#4a5a2c', 2.6) + each(points.slice(1), leavesOf);
}

// Tall grass with a few thistles. With a `radius` it grows along the front of a round thing.
export function weeds(left, right, seed = 5, height = 26, radius = 0) {
    const random = seededRandom(seed);
    const foot = x => Math.round(radius ? Math.sqrt(Math.max(0, 1 - (x / radius) ** 2)) * radius * 0.24 : random(-4, 4));
    const blade = () => {
        const [x, tall, lean] = [random(left, right), random(height * 0.4, height), random(-9, 9)].map(Math.round);
        const { base, outline } = leafGreen[x % 2 ? 1 : 0];
        return at(0, foot(x), path(`M${x - 3} 3Q${x - 1} ${-tall * 0.6} ${x + lean} ${-tall}Q${x + 3} ${-tall * 0.5} ${x + 3} 3z`, base, edge(outline, 0.9)));
    };
    const thistle = index => {
        const [x, tall] = [random(left, right), random(height, height * 1.5)].map(Math.round);
        return at(0, foot(x), rod(`M${x} 2q3 ${-tall / 2} 0 ${-tall}`, '#7cbc44', '#2f5a24', 0.8) + disc(x, -tall - 2, 5, index % 2 ? '#e8c8f0' : '#fff2c0', edge('#8a6a90', 1)));
    };
    return times(Math.round((right - left) / 24), thistle) + times(Math.round((right - left) / 4.5), blade);
}

// ---- what is broken

const nail = disc(0, 0, 1.6, iron.dark);
export const plank = (length, turn = 0) =>
    at(0, 0, path(`M${-length / 2}-7l${length - 6}-1 4 5-3 4 4 5H${6 - length / 2}l-4-5 2-4z`, down(`${pine.base}, ${wood.base}`), edge(wood.outline, 1.6)) +
        line(`M${10 - length / 2}-1h${length - 30}M${22 - length / 2} 3h${length - 50}`, wood.dark, 1, faint(0.5)) + placed(nail, [[11 - length / 2, -1], [length / 2 - 12, -1]]), 1, turn);

export const cobweb = size =>
    at(0, 0, line('M0 0h40M0 0v40M0 0l32 24M0 0l24 32M14 0q-1 8-6 10-5 5-8 4M28 0q-4 12-10 16-10 10-18 12M38 0q-4 18-14 26-12 12-24 12', '#fff', 1.2, faint(0.75)), size);

export const crack = line('M0 0l5 9-4 7 7 10-3 8M5 9l8 4M8 26l7 3', '#3a2a30', 1.8, faint(0.75));

// A hole in canvas, with a rag that hangs from it.
export const tear = path('M-14-9 2-13 15-4 10 9-6 12-16 3z', '#3a2438', edge('#2a1828', 1)) + path('M-12-8 4-12 8-2-2 6z', '#c8b8b0', edge('#6a5658', 1.2));

export const tyre = oval(0, -9, 20, 11, iron.base, edge(iron.outline, 2)) + oval(0, -11, 11, 5, iron.outline) + line('M-15-13q4-5 10-6', '#fff', 2, faint(0.3));
export const crate = rect(-17, -25, 34, 25, 2, wood.base, edge(wood.outline, 1.8)) + line('M-16-17h32M-16-9h32', wood.outline, 1.3, faint(0.7)) + line('M-13-23l26 21', pine.base, 5) + line('M-13-23l26 21', wood.outline, 1, faint(0.4));
export const rubble = placed(path('M-9 0l3-8 8-2 7 5 1 5z', down('#d8ccc0, #a89a94'), edge('#6b5c60', 1.4)), [[0, 0], [15, 2, 0.7], [-13, 3, 0.6]]);

// ---- what mends it

const pot = colour =>
    path('M-11-20h22l-2 20q-9 4-18 0z', sideOf(steel), edge(steel.outline, 1.5)) + oval(0, -20, 11, 4.5, colour, edge(steel.outline, 1.3)) +
    path('M-8-18q1 9 4 9t3-7 4 2 3-5z', colour) + line('M-11-19Q0-38 11-19', steel.outline, 1.3);
export const paintPots = at(0, 0, pot('#ff6f9c')) + at(22, 4, pot('#4ac8d8'), 0.9) + at(-16, 5, pot('#ffd23f'), 0.8);
export const ladder = height =>
    at(0, 0, rod(`M-13 0l5 ${-height}M13 0l-5 ${-height}`, pine.base, wood.outline, 3.5) + times(Math.floor(height / 17), index => line(`M${-11 + index * 0.7} ${-12 - index * 17}h${22 - index * 1.4}`, wood.outline, 5.5) + line(`M${-11 + index * 0.7} ${-12 - index * 17}h${22 - index * 1.4}`, pine.light, 2.6)), 1, 8);
export const broom = at(0, 0, rod('M0-6V-74', pine.base, wood.outline, 2.6) + path('M-5-24h10l7 24q-12 4-24 0z', down('#f6dc90, #d0a04c'), edge('#7f541c', 1.5)) + line('M-6-18h12M-4-10l-2 9M2-10l1 10', '#7f541c', 1.3), 1, 14);
export const planks = placed(plank(70), [[0, -4, 1, -3], [4, -15, 0.95, 2], [-2, -25, 0.9, -1]]);
