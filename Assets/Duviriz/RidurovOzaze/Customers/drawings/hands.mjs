// The hands of the customers' right arms in the picture, from the wrist at 0,0 upwards, and the bag that they take along.
import {
    disc, edge, faint, gleam, line, material, path, rod, round, solid,
} from '../../../../../art/drawing/screens.mjs';

// The outline lies below all fingers and the palm, so that they grow out of one another.
const hand = (skin, palm, fingers, creases, width = 8.6) =>
    line(fingers, skin.outline, width + 4.8) + path(palm, skin.outline, edge(skin.outline, 4.8)) +
    round(line(fingers, skin.base, width) + path(palm, skin.base), 2.6, skin.outline, 0.4, 0.3) +
    line(creases, skin.outline, 1.9, faint(0.8));

export const hands = {
    // The palm.
    open: skin => hand(skin, 'M-11 6Q-15-10-12-20H12Q16-10 11 6z', 'M-8-5Q-18-9-23-20M-8.5-19-14-35M-2-20-3.5-41M5-19 7.5-39M10.5-15 17.5-31',
        'M-5.5-22-6-25M1.5-22V-26M7.5-20.5 8.5-24M-9-3Q-3-7-4-13'),
    // The back, lying on something.
    flat: skin => hand(skin, 'M11 6Q15-8 13-18Q0-24-13-18Q-16-8-11 6z', 'M8-2Q19-5 22-15M9-18Q12-26 12-31M2-20Q3-31 2.5-37M-5.5-19Q-7-29-7-35M-12-14Q-15-22-16-28',
        'M5.8-20 7-29M-1.7-21-2.2-32M-8.8-19-11-29'),
    fist: skin => hand(skin, 'M-11 6Q-17-6-15-17Q-13-27 0-27T15-17Q17-6 11 6z', 'M-10-5-11-8', 'M-7-26-7.5-17M0-27V-17M7-26 7.5-17') +
        rod('M-13-6Q-6-14 5-9', skin.base, skin.outline, 7.6),
};

const paper = material('#ffe6b8', '#eec489', '#cd9a5c', '#7f5226');
export const bag =
    rod('M-15-34Q-14-56 0-56 14-56 15-34', '#fff2d8', paper.outline, 4) +
    solid('M-33-36-24-32-16-37-8-32 0-37 8-32 16-37 24-32 33-36 30 44H-30z', paper, 2.8) +
    path('M22-33 32-36 29 43H19z', paper.dark, faint(0.45)) + gleam('M-25-24-24 20', 4, 0.5) +
    disc(-2, 4, 16, '#ff6f5e', edge('#a83224', 2.4)) + disc(-7, 0, 2.8, '#fff') + disc(3, 0, 2.8, '#fff') + line('M-10 6Q-2 15 6 6', '#fff', 3.2);
