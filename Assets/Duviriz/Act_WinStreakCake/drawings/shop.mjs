// The pastry shop around the cake. Things stand on 0,0.
import {
    at, ballOf, blur, clip, disc, down, each, edge, faceOf, faint, gleam, group, line, material, materials, mix, oval, path,
    radial, rect, seededRandom, sideOf, solid, times,
} from '../../../../art/drawing/screens.mjs';
import { cocoa, cream, mint, rose, tiers } from './cake.mjs';

const { china, gold, pine, red, yellow } = materials;
const lilac = material('#f0e0ff', '#cfa8f6', '#a070d8', '#6a3ca0');

const cherry = disc(0, 0, 7, ballOf(red), edge(red.outline, 1.6)) + line('M1-7q4-9 11-10', '#4f8a2e', 2);

export const cupcake = (icing, paper) =>
    solid('M-26-30h52L19 0h-38z', paper, 2, sideOf) + line('M-15-28l3 26M-5-28l1 26M5-28l-1 26M15-28l-3 26', paper.outline, 1.3, faint(0.6)) +
    solid('M-31-30q-3-12 8-14-2-11 9-13 2-11 14-15 12 4 14 15 11 2 9 13 11 2 8 14-31 9-62 0z', icing, 2.2, ballOf) +
    line('M-22-38q20 8 44-2M-14-51q14 6 28-1', icing.dark, 2) + at(0, -74, cherry);

const macaron = ({ base, dark, outline, light }) =>
    rect(-20, -8, 40, 7, 3, '#fff8ee', edge(outline, 1.4)) + path('M-21-8q0-10 21-10T21-8z', down(`${light}, ${base}`), edge(outline, 1.8)) +
    path('M-21-1Q-19 5 0 5T21-1z', base, edge(outline, 1.8)) + line('M-19-8h38', dark, 2);
export const macarons = each([[-22, -6, rose], [22, -6, mint], [0, -6, yellow], [-11, -26, lilac], [11, -26, rose], [0, -46, mint]],
    ([x, y, colour]) => at(x, y, macaron(colour)));

// `sweets` are the colours of what is in it.
export function jar(sweets, seed = 3) {
    const random = seededRandom(seed);
    const glass = 'M-24-62h48q8 8 8 18V-8q0 8-8 8h-48q-8 0-8-8v-36q0-10 8-18z';
    const filling = times(26, index => disc(-26 + (index % 6) * 10.4 + random(-2, 2), -6 - Math.floor(index / 6) * 10 +
        random(-2, 2), 7, ballOf(sweets[index % sweets.length])));
    return (
        path(glass, '#f4fbff', faint(0.55)) + group(filling, clip(path(glass, '#000'))) + line(glass, '#8ab4cc', 2) + gleam('M-24-44v28', 5, 0.8) +
        rect(-26, -72, 52, 12, 5, faceOf(rose), edge(rose.outline, 2)) + disc(0, -76, 6, ballOf(rose), edge(rose.outline, 2))
    );
}

export const dome = inside =>
    oval(0, 0, 66, 11, faceOf(china), edge(china.outline, 2)) + inside +
    path('M-56-4V-56Q-56-104 0-104T56-56V-4Q0 8-56-4z', radial('#ffffff10 .6, #e0f6ff80', 0.5, 0.6, 0.7), edge('#9cc4dc', 2)) +
    gleam('M-44-18v-34q2-22 18-32', 5, 0.8) + disc(0, -110, 7, ballOf(gold), edge(gold.outline, 2));

export const smallCake = index => at(0, 0, tiers[index].drawing, 0.38);

export const shelf = (width, drawing) =>
    drawing + rect(-width / 2, 0, width, 11, 4, faceOf(pine), edge(pine.outline, 2)) + rect(-width / 2 + 8, 12, width - 16, 7, 0, '#7a1f5630') +
    each([-1, 1], side => at(side * (width / 2 - 26), 11, solid('M-6 0h12v8q0 14-12 18z', pine, 1.8), `${side} 1`));

