import assert from 'node:assert/strict';
import { test } from 'node:test';
import { changing } from './blinking.mjs';
import { at, living } from './drawing/index.mjs';
import { piecesOf } from './drawing/living.mjs';
import { animationOf } from './world_motions.mjs';

test('a living drawing is whole where nothing moves, and its equal pieces share a picture', () => {
    const [hat, head, coat] = ['<hat/>', '<head/>', '<coat/>'];
    const figure = living(coat, [hat, 0, -9, 'swing', { isBehind: true }], [living(head, [hat, 0, -3, 'hop']), 0, -5]);
    assert.equal(`${figure}`, at(0, -9, hat) + coat + at(0, -5, head + at(0, -3, hat)));
    assert.deepEqual([...piecesOf({ figure, coat })], [[coat, 'figure'], [hat, 'figure-1'], [head, 'figure-2']]);
});

test('a motion starts from where the part rests, mirrored and turned like it, and no later than its round allows', () => {
    const place = { at: [1, 2], scale: [-2, 2], turn: 30 };
    const trackOf = (name, late) => animationOf(name, place, { pace: 2, start: 0 }, late).children[0].attributes;
    assert.match(trackOf('splash', 0.5).at, /^1.8: 1,2 in-out-quad; 2.6: 0.74,2.48 out-quad;/);
    assert.match(trackOf('rock', 0).rotation, /^0: -33 in-out-quad; 4: -27 /);
    assert.throws(() => trackOf('splash', 0.6), /"splash" can't be late by 0.6/);
    assert.throws(() => trackOf('yawn', 0), /no motion "yawn"/);
});

test('a figure with a misspelt habit is reported, as it would never blink', () => {
    assert.throws(() => changing('blink', '', '', ''), /there is no habit "blink"/);
});
