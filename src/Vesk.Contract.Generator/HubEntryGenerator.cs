using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Vesk.Contract.Generator;

/// <summary>
/// Fills a hub class with one public method an operation, since the hub library finds no others. Each hands
/// over to the one method Answer that the hub's author writes.
/// </summary>
[Generator]
public sealed class HubEntryGenerator : IIncrementalGenerator
{
    private const string HubEntryAttribute = "Vesk.Contract.HubEntryAttribute";

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var hubs = context.SyntaxProvider.ForAttributeWithMetadataName(
            HubEntryAttribute,
            (node, _) => node is ClassDeclarationSyntax,
            (found, _) => (
                Namespace: found.TargetSymbol.ContainingNamespace.ToDisplayString(),
                found.TargetSymbol.Name,
                Operations: OperationsModel.From((INamedTypeSymbol)found.Attributes[0].ConstructorArguments[0].Value!)));
        context.RegisterSourceOutput(hubs, (output, hub) =>
            output.AddSource(hub.Name + ".g.cs", Write(hub.Namespace, hub.Name, hub.Operations)));
    }

    private static string Write(string hubNamespace, string hub, OperationsModel model) => $$"""
        {{CodeText.Header}}
        using Vesk.Contract;

        namespace {{hubNamespace}};

        partial class {{hub}}
        {
            private partial Task<WssrResponse> Answer(Operation<{{model.Interface}}> operation, RequestInfo request);

            {{CodeText.Lines(model.Operations.Select(operation =>
                $"public Task<WssrResponse> {operation.WireName}(RequestInfo request) => Answer({model.Stem}Operations.{operation.Name}, request);"), 4)}}
        }

        """;
}
