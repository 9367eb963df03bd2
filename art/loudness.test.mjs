import assert from 'node:assert/strict';
import test from 'node:test';
import { loudnessOfSound, loudnessOfTune, onPhone, peakOf } from './loudness.mjs';

const rate = 48000;
const tone = (decibels, frequency, seconds) =>
    Float32Array.from({ length: rate * seconds }, (_, at) => 10 ** (decibels / 20) * Math.sin((2 * Math.PI * frequency * at) / rate));
const isNear = (value, expected) => assert.ok(Math.abs(value - expected) < 0.1, `${value} isn't ${expected}`);

test('a tone of 997 Hz on both channels is as loud as its level, and a low one is quieter', () => {
    isNear(loudnessOfTune([tone(-23, 997, 5), tone(-23, 997, 5)], rate), -23);
    isNear(loudnessOfSound([tone(-23, 997, 5)], rate), -26);
    isNear(peakOf([tone(-23, 997, 5)]), -23);
    assert.ok(loudnessOfTune([tone(-23, 50, 5)], rate) < -28);
});

test('pauses don’t make a tune quiet, and a short sound counts as short', () => {
    const withPause = Float32Array.from([...tone(-20, 997, 4), ...new Float32Array(rate * 4)]);
    isNear(loudnessOfTune([withPause, withPause], rate), -20.2);
    isNear(loudnessOfSound([tone(-20, 997, 0.1), tone(-20, 997, 0.1)], rate), -26);
});

test('a phone plays both sides as one, and next to nothing of a bass', () => {
    const heard = (left, right = left) => peakOf(onPhone([left, right], rate).map(samples => samples.subarray(rate / 2)));
    const high = heard(tone(-10, 2000, 1));
    assert.ok(Math.abs(high + 10) < 0.7, `${high}`);
    isNear(heard(tone(-10, 175, 1)), high - 24.1);
    assert.ok(heard(tone(-10, 2000, 1), tone(-10, 2000, 1).map(x => -x)) < -100);
});
