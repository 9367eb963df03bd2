import assert from 'node:assert/strict';
import { test } from 'node:test';
import { checkTextSizes } from './type.mjs';

const styles = `<styles><style name="caption" size="26"/><style name="body" size="30"/><style name="number" size="34"/>
    <style name="goal" size="42"/><style name="title" size="54" color="#fff"/><style name="toast" like="body"/>`;

test('a text has one of the five sizes, or a style for something larger', () => {
    const check = (moreStyles, template) => checkTextSizes(styles + moreStyles, new Map([['a.prefab', template]]));
    assert.deepEqual(check('<style name="banner" like="title" size="84"/>', '<text style="banner"/><text font-size="34"/>'), []);
    assert.match(check('<style name="badge" size="22"/>', '')[0], /badge has the size 22, but .* 26, 30, 34, 42, 54/);
    assert.match(check('', '<text font-size="35"/>')[0], /^a.prefab has the font-size 35/);
    assert.match(check('', '<change path="Text" font-size="84"/>')[0], /font-size 84/);
});
