// Joins a world's districts, puts the levels on the road, and plants whatever room is left.
import { seededRandom } from './drawing/index.mjs';
import { along, bottom, boundsOf, horizon, isInside, roadWidth, shifted, sizeAt, winding } from './world_ground.mjs';

// `pictures` tell how large each thing is. All that is returned is in the world's coordinates.
export function layOut(source, pictures) {
    const [before, after] = source.beyond.map(shore => ({ ...shore, isBeyond: true }));
    let end = -before.width;
    const districts = [before, ...source.districts, after].map(district => {
        const left = end;
        end += district.width;
        const route = district.road ? winding(shifted(district.road, left), 0.54) : [];
        const { count, from, to } = district.levels ?? {};
        const stops = count ? along(route.filter(([x]) => x >= left + from && x <= left + to), count) : [];
        return { ...district, left, route, stops };
    });
    const coast = winding(districts.flatMap(({ coast, left }) => shifted(coast, left)), 0.36);
    const thing = ([name, x, y, options]) => standing(name, x, y, pictures, options);
    const placed = districts.flatMap(({ things, left }) => things.map(([name, x, ...rest]) => thing([name, x + left, ...rest])));
    const front = frontOf(coast, -before.width, end);
    const land = new Land(districts, coast, front);
    const afar = source.around({ left: -before.width, right: end }).map(thing);
    const things = [...placed, ...afar, ...districts.flatMap(district => plant(district, land, placed, thing))];
    things.sort((a, b) => a.foot - b.foot);
    return { left: -before.width, width: end - after.width, right: end, districts, coast, front, things, specks: districts.flatMap(district => speckle(district, land)) };
}

// The land's near shore, from where it meets the coast at one end to the other.
function frontOf(coast, left, right) {
    const bays = Math.round((right - left - 900) / 260);
    const bay = (_, index) => [left + 450 + (index * (right - left - 900)) / bays, 650 + 22 * Math.sin(index * 2.4)];
    const shore = winding([[left, 470], [left + 190, 570], ...Array.from({ length: bays + 1 }, bay), [right - 190, 570], [right, 470]], 0.36);
    return shore.filter(([x, y]) => y > coast.find(([u]) => u >= x)[1]);
}

export function standing(name, x, y, pictures, { size = 1, ...options } = {}, depth = sizeAt) {
    const picture = pictures.get(name);
    const scale = size * depth(options.foot ?? y);
    const [left, top, width] = picture.box.map(length => length * scale);
    return { name, x, y, foot: y, scale, picture, left: x + left, right: x + left + width, top: y + top, ...options };
}

// Things [name, x, y, options] at about equal distances, the names by turns. For what lies around a map, where nobody lives.
export function strewn(random, names, { left, right, back, front }, [across, along], options = () => ({})) {
    const near = (index, step) => Math.round((index + 0.5 + random(-0.3, 0.3)) * step);
    const row = (_, line) =>
        Array.from({ length: Math.floor((right - left) / across) }, (_, place) => [names[(line + place * 2) % names.length], left + near(place + (line % 2) / 2, across), back + near(line, along), options(random)]);
    return Array.from({ length: Math.max(1, Math.floor((front - back) / along)) }, row).flat();
}

// Knows where there is room.
class Land {
    #road;
    #coast;
    #front;
    #outlines;

    constructor(districts, coast, front) {
        this.#coast = coast;
        this.#front = front;
        this.#road = districts.flatMap(({ route }) => route.filter((_, index) => index % 2));
        this.#outlines = districts.flatMap(({ ground, left }) => ground.filter(patch => !patch.isFertile).map(patch => shifted(patch.outline, left)))
            .map(points => ({ points, ...boundsOf(points) }));
    }

    isOpen(x, y) {
        const [, shore, beach] = this.#coast.find(([u]) => u >= x) ?? this.#coast.at(-1);
        const [, end] = this.#front.find(([u]) => u >= x) ?? this.#front.at(-1);
        return y > shore + beach + 12 && y < end - 50 && !this.#outlines.some(({ points, left, right }) => x > left && x < right && isInside(points, x, y));
    }

    // Whether the foot and the middle of a plant are over open land. In the distance the middle may be over water.
    carries({ x, y, top }) {
        const foot = [[x, y], [x - 24, y + 8], [x + 24, y + 8]];
        const middle = [x, (y + top) / 2];
        return (y < -150 ? foot : [...foot, middle]).every(point => this.isOpen(...point));
    }

    hidesRoad({ left, right, top, y }) {
        const margin = roadWidth / 2; // a picture's box is a little wider than what it shows, which leaves a verge
        return this.#road.some(([u, v]) => u > left - margin + 8 && u < right + margin - 8 && v > top - margin && v < y + margin + 12);
    }
}

// A plant before a thing would cover more of it than its foot.
function covers(plant, { left, right, top, y }) {
    const isBeside = plant.right - 14 <= left || plant.left + 14 >= right;
    const foot = top > y - 90 ? 50 : 22; // of a low thing hardly anything would be left
    return !isBeside && plant.y > y - foot && plant.top < y - 4;
}

const isCrowding = (plant, other) => Math.hypot(other.x - plant.x, (other.y - plant.y) * 1.25) < 56 * sizeAt(plant.y);

// Trees gather in groves, most of all at the back and the front; shrubs fill the gaps.
const isGrove = (x, y) => Math.sin(x / 130 + y / 90) + Math.sin(x / 310 - y / 170) + Math.abs(y - 60) / 260 > 0.45;
const isShrubland = (_, y) => y < 400;

function plant({ left, width, sign, trees, shrubs }, land, placed, thing) {
    const random = seededRandom(Math.abs(left + 17));
    const planted = [];
    const grounded = placed.filter(other => !other.isAloft);
    const isAtSign = ({ x, y }) => sign && Math.abs(x - left - sign[0]) < 140 && Math.abs(y - sign[1]) < 110;
    const hasRoom = one =>
        !planted.some(other => isCrowding(one, other)) && land.carries(one) && !land.hidesRoad(one) &&
        !isAtSign(one) && !grounded.some(other => covers(one, other));
    const tryOne = (names, isWanted) => {
        const [x, y] = [random(left, left + width), random(horizon, bottom + 50)].map(Math.round);
        // Neighbours tend to be of one kind.
        const kind = Math.floor(x / 310 + y / 260 + 9 + random() ** 3 * names.length) % names.length;
        const one = thing([names[kind], x, y, { size: random(0.68, 1.05) }]);
        if (isWanted(x, y) && hasRoom(one)) planted.push(one);
    };
    for (let tries = 0; tries < width * trees.density; tries++) tryOne(trees.kinds, isGrove);
    for (let tries = 0; tries < width * shrubs.density; tries++) tryOne(shrubs.kinds, isShrubland);
    return planted;
}

// Tufts, flowers and pebbles, in small clusters.
function speckle({ left, width, specks }, land) {
    const random = seededRandom(Math.abs(left + 29));
    const cluster = (_, index) => {
        const [x, y] = [random(left, left + width), random(horizon, bottom)];
        return Array.from({ length: 1 + (index % 5) }, () => [Math.round(x + random(-26, 26)), Math.round(y + random(-13, 13)), specks[index % specks.length]]);
    };
    return Array.from({ length: Math.round(width / 6) }, cluster).flat().filter(([x, y]) => land.isOpen(x, y));
}
