const actual = jest.requireActual('../http');

/** No request leaves a test; what a call needs besides is the real thing. */
module.exports = { ...actual, httpGet: jest.fn(), httpPost: jest.fn() };
