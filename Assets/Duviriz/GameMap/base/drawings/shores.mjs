// Where a world ends: the coast turns to the front, and the open sea begins. Only who pulls the map beyond its ends sees this.
// The districts beside it give their ground and plants. At the outer edge all worlds have the colours of the sea in
// world_surroundings.svg, which goes on from there.
import { mix } from '../../../../../art/drawing/index.mjs';
import { square } from '../../../../../art/world_ground.mjs';

const width = 800;
const openSea = { sky: '#56b4f4', haze: '#e0f6ff', sea: '#3aa4ea' };

const shore = ({ colours, trees, shrubs, specks }, rest) => ({
    width,
    colours: { ...colours, ...openSea },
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
