// Where a world ends: the coast turns to the front, and the open sea begins. Only who pulls the map beyond its ends sees this.
// The districts beside it give their ground and plants. At the outer edge all worlds have the same sky and sea, which go on from there.
import { at, disc, down, each, edge, faint, materials, mix, oval, path, placed, seededRandom, sparkle, times } from '../../../../../art/drawing/index.mjs';
import { beside, beyond, blob, bottom, course, horizon, openSea, ripple, shoreEnd, sizeAt, square, top } from '../../../../../art/world_ground.mjs';
import { strewn } from '../../../../../art/world_layout.mjs';
import { bush, leaves, palm, rocks } from './nature.mjs';
import { sailboat } from './props.mjs';

const width = 800;
const openAir = { sky: '#56b4f4', haze: '#e0f6ff', sea: openSea };

const shore = ({ colours, trees, shrubs, specks }, rest) => ({
    width,
    colours: { ...colours, ...openAir },
    distance: '',
    ground: [],
    trees,
    shrubs,
    specks,
    ...rest,
});

// The road begins at a landing stage, where the cook came ashore.
export function west(district, things) {
    const [[, level]] = district.road;
    return shore(district, {
        coast: [[0, 700, 190], [60, 690, 190], [500, -150, 60]],
        road: [[455, level - 20], [width - 60, level]],
        paving: district.paving,
        ground: [{ ...square(455, level - 20, 104, 58, mix(district.colours.road, '#e8b8a0', 0.25)), endsRoad: true }],
        things: [['landing', 338, level - 12, { shadow: 0 }], ['steamer', 176, level - 40, { motion: 'rock', shadow: 0, size: 1.1 }], ...things],
    });
}

export const east = (district, things) => shore(district, { coast: [[300, -60, 60], [740, 690, 190], [width, 700, 190]], things });

// ---- the open sea, as far as the map can be pulled

const patch = seed => {
    const random = seededRandom(seed);
    return times(12, () => at(Math.round(random(-230, 230)), Math.round(random(-96, 96)), ripple, Math.round(random(8, 14)) / 10));
};
const islet = (reach, height) => {
    const rim = `${course(blob(0, 0, reach, height))}z`;
    return (
        each([[70, '30'], [44, '48'], [22, '80']], ([width, strength]) => path(rim, `#8ff4e4${strength}`, edge(`#8ff4e4${strength}`, width))) + at(0, 5, path(rim, '#fff', edge('#fff', 5))) +
        path(rim, down('#fff4d4, #f4d698'), edge('#fff6dc', 1.5)) + oval(0, -height * 0.16, reach * 0.72, height * 0.62, down('#b4e878, #6cbc54'), edge('#4c9c48', 1.4))
    );
};

export const drawings = {
    ripples_1: patch(3),
    ripples_2: patch(8),
    islet_palms: islet(96, 30) + placed(palm(-16), [[-26, -4, 0.9]]) + placed(palm(20), [[22, 0, 1.05]]) + at(56, 2, bush(leaves.fresh), 0.7) + at(-58, 4, rocks(), 0.6),
    islet_green: islet(70, 22) + at(-14, 2, bush(leaves.deep, '#ff8fb0')) + at(24, 0, bush(leaves.fresh), 1.1) + at(44, 6, rocks(), 0.5),
    skerries: oval(6, 4, 60, 13, '#ffffff60', edge('#ffffffb0', 2)) + rocks() + at(40, 4, rocks(), 0.6),
    regatta: sailboat(materials.teal),
    stars: each([[-90, -30, 0.9], [-30, 24, 0.5], [36, -44, 0.6], [88, 8, 1], [10, -6, 0.4], [-70, 44, 0.5], [64, 52, 0.4]], ([x, y, size]) => sparkle(x, y, size)) + disc(-50, -52, 2, '#fff', faint(0.8)) + disc(50, -20, 1.6, '#fff', faint(0.8)),
};

// What floats and flies there. Waves lie everywhere; the rest is sparse. Nothing covers what is painted from `left`
// to `right`, and as far as `front`. Clouds are pink in the `evening`, from one x to another.
export function outAtSea({ left, right, front = shoreEnd, evening = [0, 0] }) {
    const random = seededRandom(17);
    const [west, east] = [left - beside, right + beside];
    const sea = { left: west, right: east, back: horizon + 60, front: bottom + beyond };
    const isClear = margin => ([, x, y]) => y > front + margin - 100 || x < left - margin || x > right + margin;
    // Behind all that stands in them, but as large as where they are.
    const behind = ([name, x, y, options]) => [name, x, y, { ...options, size: ((options.size ?? 1) * sizeAt(y)) / sizeAt(horizon), foot: horizon - 1 }];
    return [
        ...strewn(random, ['ripples_1', 'ripples_2'], sea, [580, 205], () => ({ shadow: 0 })).filter(isClear(150)).map(behind),
        ...strewn(random, ['islet_palms', 'regatta', 'islet_green', 'skerries', 'regatta'], sea, [900, 400], random => ({ shadow: 0, size: random(0.9, 1.2) })).filter(isClear(260)),
        ...inTheSky(random, west, east).map(([name, x, ...rest]) => [name === 'cloud' && x > evening[0] && x < evening[1] ? 'cloud_pink' : name, x, ...rest]),
    ];
}

export const inTheSky = (random, left, right) => [
    ...strewn(random, ['cloud'], { left, right, back: top - beyond, front: top - 40 }, [900, 300], random => ({ isAloft: true, size: random(1.6, 3.4) })),
    ...strewn(random, ['stars'], { left, right, back: top - beyond, front: top - beyond + 500 }, [640, 250], () => ({ isAloft: true, size: 2.4, foot: top - beyond })),
];
