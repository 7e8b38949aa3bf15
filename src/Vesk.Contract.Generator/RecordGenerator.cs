/*
 * Builds two streams, the records and the types in use, and writes code from them. Each record
 * gets its own files straight from the first stream. The types come from record members, operation
 * parameters and results, and are gathered into one list without duplicates, from which the
 * enumerations' formatters are written. The resolver needs all records and all types at once, so
 * it comes from both streams combined.
 */
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Vesk.Contract.Generator;

/// <summary>
/// Generates equality and a formatter for each record, a formatter for each enumeration that travels, and one table
/// that lists them all. Types that only operation interfaces mention are included, too.
/// </summary>
[Generator]
public sealed class RecordGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var records = context.SyntaxProvider
            .CreateSyntaxProvider(
                (node, _) => node is ClassDeclarationSyntax type && type.Modifiers.Any(SyntaxKind.PartialKeyword),
                RecordModel.From)
            .Where(record => record is not null)
            .Select((record, _) => record!);
        context.RegisterSourceOutput(records, Write);

        // Own members are enough here, because a base that passes the same filter brings its own.
        var usedByRecords = records.SelectMany((record, _) => record.Own.SelectMany(m => ResolverWriter.Within(m.Type)));
        var usedByOperations = OperationGenerator.Interfaces(context).SelectMany((model, _) => model.Operations
            .SelectMany(o => o.Result is null ? o.Parameters : o.Parameters.Append(o.Result))
            .SelectMany(p => ResolverWriter.Within(p.Type)));
        // Distinct works because wire types compare by value. The EquatableArray lets an unchanged
        // list stop the steps behind it from running again.
        var used = usedByRecords.Collect().Combine(usedByOperations.Collect())
            .Select((both, _) => new EquatableArray<WireType>(both.Left.Concat(both.Right).Distinct()));

        context.RegisterSourceOutput(
            used.SelectMany((types, _) => types.Where(type => type.Form == WireForm.Enumeration)),
            (output, type) => CodeText.Add(output, type.Name.Split('.').Last(), FormatterWriter.Write(type)));
        context.RegisterSourceOutput(records.Collect().Combine(used), (output, all) =>
        {
            // Without a record there is no resolver, even if operations use other types.
            if (all.Left.Length > 0) CodeText.Add(output, "ZRAPIConstGeneratedResolver", ResolverWriter.Write(all.Left, all.Right));
        });
    }

    static void Write(SourceProductionContext output, RecordModel record)
    {
        // An envelope gets no comparison, and an abstract record no formatter, as it can't be
        // created when reading.
        if (record.ComparesMembers) CodeText.Add(output, record.Name, EqualityWriter.Write(record));
        if (record.Travels) CodeText.Add(output, record.Name + "Formatter", FormatterWriter.Write(record));
    }
}
