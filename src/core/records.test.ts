import { day, flag, list, named, nested, plain, ReadError, record, required, text, whole } from './records';

class Address extends record({ line: list(text), city: text }) {}
class Person extends record({
  id: required(text),
  age: whole,
  active: flag,
  born: day,
  phone: named('MSISDN', text),
  home: nested(Address),
  cards: list(plain({ number: text })),
}) {
  /** A field that isn't in the JSON. */
  readonly notes: string[] = [];
}

test('a record reads and writes its declared fields', () => {
  const map = {
    id: '7',
    age: 3,
    active: null,
    born: '2020-03-05T00:00:00',
    MSISDN: '082',
    home: { line: ['1 Oak'] },
    cards: [{ number: '4' }],
    x: 1,
  };
  const person = Person.fromMap(map);
  expect(person).toMatchObject({ id: '7', age: 3, active: null, phone: '082', home: { city: null }, notes: [] });
  expect(person.toMap()).toEqual({
    id: '7',
    age: 3,
    active: null,
    born: '2020-03-05',
    MSISDN: '082',
    home: { line: ['1 Oak'], city: null },
    cards: [{ number: '4' }],
  });
});

test.each([
  [{}, 'id: value expected, undefined found'],
  [{ id: 7 }, 'id: text expected, number found'],
  [{ id: '7', age: 1.5 }, 'age: whole number expected, number found'],
  [{ id: '7', active: 'true' }, 'active: truth value expected, string found'],
  [{ id: '7', born: '5 March' }, 'born: date expected, string found'],
  [{ id: '7', home: [] }, 'home: object expected, list found'],
  [{ id: '7', home: { line: ['a', 2] } }, 'home.line[1]: text expected, number found'],
  [{ id: '7', cards: [{}, { number: 4 }] }, 'cards[1].number: text expected, number found'],
  [Object.create({ id: '7' }), 'id: value expected, undefined found'],
])('reading %j fails with the place and the reason, but not the value', (map, message) => {
  expect(() => Person.fromMap(map)).toThrow(new ReadError('', message));
});
