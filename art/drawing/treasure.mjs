// Diamonds, hearts and what they come in. Loose things are drawn around their middle, containers around their foot.
import { coinHeap } from './coins.mjs';
import {
    across, at, ballOf, clip, disc, down, each, edge, faceOf, faint, gleam, glow, group, line, material, materials, mirrored, oval,
    path, picture, placed, radial, rect, rod, seededRandom, sideOf, solid, star, times,
} from './screens.mjs';

const { gold } = materials;
export const ruby = material('#ff8fa6', '#f8386a', '#c81650', '#860f3a');
export const violet = material('#cf9cff', '#9a55ee', '#6a2cc0', '#421a82');

// ---- loose things

const gemOutline = 'M-14-19h28l12 14L0 24-26-5z';

// 52 across.
export const gem =
    path(gemOutline, '#27a9f5') +
    path('M-14-19-26-5h15z', '#8ceaff') +
    path('M-14-19H0L-11-5z', '#d9faff') +
    path('M0-19-11-5h22z', down('#b6f4ff, #6fdfff')) +
    path('M0-19h14L11-5z', '#a4efff') +
    path('M14-19 26-5H11z', '#3fc2fb') +
    path('M-26-5h15L0 24z', '#2fb0f7') +
    path('M-11-5h22L0 24z', down('#45cdff, #9bf0ff')) +
    path('M11-5h15L0 24z', '#1679e0') +
    gleam('M-23-5h46', 1, 0.7) +
    line(gemOutline, '#124a9e', 2.2);

// A mound of diamonds on the line y = 0. `size` is the scale of one of them.
export function gemHeap(width, height, size = 0.62, seed = 3) {
    const random = seededRandom(seed);
    const rows = Math.max(1, Math.round(height / (21 * size)) - 1);
    const row = index => {
        const rise = (rows - 1 - index) / rows;
        const reach = (width / 2 - 22 * size) * (1 - rise ** 1.25);
        const count = Math.round((2 * reach) / (37 * size)) + (index ? 1 : 0) || 1;
        const places = Array.from({ length: count }, (_, place) => [
            (count > 1 ? (place / (count - 1) - 0.5) * 2 * reach : 0) + random(-3, 3),
            -14 * size - rise * (height - 20 * size) + random(-3, 3),
            size * random(0.9, 1.12),
        ]);
        const leaning = places.map(([x, y, scale]) => [x, y, scale, (x / width) * 60 + random(-24, 24)]);
        return placed(gem, leaning.sort(([one], [other]) => Math.abs(other) - Math.abs(one)));
    };
    const core = `M${-width * 0.42} 0Q0 ${-height * 1.45} ${width * 0.42} 0z`;
    return path(core, '#1560c0') + times(rows, row);
}

export const heartOutline = 'M0 25C-12 16-27 5-27-9c0-16 20-21 27-6 7-15 27-10 27 6C27 5 12 16 0 25z';
export const heart = solid(heartOutline, ruby, 2.2, ballOf) + gleam('M-20-9q0-8 8-8', 3.5, 0.8);

export const goldStar =
    at(0, 2.5, path(star(5, 29, 15, 5), gold.dark, edge(gold.outline, 2.2))) +
    solid(star(5, 29, 15, 5), gold, 2.2) +
    path(star(5, 18, 9.5, 3), '#fff6c0', faint(0.6));

// One of the game's props by its id, 128 across.
export const prop = id => at(-64, -64, `<shape name="Assets/Duviriz/RidurovOzaze/UI/Sprite/icon/${id}"/>`);

export const crown =
    path('M-24-6q24-34 48 0z', ruby.dark) +
    solid('M-27 10-35-20-16-7 0-28 16-7 35-20 27 10z', gold, 2.2) +
    placed(disc(0, 0, 4.6, ballOf(gold), edge(gold.outline, 1.8)), [[-35, -21], [0, -29], [35, -21]]) +
    solid('M-29 7q29-6 58 0v9q-29-5-58 0z', gold, 2.2) +
    path('M0-13l6 7-6 8-6-8z', ballOf(ruby), edge(ruby.outline, 1.4)) +
    placed(disc(0, 0, 3, '#45cdff', edge('#124a9e', 1.2)), [[-19, 0], [19, 0]]);

