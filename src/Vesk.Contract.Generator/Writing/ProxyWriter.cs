/*
 * Writes a class that implements the interface by encoding the arguments of each call in order and
 * passing them on under the operation's wire name. The order must match the positions by which the
 * operation table reads them.
 */
using System.Linq;

namespace Vesk.Contract.Generator;

/// <summary>Writes the calling end of an operation interface.</summary>
static class ProxyWriter
{
    public static string Write(OperationsModel model)
    {
        // One operation that isn't a message is enough to need a caller that can return answers.
        var caller = model.IsMessages ? "Action<string, byte[]> send" : "IOperationCaller caller";
        return $$"""
            /// <summary>Packs each call of <see cref="{{model.Interface}}"/> and hands it to the transport.</summary>
            public sealed class {{model.Stem}}Proxy({{caller}}) : {{model.Interface}}
            {
                {{CodeText.Lines(model.Operations.Select(Write), 4)}}
            }
            """;
    }

    static string Write(OperationModel operation)
    {
        // The underscore keeps the local apart from an argument named parameters.
        string[] statements =
        [
            $"var parameters_ = new RequestParametersEncoder {{ ParameterCount = {operation.Parameters.Count} }};",
            .. operation.Parameters.Select(p => $"parameters_.AddParameter({p.Name});"),
            Send(operation),
        ];
        return $$"""
            public {{operation.Returns}} {{operation.Name}}({{string.Join(", ", operation.Parameters.Select(p => $"{p.Declared} {p.Name}"))}})
            {
                {{CodeText.Lines(statements, 4)}}
            }

            """;
    }

    /// <summary>
    /// Messages must be matched first: they have no result either, and the second case would take
    /// them and return a value from a void method.
    /// </summary>
    static string Send(OperationModel operation) => operation switch
    {
        { IsMessage: true } => $"send(\"{operation.WireName}\", parameters_.CompressedBuffer);",
        { Result: null } => $"return caller.Call(\"{operation.WireName}\", parameters_);",
        _ => $"return caller.Call<{operation.Result.Type.Name}>(\"{operation.WireName}\", parameters_);",
    };
}
