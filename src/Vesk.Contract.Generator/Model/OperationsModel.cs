using System.Linq;
using System.Threading;
using Microsoft.CodeAnalysis;

namespace Vesk.Contract.Generator;

/// <summary>An interface whose methods are operations, one peer calling and the other implementing them.</summary>
sealed record OperationsModel(string Interface, string Namespace, EquatableArray<OperationModel> Operations)
{
    public const string GroupAttribute = "Vesk.Contract.OperationGroupAttribute";

    /// <summary>The interface's name without the I; the names of generated types start with it.</summary>
    public string Stem => Interface.Substring(1);

    public bool IsMessages => Operations.All(operation => operation.IsMessage);

    public static OperationsModel From(GeneratorAttributeSyntaxContext context, CancellationToken cancellation)
    {
        var type = (INamedTypeSymbol)context.TargetSymbol;
        var group = type.GetAttributes()
            .First(a => a.AttributeClass?.ToDisplayString() == GroupAttribute)
            .ConstructorArguments[0].Value as string;
        var methods = type.GetMembers().OfType<IMethodSymbol>();
        return new(
            type.Name,
            type.ContainingNamespace.ToDisplayString(),
            new(methods.Select(method => OperationModel.From(method, group))));
    }
}
