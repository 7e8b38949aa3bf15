using System.Linq;
using Microsoft.CodeAnalysis;

namespace Vesk.Contract.Generator;

/// <param name="WireName">The hub method's name, or the path of a REST operation.</param>
/// <param name="Returns">The method's return type as declared.</param>
/// <param name="Result">What the answer holds, or null for operations without a result.</param>
sealed record OperationModel(
    string Name,
    string WireName,
    string Returns,
    ParameterModel? Result,
    EquatableArray<ParameterModel> Parameters)
{
    const string OperationAttribute = "Vesk.Contract.OperationAttribute";

    /// <summary>True for messages that the server sends without awaiting an answer.</summary>
    public bool IsMessage => Returns == "void";

    static readonly SymbolDisplayFormat declared = SymbolDisplayFormat.FullyQualifiedFormat
        .AddMiscellaneousOptions(SymbolDisplayMiscellaneousOptions.IncludeNullableReferenceTypeModifier);

    public static OperationModel From(IMethodSymbol method, string? group)
    {
        var name = method.GetAttributes()
            .FirstOrDefault(a => a.AttributeClass?.ToDisplayString() == OperationAttribute)?
            .ConstructorArguments[0].Value as string ?? method.Name;
        var result = method.ReturnType is INamedTypeSymbol { TypeArguments.Length: 1 } task ? task.TypeArguments[0] : null;
        return new(
            method.Name,
            group is null ? name : $"/api/v1/{group}/{name}",
            method.ReturnType.ToDisplayString(declared),
            result is null ? null : Describe("result", result),
            new(method.Parameters.Select(parameter => Describe(parameter.Name, parameter.Type))));
    }

    static ParameterModel Describe(string name, ITypeSymbol type) =>
        new(name, type.ToDisplayString(declared), WireType.Of(type));
}
