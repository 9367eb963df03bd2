// A bar under a tiled eave, at night. It looks out on a garden with cherry trees, a pond and a pagoda.
import {
    across, at, backdrop, band, canopy, clip, contact, cylinder, disc, down, dropShadow, each, edge, faint, flat, foreground, gleam,
    glow, group, line, materials, oval, path, pattern, placed, quad, radial, rect, rod, rounded, seededRandom, sideOf, times,
    worktop,
} from '../../../../art/drawing/index.mjs';
import { bamboo, blossom, celadon, indigo, lacquer, vermilion, walnut } from './palette.mjs';

const { gold, straw } = materials;

export const petal = fill => path('M0 0C-7-4-6-11-2.5-13L0-10.5 2.5-13C6-11 7-4 0 0z', fill);
export const flower = (fill = blossom.base, heart = '#fff3b0') => times(5, index => at(0, 0, petal(fill), 1, index * 72)) + disc(0, 0, 2.4, heart);

// ---- the garden

function cherryTree(seed) {
    const random = seededRandom(seed);
    const clouds = (count, width, [top, bottom], radius, fill) =>
        times(count, () => disc(random(-width, width), random(top, bottom), random(0.6, 1) * radius, fill));
    return (
        line('M0 0q10-50-6-86t-48-50M2-66q30-20 52-66', '#4a3060', 15) +
        clouds(20, 108, [-150, -106], 34, '#b062ae') + clouds(20, 88, [-182, -126], 29, '#dc86c0') +
        clouds(16, 70, [-200, -146], 19, '#f5a9d2') + clouds(20, 96, [-196, -116], 6, '#ffdcec')
    );
}

const storey = rect(-30, -30, 60, 30, 0, '#8a4478') + rect(-14, -22, 28, 17, 2, '#ffcf80') + path('M-62-32q36 0 46-20h32q10 20 46 20q-10 9-30 8h-64q-20 1-30-8z', '#33306e');
const pagoda = times(4, index => at(0, -index * 40, storey, 1 - index * 0.11)) + line('M0-152v-34', '#33306e', 5);
const gate = line('M-38 0l4-92M38 0l-4-92M-52-72h104', '#d4566a', 10) + line('M-62-98q62 14 124 0', '#d4566a', 12) + line('M-66-105q66 14 132 0', '#33306e', 6);
const bridge = line('M-110 0Q0-62 110 0', '#c8506a', 12) + line('M-110-26Q0-88 110-26M-104-2v-28M-54-24v-26M0-32v-26M54-24v-26M104-2v-28', '#dc6674', 6);
const mountain = path('M-300 0Q-110-50-36-150h72Q110-50 300 0z', '#5a56ac') + path('M-36-150h72q18 26 42 48l-34-8-18 18-24-20-26 20-16-18-38 8q24-22 42-48z', '#c9c4f2');
const stoneLantern =
    glow(0, -48, 60, 56, '#ffbe6a') + path('M-16 0l8-32h16l8 32z', '#6b629c') + rect(-14, -60, 28, 26, 3, '#ffe9b0') +
    rect(-21, -37, 42, 7, 3, '#6b629c') + path('M-32-58q22-6 32-24 10 18 32 24z', '#574e8c');
const farLantern = colour => group(glow(0, 0, 34, 34, colour), faint(0.55)) + oval(0, 0, 11, 14, colour) + oval(0, 0, 6, 9, '#fff3cf');

function stars() {
    const random = seededRandom(3);
    return times(70, () => disc(random(-160, 1600), random(-130, 170), random(1.5, 3.2), '#fff', faint(random(0.5, 1))));
}

const garland = (left, right) =>
    line(`M${left} 96Q${(left + right) / 2} 176 ${right} 96`, '#33306e', 2) +
    times(5, index => {
        const share = (index + 0.5) / 5;
        return at(left + (right - left) * share, 110 + 160 * share * (1 - share), farLantern(index % 2 ? '#ff8a6a' : '#ffc46a'));
    });

const garden =
    stars() + group(glow(850, 130, 150, 150, '#c9b8ff'), faint(0.5)) + disc(850, 130, 46, '#fff6d8') + disc(836, 120, 9, '#f0e2bc') + disc(864, 146, 12, '#f0e2bc') +
    at(660, 290, mountain) + path('M-220 262l60-12q200-50 420 10t460 20 420-26 460-10l60 12v130H-220z', '#45468e') +
    at(1090, 300, pagoda, 1.05) + at(420, 318, gate, 1.05) + band(312, 70, '#4d5aa6') + oval(850, 330, 70, 6, '#e6dcf0') + at(740, 338, bridge) +
    each([[-90, 1.1, 4], [170, 1.15, 7], [1290, 1.15, 12], [1540, 1.05, 5], [545, 0.6, 9], [950, 0.62, 15]], ([x, scale, seed]) => at(x, 345, cherryTree(seed), scale)) +
    garland(-650, -160) + garland(-160, 330) + garland(1130, 1600) + garland(1600, 2070) + placed(stoneLantern, [[300, 350], [1190, 350], [600, 346, 0.7]]);

// ---- the eave

function paperLantern(paper, rib, crest) {
    const shade = 'M-13-26C-34-22-34 22-13 26h26C34 22 34-22 13-26z';
    return (
        group(glow(0, 0, 50, 40, '#ffb457'), faint(0.6)) + line('M0-28v-40', lacquer.outline, 2.5) +
        path(shade, radial(paper, 0.46, 0.5, 0.62), edge(rib, 1.5)) +
        group(line(times(7, index => `M-32 ${index * 7 - 23}q32 6 64 0`), rib, 1, faint(0.4)), clip(path(shade, '#000'))) +
        at(0, 1, flower(crest, rib), 0.95) + each([-31, 24], y => rect(-14, y, 28, 7, 2, lacquer.base, edge(lacquer.outline, 1.2)))
    );
}

