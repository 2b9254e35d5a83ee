// On Android the toolkit hands over what has come when a reply breaks off midway, as if that were the whole (its issue 50213).
// This lays a mend over its source, which every build compiles, and stops the build should that source change.
const { readFileSync, writeFileSync } = require('node:fs');
const { dirname, join } = require('node:path');
const { withDangerousMod } = require('expo/config-plugins');

const FETCH = 'android/src/main/java/expo/modules/fetch';

const mends = [
  {
    file: 'NativeResponse.kt',
    before: 'if (this@NativeResponse.state == ResponseState.BODY_STREAMING_STARTED) {',
    mend: `if (this@NativeResponse.state == ResponseState.ERROR_RECEIVED) {
        emit("readyForJSFinalization")
        return@launch
      }
      `,
  },
  {
    file: 'ExpoFetchModule.kt',
    instead: 'response.waitForStates(listOf(ResponseState.BODY_COMPLETED)) {',
    mend: `response.waitForStates(listOf(ResponseState.BODY_COMPLETED, ResponseState.ERROR_RECEIVED)) { state ->
          if (state == ResponseState.ERROR_RECEIVED) {
            promise.reject(response.error?.toCodedException() ?: FetchUnknownException())
            return@waitForStates
          }`,
  },
];

module.exports = (config) =>
  withDangerousMod(config, [
    'android',
    (project) => {
      const source = join(dirname(require.resolve('expo/package.json')), FETCH);
      for (const { file, before = '', instead = before, mend } of mends) {
        const code = readFileSync(join(source, file), 'utf8');
        if (code.includes(mend)) continue;
        if (!code.includes(instead))
          throw new Error(`${file} has changed: a reply cut short could pass for a whole one`);
        writeFileSync(join(source, file), code.replaceAll(instead, mend + before));
      }
      return project;
    },
  ]);
