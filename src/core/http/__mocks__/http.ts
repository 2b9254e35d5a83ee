const actual = jest.requireActual('../http');

/** No test sends a request. Everything else is real. */
module.exports = { ...actual, httpGet: jest.fn(), httpPost: jest.fn() };
