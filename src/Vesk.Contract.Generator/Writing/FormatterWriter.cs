/*
 * Writes the source of MessagePack formatters, where a record travels as a map from keys to values
 * and an enumeration as its number. For a record, WriteMembers and ReadMembers make the statements
 * that go into the template, and take the code for each value from WriteValue and ReadValue. Those
 * two use the writer or reader directly for simple forms and ask Formatter for the others. They
 * must agree form by form, or a value can't be read back.
 */
using System.Collections.Generic;
using System.Linq;

namespace Vesk.Contract.Generator;

/// <summary>Writes the formatters of records and enumerations.</summary>
static class FormatterWriter
{
    /// <summary>
    /// The generated reader collects values in locals and creates the record at the end. A key that
    /// is missing leaves its default, and one that comes twice keeps the later value. A known key
    /// ends in continue, so only unknown keys reach Skip, which lets peers send members this side
    /// doesn't know. DepthStep must stay paired with the Depth-- after the loop.
    /// </summary>
    public static string Write(RecordModel record) => $$"""
        /// <summary>Writes and reads <see cref="{{record.Name}}"/>.</summary>
        public sealed class {{record.Name}}Formatter : IMessagePackFormatter<{{record.Name}}?>
        {
            public void Serialize(ref MessagePackWriter writer, {{record.Name}}? value, MessagePackSerializerOptions options)
            {
                if (value is null)
                {
                    writer.WriteNil();
                    return;
                }

                {{CodeText.Lines(WriteMembers(record), 8)}}
            }

            public {{record.Name}}? Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
            {
                if (reader.TryReadNil()) return null;

                options.Security.DepthStep(ref reader);
                {{CodeText.Lines(record.Members.Select(m => $"{m.Type.Name} _{m.Name} = default;"), 8)}}
                for (var left = reader.ReadMapHeader(); left > 0; left--)
                {
                    var key = WireReader.ReadKey(ref reader);
                    switch (key.Length)
                    {
                        {{CodeText.Lines(ReadMembers(record), 16)}}
                    }

                    WireReader.Skip(ref reader);
                }

                reader.Depth--;
                return new {{record.Name}}
                {
                    {{CodeText.Lines(record.Members.Select(m => $"{m.Name} = _{m.Name},"), 12)}}
                };
            }
        }
        """;

    public static string Write(WireType enumeration)
    {
        // Leaves the bare name, as in Color for global::A.Color. Without a dot, LastIndexOf gives
        // -1 and the whole name stays.
        var name = enumeration.Name.Substring(enumeration.Name.LastIndexOf('.') + 1);
        return $$"""
            /// <summary>Writes and reads <see cref="{{name}}"/> as its number.</summary>
            public sealed class {{name}}Formatter : IMessagePackFormatter<{{name}}>
            {
                public void Serialize(ref MessagePackWriter writer, {{name}} value, MessagePackSerializerOptions options) =>
                    {{WriteValue(enumeration, "value")}}

                public {{name}} Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options) =>
                    {{ReadValue(enumeration)}};
            }
            """;
    }

    /// <summary>The map's header is written together with the first key.</summary>
    static IEnumerable<string> WriteMembers(RecordModel record)
    {
        // Only the first member's bytes start with the header; it is emptied after that, so the
        // later ones hold just their key.
        var header = CodeText.PackedMapHeader(record.Members.Count());
        foreach (var member in record.Members)
        {
            yield return $"writer.WriteRaw([{string.Join(", ", header.Concat(CodeText.PackedKey(member.Key)))}]);";
            yield return WriteValue(member.Type, "value." + member.Name);
            header = [];
        }
    }

    /// <summary>
    /// Choosing by length first saves comparisons: the keys id, to and name give a case 2 with two
    /// comparisons and a case 4 with one. A key that matches none in its case reaches the break and
    /// is skipped.
    /// </summary>
    static IEnumerable<string> ReadMembers(RecordModel record)
    {
        foreach (var sameLength in record.Members.GroupBy(m => m.Key.Length).OrderBy(g => g.Key))
        {
            yield return $"case {sameLength.Key}:";
            foreach (var member in sameLength)
                yield return $$"""
                        if (key.SequenceEqual("{{member.Key}}"u8))
                        {
                            _{{member.Name}} = {{ReadValue(member.Type)}};
                            continue;
                        }

                    """;
            yield return "    break;";
        }
    }

    /// <summary>
    /// An optional number is written in place as nil or the number; optional values of other forms
    /// go through a formatter.
    /// </summary>
    static string WriteValue(WireType type, string value) => type.Form switch
    {
        WireForm.Number or WireForm.String or WireForm.Bytes => $"writer.Write({value});",
        WireForm.Enumeration => $"writer.Write((global::System.{type.Number}){value});",
        WireForm.Optional when type.Element!.Form == WireForm.Number =>
            $"if ({value}.HasValue) writer.Write({value}.GetValueOrDefault()); else writer.WriteNil();",
        _ => $"{Formatter(type)}.Serialize(ref writer, {value}, options);",
    };

    /// <summary>
    /// Number holds the system name because the reader's methods are named by it: a float is read
    /// by ReadSingle, and an enumeration over int by ReadInt32 and a cast.
    /// </summary>
    static string ReadValue(WireType type) => type.Form switch
    {
        WireForm.Number => $"reader.Read{type.Number}()",
        WireForm.String => "reader.ReadString()",
        WireForm.Bytes => "WireReader.ReadBytes(ref reader)",
        WireForm.Enumeration => $"({type.Name})reader.Read{type.Number}()",
        WireForm.Optional when type.Element!.Form == WireForm.Number =>
            $"reader.TryReadNil() ? null : reader.Read{type.Element.Number}()",
        _ => $"{Formatter(type)}.Deserialize(ref reader, options)",
    };

    /// <summary>
    /// Only types of the form Other are looked up in the options at run time. The last case relies
    /// on the generated resolver, so ResolverWriter must cover each type that gets here.
    /// </summary>
    static string Formatter(WireType type) => type.Form switch
    {
        WireForm.DateTime => "UtcDateTimeFormatter.Instance",
        WireForm.Ulid => "UlidMessagePackFormatter.Instance",
        WireForm.Other => $"options.Resolver.GetFormatterWithVerify<{type.Name}>()",
        _ => $"ZRAPIConstGeneratedResolver.FormatterCache<{type.Name}>.formatter",
    };
}
