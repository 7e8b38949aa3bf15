/*
 * Generates the C# source of a helper class that gives each travelling type a new formatter. Write
 * merges the travelling records and the other used types into one sorted list of rows, then prints
 * it twice: as a dictionary from type to row number, and as a switch from row number to
 * constructor call. NewFormatter writes that call for types that aren't records, and
 * ElementFormatter the argument with which a collection handles its elements.
 */
using System;
using System.Collections.Generic;
using System.Linq;

namespace Vesk.Contract.Generator;

/// <summary>Writes the table of formatters for all types that travel.</summary>
static class ResolverWriter
{
    public static string Write(IEnumerable<RecordModel> records, IEnumerable<WireType> used)
    {
        // A row's number is its index in this list, so both printed tables agree. A type that
        // occurs twice would make the generated dictionary throw while it is filled, so the names
        // in used must be distinct and differ from those of the records.
        var rows = records
            .Where(record => record.Travels)
            .Select(record => (Type: record.Name, Formatter: $"new {record.Name}Formatter()"))
            .Concat(used.Select(type => (Type: type.Name, Formatter: NewFormatter(type))))
            .OrderBy(row => row.Type, StringComparer.Ordinal)
            .ToList();

        return $$"""
            /// <summary>A row for each type that travels.</summary>
            internal static class ZRAPIConstGeneratedResolverGetFormatterHelper
            {
                private static readonly global::System.Collections.Generic.Dictionary<Type, int> lookup = new({{rows.Count}})
                {
                    {{CodeText.Lines(rows.Select((row, i) => $"{{ typeof({row.Type}), {i} }},"), 8)}}
                };

                public static global::System.Collections.Generic.IEnumerable<Type> Types => lookup.Keys;

                /// <summary>A new formatter for the type, or null for types without a row.</summary>
                public static object? GetFormatter(Type type) => lookup.TryGetValue(type, out var row) ? Create(row) : null;

                private static object Create(int row) => row switch
                {
                    {{CodeText.Lines(rows.Select((row, i) => $"{i} => {row.Formatter},"), 8)}}
                    _ => throw new ArgumentOutOfRangeException(nameof(row)),
                };
            }
            """;
    }

    /// <summary>The collections and enumerations within a type, itself included, that need a row.</summary>
    public static IEnumerable<WireType> Within(WireType type)
    {
        // Inner types come first: an array of optional enumerations yields the enumeration, the
        // optional, then the array.
        if (type.Element is not null)
            foreach (var inner in Within(type.Element))
                yield return inner;
        // An optional number yields nothing. The forms let through here are the ones that
        // NewFormatter can handle; a form added to one belongs in the other too.
        if (type.Form is WireForm.Enumeration or WireForm.Array or WireForm.Sequence
            || type is { Form: WireForm.Optional, Element.Form: not WireForm.Number })
            yield return type;
    }

    static string NewFormatter(WireType type) => type.Form switch
    {
        WireForm.Enumeration => $"new {type.Name}Formatter()",
        WireForm.Array => $"new ArrayFormatter<{type.Element!.Name}>({ElementFormatter(type.Element)})",
        WireForm.Sequence => $"new SequenceFormatter<{type.Element!.Name}>({ElementFormatter(type.Element)})",
        WireForm.Optional => $"new NullableFormatter<{type.Element!.Name}>()",
        _ => throw new ArgumentException($"{type.Name} has no formatter."),
    };

    /// <summary>
    /// Elements other than numbers and ULIDs are fetched from the cache by type, so they need a
    /// formatter of their own there.
    /// </summary>
    static string ElementFormatter(WireType type) => type.Form switch
    {
        WireForm.Number => $"{type.Number}Formatter.Instance",
        WireForm.Ulid => "UlidMessagePackFormatter.Instance",
        _ => $"ZRAPIConstGeneratedResolver.FormatterCache<{type.Name}>.formatter",
    };
}
