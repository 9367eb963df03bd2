// How loud a recording is to the ear: the K-weighted measure of broadcasting. Two filters, one for the head's effect on high
// tones and one that takes out the lowest, and then the mean power of blocks of 0.4 s, in LUFS. Silent blocks don't count.
const blockSeconds = 0.4;
const stepsOfBlock = 4; // blocks overlap by three quarters

// The filters are given for any sample rate by their frequency, gain and quality.
const weighting = rate => [shelf(rate, 1681.97, 4, 0.7072), highPass(rate, 38.135, 0.5003)];

function shelf(rate, frequency, gain, quality) {
    const k = Math.tan((Math.PI * frequency) / rate);
    const high = 10 ** (gain / 20);
    const band = high ** 0.4997;
    const scale = 1 + k / quality + k * k;
    return {
        b: [high + (band * k) / quality + k * k, 2 * (k * k - high), high - (band * k) / quality + k * k].map(x => x / scale),
        a: [(2 * (k * k - 1)) / scale, (1 - k / quality + k * k) / scale],
    };
}

function highPass(rate, frequency, quality) {
    const k = Math.tan((Math.PI * frequency) / rate);
    const scale = 1 + k / quality + k * k;
    return { b: [1, -2, 1], a: [(2 * (k * k - 1)) / scale, (1 - k / quality + k * k) / scale] };
}

function filtered(samples, { b, a }) {
    let [x1, x2, y1, y2] = [0, 0, 0, 0];
    return samples.map(x => {
        const y = b[0] * x + b[1] * x1 + b[2] * x2 - a[0] * y1 - a[1] * y2;
        [x2, x1, y2, y1] = [x1, x, y1, y];
        return y;
    });
}

const mean = numbers => numbers.reduce((sum, x) => sum + x, 0) / numbers.length;
const inDecibels = power => -0.691 + 10 * Math.log10(power);

// The power of each block, summed over the channels, which are arrays of samples from -1 to 1.
function powersOf(channels, rate) {
    const step = Math.round((rate * blockSeconds) / stepsOfBlock);
    const steps = channels.map(samples => {
        const heard = weighting(rate).reduce(filtered, Float64Array.from(samples));
        return Array.from({ length: Math.ceil(heard.length / step) }, (_, index) =>
            heard.subarray(index * step, (index + 1) * step).reduce((sum, x) => sum + x * x, 0),
        );
    });
    const sums = steps[0].map((_, index) => steps.reduce((sum, channel) => sum + channel[index], 0));
    const padded = [...sums, ...Array(Math.max(0, stepsOfBlock - sums.length)).fill(0)]; // a short sound is one block
    return padded
        .slice(0, padded.length - stepsOfBlock + 1)
        .map((_, first) => padded.slice(first, first + stepsOfBlock).reduce((sum, x) => sum + x, 0) / (step * stepsOfBlock));
}

// Of a tune as a whole. What is 10 LU quieter than the rest is a pause, and doesn't make it quiet.
export function loudnessOfTune(channels, rate) {
    const audible = powersOf(channels, rate).filter(power => inDecibels(power) > -70);
    const gate = inDecibels(mean(audible)) - 10;
    return inDecibels(mean(audible.filter(power => inDecibels(power) > gate)));
}

// Of a short sound: its loudest block.
export const loudnessOfSound = (channels, rate) => inDecibels(Math.max(...powersOf(channels, rate)));

export const peakOf = channels => 20 * Math.log10(Math.max(...channels.map(samples => samples.reduce((most, x) => Math.max(most, Math.abs(x)), 0))));

// What one speaker plays: both sides added up.
export const onOneSpeaker = ([left, right]) => Array(2).fill(left.map((x, at) => (x + right[at]) / 2));

// What is left of that on a phone, whose speaker loses 24 dB with each octave below 350 Hz. One channel, as there is no other.
export function onPhone(channels, rate) {
    const [heard] = onOneSpeaker(channels);
    return [[0.5412, 1.3066].map(quality => highPass(rate, 350, quality)).reduce(filtered, Float64Array.from(heard))];
}
