/*
 * Classifies a compiler type by how it travels, as a small tree that the writers turn into code.
 * Of calls itself for what arrays, sequences and optional values hold: int?[] becomes an Array of
 * an Optional of a Number named Int32. Records are only recognised, not entered, so a record that
 * holds its own type doesn't recurse forever.
 */
using Microsoft.CodeAnalysis;

namespace Vesk.Contract.Generator;

/// <summary>A type that travels.</summary>
/// <param name="Name">The full name, as code writes it.</param>
/// <param name="Number">For numbers and enumerations: the number's system name, such as Int32.</param>
/// <param name="Element">For collections and optional values: what they hold.</param>
sealed record WireType(string Name, WireForm Form, string? Number = null, WireType? Element = null)
{
    public static WireType Of(ITypeSymbol type)
    {
        // This format drops the question mark of reference types but keeps that of value types:
        // string? gives string, and int? stays int?.
        var name = type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat);
        switch (type)
        {
            // Must stand before the general array case, which would otherwise take byte arrays and
            // write them item by item.
            case IArrayTypeSymbol { ElementType.SpecialType: SpecialType.System_Byte }:
                return new(name, WireForm.Bytes);
            case IArrayTypeSymbol array:
                return new(name, WireForm.Array, Element: Of(array.ElementType));
            case INamedTypeSymbol { TypeKind: TypeKind.Enum } enumeration:
                return new(name, WireForm.Enumeration, enumeration.EnumUnderlyingType!.Name);
            case INamedTypeSymbol { OriginalDefinition.SpecialType: SpecialType.System_Nullable_T } optional:
                return new(name, WireForm.Optional, Element: Of(optional.TypeArguments[0]));
            case INamedTypeSymbol { OriginalDefinition.SpecialType: SpecialType.System_Collections_Generic_IEnumerable_T } sequence:
                return new(name, WireForm.Sequence, Element: Of(sequence.TypeArguments[0]));
        }

        // Types that match no case, such as decimal, end as Other and get their formatter from the
        // resolver at run time.
        return type.SpecialType switch
        {
            SpecialType.System_String => new(name, WireForm.String),
            SpecialType.System_DateTime => new(name, WireForm.DateTime),
            SpecialType.System_Boolean or SpecialType.System_Int16 or SpecialType.System_Int32
                or SpecialType.System_Int64 or SpecialType.System_Single or SpecialType.System_Double
                => new(name, WireForm.Number, type.Name),
            _ when name == "global::System.Ulid" => new(name, WireForm.Ulid),
            _ when type is INamedTypeSymbol named && RecordModel.IsRecord(named) => new(name, WireForm.Record),
            _ => new(name, WireForm.Other),
        };
    }
}
