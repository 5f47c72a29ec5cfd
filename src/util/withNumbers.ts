/** The record with numbers in these fields, also where they come as texts: "20" + 10 would be "2010". */
export function withNumbers<Fields extends object>(record: Fields, ...names: (keyof Fields)[]): Fields {
  const texts = names.filter(name => record[name] && typeof record[name] === 'string')
  return { ...record, ...Object.fromEntries(texts.map(name => [name, Number(record[name])])) }
}
