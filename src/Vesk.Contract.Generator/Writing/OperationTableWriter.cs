/*
 * Writes a static class with one field for each operation, holding its wire name and a function
 * that decodes the payload, calls the target and packs what it returns, plus a list of them all.
 * The hub classes refer to these fields by name, so the names must stay the same as in
 * HubEntryGenerator.
 */
using System.Linq;

namespace Vesk.Contract.Generator;

/// <summary>Writes the answering end of an operation interface: unpack, call, pack the result.</summary>
static class OperationTableWriter
{
    /// <summary>
    /// The list All must come after the fields: static initializers run in the order of the text,
    /// and an earlier list would be filled with nulls.
    /// </summary>
    public static string Write(OperationsModel model) => $$"""
        /// <summary>The operations of <see cref="{{model.Interface}}"/> as the peer that implements them runs them.</summary>
        public static class {{model.Stem}}Operations
        {
            {{CodeText.Lines(model.Operations.Select(o => Write(model, o)), 4)}}
            public static global::System.Collections.Generic.IReadOnlyList<Operation<{{model.Interface}}>> All { get; } =
            [
                {{CodeText.Lines(model.Operations.Select(o => o.Name + ","), 8)}}
            ];
        }
        """;

    static string Write(OperationsModel model, OperationModel operation)
    {
        var arguments = string.Join(", ", operation.Parameters.Select((p, i) => Argument(operation, p, i)));
        var call = $"target.{operation.Name}({arguments})";
        // Without parameters no decoder is made and the payload isn't looked at. A message gives
        // back None, as its method returns void and leaves nothing to pack.
        string[] statements =
        [
            .. operation.Parameters.Count == 0 ? [] : new[] { "var parameters = new RequestParametersDecoder(payload);" },
            .. operation.IsMessage ? [call + ";", "return OperationAnswer.None;"] : new[] { $"return OperationAnswer.Pack({call});" },
        ];
        return $$"""
            public static readonly Operation<{{model.Interface}}> {{operation.Name}} = new("{{operation.WireName}}", static (target, payload) =>
            {
                {{CodeText.Lines(statements, 4)}}
            });

            """;
    }

    /// <summary>A message may lack its arguments; a call may not, and has null only where the interface allows it.</summary>
    static string Argument(OperationModel operation, ParameterModel parameter, int index)
    {
        if (operation.IsMessage) return $"parameters.GetRequests<{parameter.Type.Name}>({index}, default)";
        // Only Declared keeps the question mark of reference types, so it decides here: a string?
        // in second place becomes parameters.Optional<string>(1).
        var read = parameter.Declared.EndsWith("?") ? "Optional" : "Required";
        return $"parameters.{read}<{parameter.Type.Name}>({index})";
    }
}
