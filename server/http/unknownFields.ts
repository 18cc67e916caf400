import { z } from "zod";

/**
 * Names the first field of a request that its schema lacks, as "team.0.lane". Schemas drop such a field
 * without a word, as the product's servers do: tests must notice that it was misspelt.
 */
export function unknownField(schema: unknown, value: unknown): string | undefined {
  if (schema instanceof z.ZodPipe) return unknownField(schema.in, value);
  if (
    schema instanceof z.ZodOptional ||
    schema instanceof z.ZodNullable ||
    schema instanceof z.ZodDefault
  )
    return unknownField(schema.unwrap(), value);
  if (schema instanceof z.ZodUnion) {
    const found = schema.options.map((option) => unknownField(option, value));
    return found.includes(undefined) ? undefined : found[0];
  }
  if (typeof value !== "object" || value === null) return undefined;

  const partOf = (name: string) => {
    if (schema instanceof z.ZodArray) return schema.element;
    return schema instanceof z.ZodObject ? (schema.shape[name] ?? schema.def.catchall) : z.any();
  };
  for (const [name, part] of Object.entries(value)) {
    const known = partOf(name);
    if (!known) return name;
    const inner = unknownField(known, part);
    if (inner) return `${name}.${inner}`;
  }
  return undefined;
}
