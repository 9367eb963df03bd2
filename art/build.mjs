// Makes the game's pictures, fonts, sounds, films, language tables and asset packs from their sources in Assets/:
//     node art/build.mjs OUT
// A broken drawing or sound is reported and left out, and the rest is made; a wrong text, kitchen or map fails the build. Results are
// cached by their inputs.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { Cache, Output, findFiles, fingerprint, report } from './files.mjs';
import { assemblePacks, packList, readPacks } from './packs.mjs';

// Pictures are drawn on node's thread pool, whose size can only be set before it starts.
if (!process.env.UV_THREADPOOL_SIZE) {
    const env = { ...process.env, UV_THREADPOOL_SIZE: availableParallelism() };
    process.exit(spawnSync(process.execPath, process.argv.slice(1), { env, stdio: 'inherit' }).status ?? 1);
}

const out = resolve(process.argv[2] ?? 'build/art');
process.chdir(fileURLToPath(new URL('..', import.meta.url)));

const packs = readPacks();
const tools = findFiles('art', /\.(mjs|svg|txt)$/).concat('package-lock.json');
const sources = findFiles('Assets', /\.(svg|abc|texts|mjs)$|\/(guests|sounds)\.json$|\/glossary\.txt$/);
const inputs = [...tools, ...sources, ...packs.flatMap(pack => [packList, ...pack.files])];
const state = fingerprint(...inputs.flatMap(file => [file, readFileSync(file)]));
const done = join(out, 'done');
if (existsSync(done) && readFileSync(done, 'utf8') === state) process.exit();

const { makeFonts } = await import('./fonts.mjs');
const { makeSprites } = await import('./sprites.mjs');
const { makeGuests } = await import('./guests.mjs');
const { makeKitchens } = await import('./kitchens.mjs');
const { makeWorlds } = await import('./worlds.mjs');
const { makeEventGrounds } = await import('./event_grounds.mjs');
const { listPictures } = await import('./pictures.mjs');
const { makeSounds } = await import('./sounds.mjs');
const { makeFilms } = await import('./film.mjs');
const { makeLanguageTables } = await import('./texts.mjs');
const { makeAppIcon } = await import('./app_icon.mjs');
const { collectLicences } = await import('./licences.mjs');

const output = new Output(out);
const cache = new Cache(join(out, 'cache'));
makeLanguageTables(sources, output);
await makeFonts(output, cache);
await makeGuests(sources, output);
const drawings = [
    ...(await makeKitchens(sources, output, cache)),
    ...(await makeWorlds(sources, output, cache)),
    ...(await makeEventGrounds(sources, output, cache)),
    ...(await listPictures(sources)),
];
await Promise.all([makeSprites(sources, drawings, packs, output, cache), makeSounds(sources, output, cache)]);
assemblePacks(packs, sources, output);
await makeFilms(sources, output, cache);
await makeAppIcon(output);
collectLicences(output);
output.removeOthers();
cache.removeUnused();
// After a report the next build runs again, so that the fault is reported again.
output.write('done', report.count ? `broken ${state}` : state);
