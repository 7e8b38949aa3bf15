/*
 * Turns a class declaration into a plain model that can be compared by value, without holding on
 * to compiler symbols. From accepts a class that has a keyed member or descends from one that
 * does, and collects the keyed properties of the class and of its bases separately. IsRecord and
 * Bases call each other, each step climbing one base class, so they end at the top of the
 * hierarchy.
 */
using System.Collections.Generic;
using System.Linq;
using System.Threading;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Vesk.Contract.Generator;

/// <summary>A wire record: its own members, and then those of its bases, nearest first.</summary>
sealed record RecordModel(
    string Name,
    string? Base,
    bool Travels,
    bool ComparesMembers,
    EquatableArray<MemberModel> Own,
    EquatableArray<MemberModel> Inherited)
{
    const string KeyAttribute = "Vesk.Contract.KeyAttribute";
    const string EnvelopeAttribute = "Vesk.Contract.EnvelopeAttribute";

    /// <summary>
    /// This order is also the order in which the formatter writes the map.
    /// </summary>
    public IEnumerable<MemberModel> Members => Own.Concat(Inherited);

    /// <summary>The record if this is its first declaration, otherwise null, so that each record is found once.</summary>
    public static RecordModel? From(GeneratorSyntaxContext context, CancellationToken cancellation)
    {
        var declaration = (ClassDeclarationSyntax)context.Node;
        if (context.SemanticModel.GetDeclaredSymbol(declaration, cancellation) is not INamedTypeSymbol type || !IsRecord(type)) return null;
        // A partial class reaches this method once for each partial declaration; going on with all
        // of them would add the same generated file twice.
        if (type.DeclaringSyntaxReferences[0].GetSyntax(cancellation) != declaration) return null;

        var bases = Bases(type).ToList();
        return new(
            type.Name,
            bases.FirstOrDefault()?.Name,
            Travels: !type.IsAbstract,
            ComparesMembers: !type.GetAttributes().Any(a => a.AttributeClass?.ToDisplayString() == EnvelopeAttribute),
            new(KeyedMembers(type)),
            new(bases.SelectMany(KeyedMembers)));
    }

    public static bool IsRecord(INamedTypeSymbol type) =>
        type.TypeKind == TypeKind.Class && (type.GetMembers().Any(m => KeyOf(m) is not null) || Bases(type).Any());

    static IEnumerable<INamedTypeSymbol> Bases(INamedTypeSymbol type)
    {
        // Stops at the first base that is no record. Nothing above it can be one, or it would
        // count as a record itself.
        for (var current = type.BaseType; current is not null && IsRecord(current); current = current.BaseType)
            yield return current;
    }

    static IEnumerable<MemberModel> KeyedMembers(INamedTypeSymbol type) =>
        from property in type.GetMembers().OfType<IPropertySymbol>()
        let key = KeyOf(property)
        where key is not null
        select new MemberModel(property.Name, key, WireType.Of(property.Type));

    /// <summary>
    /// Null means the member has no key and doesn't travel.
    /// </summary>
    static string? KeyOf(ISymbol member) =>
        member.GetAttributes()
            .FirstOrDefault(a => a.AttributeClass?.ToDisplayString() == KeyAttribute)?
            .ConstructorArguments[0].Value as string;
}
