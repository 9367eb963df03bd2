// Makes the game's pictures, fonts and sounds from their small sources in Assets/:  node art/build.mjs OUT
// What is broken is named and left out, and the rest is made all the same. What didn't change is not made again.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { Cache, Output, findFiles, fingerprint, report } from './files.mjs';

// Pictures are drawn on node's own threads, and it must be told before it starts how many there are.
if (!process.env.UV_THREADPOOL_SIZE) {
    const env = { ...process.env, UV_THREADPOOL_SIZE: availableParallelism() };
    process.exit(spawnSync(process.execPath, process.argv.slice(1), { env, stdio: 'inherit' }).status ?? 1);
}

const out = resolve(process.argv[2] ?? 'build/art');
process.chdir(fileURLToPath(new URL('..', import.meta.url)));

const tools = findFiles('art', /\.(mjs|svg|txt)$/).concat('package-lock.json');
const sources = findFiles('Assets', /\.(svg|abc)$|\/(guests|icons|sounds)\.json$|\/kitchen\.mjs$/);
const state = fingerprint(...tools.concat(sources).flatMap(file => [file, readFileSync(file)]));
const done = join(out, 'done');

const output = new Output(out);
if (!existsSync(done) || readFileSync(done, 'utf8') !== state) {
    const { makeFonts } = await import('./fonts.mjs');
    const { makeSprites } = await import('./sprites.mjs');
    const { makeGuests } = await import('./guests.mjs');
    const { makeKitchens } = await import('./kitchens.mjs');
    const { makeSounds } = await import('./sounds.mjs');
    const { collectLicences } = await import('./licences.mjs');

    const cache = new Cache(join(out, 'cache'));
    makeFonts(output);
    makeGuests(sources, output);
    await makeKitchens(sources, output);
    await Promise.all([makeSprites(sources, output, cache), makeSounds(sources, output, cache)]);
    collectLicences(output);
    output.removeOthers();
    cache.removeUnused();
}
// With something broken the next build looks again, so that its name is not forgotten.
output.write('done', report.count ? '' : state);