export const bow = (ribbon = gold) =>
    mirrored(solid('M0 0C-8-22-34-30-35-12-35 2-14 4 0 0z', ribbon, 2.2) + path('M-6-3C-13-12-24-15-25-9q4 6 19 6z', ribbon.outline, faint(0.45))) +
    rect(-7, -9, 14, 13, 5, ballOf(ribbon), edge(ribbon.outline, 2.2));

// ---- containers; `inside` stands on their opening

export const giftLid = (paper, ribbon = gold) =>
    at(0, -21, bow(ribbon)) +
    rect(-52, -20, 104, 22, 5, faceOf(paper), edge(paper.outline, 2.5)) +
    gleam('M-45-14h26') +
    rect(-10, -20, 20, 22, 1, sideOf(ribbon), edge(ribbon.outline, 2));

// 90 wide and 62 high.
export function giftBox(paper, ribbon = gold) {
    const box = 'M-46-62h92L43-6q0 6-6 6h-74q-6 0-6-6z';
    const dots = times(12, index => disc(-38 + (index % 4) * 23 + (Math.floor(index / 4) % 2) * 8, -48 + Math.floor(index / 4) * 19, 3.6, '#fff', faint(0.45)));
    return solid(box, paper, 2.5, sideOf) + dots + rect(-45, -61, 90, 8, 0, paper.outline, faint(0.25)) + rect(-9, -62, 18, 62, 1, sideOf(ribbon), edge(ribbon.outline, 2));
}

export const gift = (paper, ribbon = gold) => giftBox(paper, ribbon) + at(0, -60, giftLid(paper, ribbon));

// What the reward view shows of a box NAME once it is open, as NAME_open: treasure, under a lid that springs up.
export const openGift = (paper, ribbon = gold, sign = '') =>
    picture(
        200, 220,
        at(92, 212,
            glow(0, -76, 60, 44, '#fff0a0') +
                at(17, -102, giftLid(paper, ribbon), 0.94, 15) +
                solid('M-46-61-36-76H36L46-61z', material(paper.dark, paper.dark, paper.outline, paper.outline)) +
                at(0, -60, coinHeap(82, 26, 0.5, 5) + placed(gem, [[-25, -13, 0.52, -18], [27, -12, 0.48, 16]]) + at(1, -22, goldStar, 0.66, -6)) +
                giftBox(paper, ribbon) + at(0, -30, sign), 1.4),
        { density: 1.5 },
    );

// Open, 124 wide and 122 high, and seen a little from the right.
export function chest(wood, inside, lining = ruby, shine = '#9bf0ff') {
    const rivets = x => placed(disc(0, 0, 1.9, gold.outline), [[x, -32], [x, -20], [x, -8]]);
    const strap = x => rect(x - 7, -44, 14, 45, 2, sideOf(gold), edge(gold.outline, 2)) + rivets(x);
    const lid =
        solid('M46-112q26-4 27 22 0 20-11 32z', wood) +
        solid('M-46-58-54-106q-1-14 14-14h84q15 0 16 14l2 48z', gold) +
        path('M-39-58-46-103q-1-9 9-9h79q9 0 10 9l2 45z', down(`${lining.outline}, ${lining.dark}`), edge(gold.outline, 1.5)) +
        glow(4, -68, 50, 42, shine);
    const body =
        solid('M44-46 63-60 60-16 42 0z', material(wood.dark, wood.dark, wood.outline, wood.outline)) +
        solid('M-60-46H44L42 0h-99z', wood) +
        line('M-58-28H43M-57-14H42', wood.outline, 1.5, faint(0.5)) +
        strap(-48) + strap(34) +
        solid('M45-52 65-65v10L45-40z', material(gold.base, gold.dark, gold.dark, gold.outline), 2) +
        rect(-64, -53, 111, 13, 4, faceOf(gold), edge(gold.outline, 2.2)) +
        gleam('M-58-49h26', 2.2, 0.9) +
        solid('M-20-50H6v17q0 10-13 15-13-5-13-15z', gold, 2.2) +
        disc(-7, -38, 4, '#5b3216') + line('M-7-37v9', '#5b3216', 3.6);
    return lid + path('M-60-50-46-62H62L44-48z', gold.dark, edge(gold.outline, 2)) + at(0, -50, inside) + body;
}

