/*
 * Finds the interfaces marked as operation groups and writes two classes for each, a proxy that
 * calls and a table that answers, both from one model.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Vesk.Contract.Generator;

/// <summary>Writes both ends of each operation interface, so that they can't drift apart.</summary>
[Generator]
public sealed class OperationGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context) =>
        context.RegisterSourceOutput(Interfaces(context), (output, model) =>
        {
            CodeText.Add(output, model.Stem + "Proxy", ProxyWriter.Write(model));
            CodeText.Add(output, model.Stem + "Operations", OperationTableWriter.Write(model));
        });

    /// <summary>
    /// RecordGenerator starts from this too, to find the types that operations mention.
    /// </summary>
    internal static IncrementalValuesProvider<OperationsModel> Interfaces(IncrementalGeneratorInitializationContext context) =>
        context.SyntaxProvider.ForAttributeWithMetadataName(
            OperationsModel.GroupAttribute,
            (node, _) => node is InterfaceDeclarationSyntax,
            OperationsModel.From);
}