export const lanterns = [paperLantern('#ffd98a, #ff6a3c .55, #d62c26', '#8a1a18', '#fff6dc'), paperLantern('#fffef0, #ffe6a6 .55, #f5ae58', '#a8601e', vermilion.base)];
const curtain = rect(2, 0, 84, 46, 3, down(`${indigo.outline}, ${indigo.base}`), edge(indigo.outline, 1.5)) + line('M4 38q10-8 20 0t20 0 20 0 20 0', '#dfe6ff', 2.5, faint(0.8));
const roofTile = rect(0, -100, 44, 104, 0, across('#23233f, #4d5078 .45, #2c2c4c')) + line('M0-66q22 10 44 0M0-32q22 10 44 0', '#191830', 2);
const tileEnd = disc(22, 2, 12, '#4d5078', edge('#191830')) + disc(22, 2, 6, '#33345a');
const eave =
    group(times(22, index => at(index * 88 - 248, 4, curtain)), dropShadow('#120c30', 6, 4, 0.45)) +
    times(15, index => at(index * 130 - 190, 43, lanterns[index % 2], 0.92)) +
    band(0, 16, down(`${vermilion.base}, ${vermilion.outline}`)) + times(42, index => at(index * 44 - 204, -4, roofTile + tileEnd));

// ---- the bar

const wave = (x, y) => each([26, 19, 12, 5], radius => disc(x, y, radius, indigo.dark, edge('#6f86d6', 1.8)));
const waves = pattern(52, 26, times(5, row => each(row % 2 ? [26] : [0, 52], x => wave(x, row * 13))));

// It covers the slab's own top, whose reflections are too bright for oiled wood.
function walnutTop() {
    const { left, right, back, front } = worktop;
    const outline = rounded(quad(left, right, back, front), 22);
    const random = seededRandom(8);
    const grain = times(70, () => `M${random(-60, 1250)} ${random(back, front)}q60 ${random(-4, 4)} ${random(90, 240)} 0`);
    const wood =
        line(grain, walnut.outline, 1.3, faint(0.22)) + line('M0 478h1440M0 538h1440M0 603h1440', walnut.outline, 2, faint(0.4)) +
        group(each([260, 680, 1100], x => glow(x, 560, 300, 150, '#ffb066')), faint(0.2));
    return path(outline, down(`${walnut.dark}, ${walnut.base} .4, ${walnut.light}`)) + group(wood, clip(path(outline, '#000'))) + path(outline, 'none', edge('#c98f5c', 2.5));
}

const redLacquer = { light: '#e8644a', base: '#bd3028', dark: '#861c1e', outline: '#4e1014' };
const bar = foreground({ bar: redLacquer, wall: waves, floor: walnut, cupboard: lacquer, top: walnut });
const fallenPetals = placed(petal('#ffd0e2'), [[330, 372, 0.9, 70], [352, 362, 0.8, -40], [640, 370, 0.9, 110], [905, 366, 0.8, -80], [926, 376, 0.9, 30], [1150, 368, 0.9, -110]]);

// ---- decoration

const blooms = [[-30, -50], [-16, -60], [-38, -38], [-20, -42], [4, -72], [20, -66], [-4, -58], [32, -48], [18, -48], [40, -36]];
const bonsai =
    contact(2, 2, 40, 10) + path('M-32-16h64l-7 17h-50z', sideOf(celadon), edge(celadon.outline, 1.5)) + oval(0, -16, 32, 6, '#5a8a3a', edge(celadon.outline, 1.5)) +
    rod('M2-17q-14-14-2-24t0-22M-2-34l-24-8M4-42l26 0', walnut.light, walnut.outline, 5) +
    each(blooms, ([x, y]) => disc(x, y, 12, blossom.dark)) + each(blooms, ([x, y], index) => at(x, y - 1, flower(index % 2 ? blossom.light : '#ffd0e2', blossom.outline), 0.8, index * 25));

const barrel =
    contact(2, 104, 64, 26) + cylinder({ radius: 52, height: 90, foot: 47, material: straw }) +
    line(times(9, index => `M${index * 11 - 44} ${34 - Math.abs(index - 4) * 3}v76`), straw.dark, 1.5, faint(0.6)) +
    rod('M-51 14a51 29 0 0 0 102 0M-48 80a48 27 0 0 0 96 0', bamboo.base, bamboo.outline, 6) +
    disc(0, 74, 21, '#fff8e6', edge(vermilion.dark, 2.5)) + at(0, 74, flower(vermilion.base, gold.base), 1.25) +
    flat(0, 0, 44, down(`${walnut.base}, ${walnut.light}`), edge(walnut.outline, 1.5)) + line('M-16-23v46M16-23v46', walnut.outline, 1.5, faint(0.6)) + gleam('M-44-10q10-14 30-18', 2.5, 0.5);

export const room = {
    petal: at(0, 8, petal('#ffd3e6'), 1.2),
    backdrop: backdrop({ sky: '#1c1c54, #35358a .35, #7a5cb4 .68, #c47cb4 .85', view: garden, veil: '#5a56b00d, #8a78c847' }),
    canopy: canopy(eave),
    foreground: { ...bar, drawing: bar.drawing + walnutTop() + fallenPetals },
    bonsai: at(1272, 374, bonsai, 0.9),
    barrel: at(1380, 580, barrel),
};
