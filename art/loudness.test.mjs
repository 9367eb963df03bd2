import assert from 'node:assert/strict';
import test from 'node:test';
import { loudnessOfSound, loudnessOfTune, peakOf } from './loudness.mjs';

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
