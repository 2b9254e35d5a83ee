// On Android `fetch` returns a reply that broke off midway as if it were complete (Expo's issue 50213).
const overlay = require('./overlay');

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

module.exports = overlay(
  'expo',
  'android/src/main/java/expo/modules/fetch',
  mends,
  'a reply cut short could pass for a whole one',
);