// 124 wide and 62 high.
export function pot(metal, inside) {
    const handles = mirrored(rod('M-56-48c-24-6-24 20 0 18', gold.base, gold.outline, 5));
    const body = 'M-58-58v36q0 22 58 22t58-22v-36q-58 22-116 0z';
    return (
        handles + oval(0, -60, 60, 13, metal.outline) + at(0, -50, inside) +
        solid(body, metal, 2.5, sideOf) +
        line('M-57-24q57 24 114 0', metal.outline, 1.6, faint(0.4)) +
        gleam('M-42-38v20', 6, 0.55) +
        rod('M-60-59q60 23 120 0', gold.base, gold.outline, 6) +
        gleam('M-52-57q14 4 30 6', 2, 0.9) +
        at(0, -26, goldStar, 0.46)
    );
}

// 140 wide and 56 high, with a handle up to 128.
export function basket(inside) {
    const { straw } = materials;
    const body = 'M-68-52h136L56-10Q53 0 42 0h-84q-11 0-14-10z';
    const strand = (x, y) => rect(x, y, 21, 10, 5, faceOf(straw), edge(straw.outline, 1.2));
    const weave = times(5, row => times(8, column => strand(-84 + column * 21 + (row % 2) * 10, -50 + row * 10)));
    const cloth = 'M-50-56h76L4-26q-9 10-20 3z';
    const checks = times(7, index => rect(-50 + index * 14, -60, 7, 50, 0, '#f2364a', faint(0.55)) + rect(-54, -56 + index * 14, 90, 7, 0, '#f2364a', faint(0.55)));
    const handle = 'M-58-52c-4-98 120-98 116 0';
    return (
        rod(handle, straw.base, straw.outline, 8) + line(handle, straw.dark, 8, 'stroke-dasharray="2 7" stroke-linecap="butt"') +
        at(0, -50, inside) +
        path(body, straw.dark) + group(weave + path(body, across('#7f541c30, #7f541c00 .3, #7f541c70')), clip(path(body, '#000'))) + line(body, straw.outline, 2.5) +
        rect(-73, -58, 146, 13, 6.5, faceOf(straw), edge(straw.outline, 2.2)) +
        times(13, index => line(`M${-63 + index * 10}-56l5 9`, straw.dark, 1.6)) +
        at(0, -3, path(cloth, '#fff') + group(checks, clip(path(cloth, '#000'))) + line(cloth, '#a5222e', 2))
    );
}

// Lies flat, 180 across.
export function lifeRing(inside) {
    const ring = 'M-90-30a90 36 0 1 0 180 0 90 36 0 1 0-180 0zM-50-36a50 14 0 1 1 100 0 50 14 0 1 1-100 0z';
    const bands = mirrored(path('M-22-26Q-40-14-38 8L-80-4Q-76-26-44-33zM-20-46-34-70-74-58-42-42z', '#f2463f'));
    const shading = path(ring, radial('#ffffff00 .62, #50204a60', 0.5, 0.36, 0.66)) + gleam('M-62-20q30 12 62 11', 5, 0.6);
    const whole = path(ring, '#fffaf0') + group(bands + shading, clip(path(ring, '#000'))) + line(ring, '#8a1f22', 2.4);
    return oval(0, -36, 52, 16, '#1c6fc0') + whole + at(0, -22, inside) + group(whole, clip(path('M-95-34h45a50 13 0 0 0 100 0h45v50H-95z', '#000')));
}

export const confetti = places =>
    each(places, ([x, y, turn], index) => at(x, y, rect(-5, -2.6, 10, 5.2, 1.5, ['#ffd23f', '#ff6fa8', '#5fe0ff', '#9be24a'][index % 4]), 1, turn));
