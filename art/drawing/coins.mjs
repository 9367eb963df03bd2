// Coins, alone and in heaps.
import { across, at, disc, down, edge, faint, line, oval, path, seededRandom, star, times } from './pen.mjs';

// From the front, 50 across.
export const coin =
    disc(2, 2, 24, '#d9820f', edge('#a85a08', 1.5)) +
    disc(0, 0, 24, down('#fff3a6, #ffd23e .35, #f5a017'), edge('#c4720c', 1.5)) +
    disc(0, 0, 17.5, down('#f0a017, #ffcf3a')) +
    path(star(5, 14.5, 7, 2.5), '#fff3a6', edge('#d9820f', 1)) +
    line('M-19-8a21 21 0 0 1 12-12', '#fff', 2.5, faint(0.85));

export const flatCoin =
    path('M-24 0v7a24 12 0 0 0 48 0v-7z', across('#e8960f, #ffd23e .3, #d9820f .8, #c4720c'), edge('#a85a08', 1.3)) +
    oval(0, 0, 24, 12, down('#fff3a6, #ffd23e'), edge('#c4720c', 1.3)) +
    oval(0, 0, 16, 7.5, '#ffc42a', edge('#e8960f', 1.3));

// Stands on the line y = 0.
export const coinStack = count => times(count, index => at([0, 1.5, -1][index % 3], -19 - index * 8, flatCoin));

// A mound on the line y = 0. `size` is the scale of one coin.
export function coinHeap(width, height, size = 1, seed = 3) {
    const random = seededRandom(seed);
    const rows = Math.max(2, Math.round(height / (17 * size)));
    const row = index => {
        const depth = (index + 0.6) / rows;
        const reach = (width / 2 - 14 * size) * Math.sqrt(depth);
        const count = Math.ceil(reach / (19 * size)) + 1;
        return times(count, place => {
            const x = reach * ((2 * place) / (count - 1) - 1) + random(-5, 5) * size;
            const y = height * (depth - 1) + random(-5, 3) * size - 8 * size;
            if (random() < 0.16) return at(x, y - 6 * size, coin, size * 0.85, random(-30, 30));
            return at(x, y, flatCoin, size, (x / width) * 40 + random(-18, 18));
        });
    };
    return path(`M${-width * 0.46} -8Q0 ${-1.85 * height} ${width * 0.46} -8z`, '#c4720c') + times(rows, row);
}

