import type {
  ComponentShape,
  NativeModuleAliasMap,
  NativeModuleSchema,
  NativeModuleTypeAnnotation,
  SchemaType,
} from '@react-native/codegen/lib/CodegenSchema';
import { FlowParser } from '@react-native/codegen/lib/parsers/flow/parser.js';
import { TypeScriptParser } from '@react-native/codegen/lib/parsers/typescript/parser.js';

import type { Method, Parameter } from './types';

const parsers = { ts: new TypeScriptParser(), js: new FlowParser() };

export const parseSpec = (file: string): SchemaType =>
  parsers[/\.tsx?$/.test(file) ? 'ts' : 'js'].parseFile(file);

const types: Readonly<Record<string, Parameter['type']>> = {
  ArrayTypeAnnotation: 'array',
  BooleanTypeAnnotation: 'boolean',
  DoubleTypeAnnotation: 'number',
  FloatTypeAnnotation: 'number',
  FunctionTypeAnnotation: 'function',
  GenericObjectTypeAnnotation: 'object',
  Int32TypeAnnotation: 'number',
  NumberTypeAnnotation: 'number',
  ObjectTypeAnnotation: 'object',
  ReservedTypeAnnotation: 'number',
  StringEnumTypeAnnotation: 'string',
  StringLiteralTypeAnnotation: 'string',
  StringTypeAnnotation: 'string',
  TypeAliasTypeAnnotation: 'object',
};

/** Only the outermost type counts for the bridge, and only numbers and booleans may not be missing. */
function parameterOf(annotation: NativeModuleTypeAnnotation): Parameter {
  const { type: name } =
    annotation.type === 'UnionTypeAnnotation' ? (annotation.types[0] ?? annotation) : annotation;
  const type = types[annotation.type === 'EnumDeclaration' ? annotation.memberType : name] ?? 'any';
  return { type, isNullable: type !== 'number' && type !== 'boolean' };
}

const plainValues = { any: null, array: [], boolean: false, function: null, number: 0, string: '' };

function plainValue(
  annotation: NativeModuleTypeAnnotation | { type: 'NullableTypeAnnotation' },
  aliases: NativeModuleAliasMap,
): unknown {
  if (annotation.type === 'NullableTypeAnnotation') return null;
  if (annotation.type === 'VoidTypeAnnotation') return undefined;
  if (annotation.type === 'PromiseTypeAnnotation')
    return plainValue(annotation.elementType, aliases);
  const shape =
    annotation.type === 'TypeAliasTypeAnnotation' ? aliases[annotation.name] : annotation;
  if (shape?.type === 'ObjectTypeAnnotation') {
    const members = shape.properties.filter(({ optional }) => !optional);
    return Object.fromEntries(
      members.map(({ name, typeAnnotation }) => [name, plainValue(typeAnnotation, aliases)]),
    );
  }
  const { type } = parameterOf(annotation);
  return type === 'object' ? {} : plainValues[type];
}

/** Takes a listener. */
const eventEmitter: Method = {
  parameters: [{ type: 'function', isNullable: false }],
  required: 1,
  isAsync: false,
  plain: { remove: () => undefined },
};

export function methodsOf({ spec, aliasMap }: NativeModuleSchema): Map<string, Method> {
  const emitters = spec.eventEmitters.map(({ name }) => [name, eventEmitter] as const);
  return new Map([
    ...emitters,
    ...spec.methods.map(({ name, typeAnnotation }) => {
      const type =
        typeAnnotation.type === 'NullableTypeAnnotation'
          ? typeAnnotation.typeAnnotation
          : typeAnnotation;
      const parameters = type.params.map((parameter) =>
        parameter.typeAnnotation.type === 'NullableTypeAnnotation'
          ? { ...parameterOf(parameter.typeAnnotation.typeAnnotation), isNullable: true }
          : parameterOf(parameter.typeAnnotation),
      );
      const { returnTypeAnnotation: answer } = type;
      const method = {
        parameters,
        required: parameters.length,
        isAsync: answer.type === 'PromiseTypeAnnotation',
        plain: plainValue(answer, aliasMap),
      };
      return [name, method] as const;
    }),
  ]);
}

export const propertiesOf = ({ props }: ComponentShape): Map<string, Parameter> =>
  new Map(
    props.map(({ name, typeAnnotation: property }) => {
      const options = 'options' in property ? property.options : undefined;
      return [name, { type: types[property.type] ?? 'any', isNullable: true, options }];
    }),
  );