// Along the upper edge.
export function awning(width, depth, colours, stripe = 50) {
    const strip = index => path(`M${index * stripe}-4h${stripe}v${depth}a${stripe / 2} ${stripe * 0.36} 0 0 1 ${-stripe} 0z`,
        down(`${mix(colours[index % 2], '#ffffff', 0.35)}, ${colours[index % 2]} .5, ${mix(colours[index % 2], '#7a1f56', 0.22)}`));
    return path(`M0 0h${width}v${depth + 20}H0z`, down('#7a1f5660 .5, #7a1f5600')) + times(Math.ceil(width / stripe), strip);
}

// A table with a lace cloth, along the lower edge.
export const counter = (width, y, height) =>
    rect(0, y, width, height, 0, down('#fff, #ffeef5')) + rect(0, y + 12, width, height, 0, faceOf(mint)) +
    times(Math.ceil(width / 40), index => path(`M${index * 40} ${y + 12}h40a20 13 0 0 1-40 0z`, '#fff', edge('#f0b0cc', 1.6)) +
        disc(index * 40 + 20, y + 17, 3, '#ffb4d0'));

// The whole room, soft as it is behind everything: 1600 by 1080, of which phones show the middle 720.
export const room = () => {
    const glass = 'M-206 360V96Q-206 14 0 14T206 96V360z';
    const garden = disc(-120, 330, 100, '#a8e090') + disc(150, 340, 110, '#a8e090') + disc(40, 370, 96, '#8fd484') + disc(-60, 400, 80, '#7cc878');
    const window = at(800, 60,
        path('M-230 380V90Q-230-10 0-10T230 90V380z', '#fff', edge('#f2a8c6', 10)) + path(glass, down('#9be4ff, #e8fbff .7')) +
        group(garden, clip(path(glass, '#000'))) +
        rect(-250, 372, 500, 20, 8, '#fff', edge('#f2a8c6', 6)) + line('M0 10v360M-206 170h412', '#fff', 14));
    const wall = rect(-20, -200, 1640, 720, 0, down('#ffc2da, #ffdcea')) + times(20, index => rect(index * 80, -200, 40, 720, 0, '#fff', faint(0.3)));
    const row = index => 530 + index * index * 9 + index * 18;
    const column = (place, y) => 800 + place * (60 + (y - 530) * 0.62);
    const tilesOf = index => {
        const [far, near] = [row(index), row(index + 1)];
        const half = Math.ceil(800 / (column(1, far) - 800));
        return times(half, pair => {
            const place = pair * 2 - half + ((index + half) % 2);
            return path(`M${column(place, far)} ${far}H${column(place + 1, far)}L${column(place + 1, near)} ${near}H${column(place, near)}z`, '#aeeeda');
        });
    };
    const shelves = at(210, 190, shelf(320, at(-100, 0, dome(smallCake(3))) + at(10, 0, jar([rose, mint, yellow])) + at(100, 0, cupcake(rose, lilac)))) +
        at(210, 370, shelf(320, at(-110, 0, jar([lilac, rose], 5)) + at(-20, 0, macarons) + at(90, 0, dome(smallCake(1))))) +
        at(1390, 190, shelf(320, at(-110, 0, cupcake(mint, rose)) + at(-20, 0, dome(smallCake(2))) + at(100, 0, jar([mint, cream, rose], 7)))) +
        at(1390, 370, shelf(320, at(-90, 0, dome(smallCake(4))) + at(20, 0, cupcake(cocoa, cream)) + at(106, 0, macarons)));
    return at(0, 180, group(
        wall + window + shelves +
            rect(-20, 500, 1640, 34, 0, faceOf(mint)) +
            rect(-20, 530, 1640, 390, 0, '#fff6fa') + times(6, tilesOf) +
            rect(0, 530, 1600, 60, 0, down('#7a1f5650, #7a1f5600')) +
            rect(-20, -200, 1640, 1120, 0, radial('#fff4fa90, #fff4fa30 .5, #c83f8840', 0.5, 0.5, 0.72)),
        blur(2.2),
    ));
};
