/*
 * Writes the part of a record class that compares it by content. The base compares its members
 * first through its own Equals, then each own member follows, joined by &&. For a base B and a
 * member A the result is base.Equals((B)other) && A == other.A.
 */
using System.Linq;

namespace Vesk.Contract.Generator;

/// <summary>Writes a record's comparison, member by member and base by base.</summary>
static class EqualityWriter
{
    public static string Write(RecordModel record)
    {
        var name = record.Name;
        var comparisons = record.Own.Select(Compare).ToList();
        // The cast picks the base's typed Equals rather than the one for objects.
        if (record.Base is not null) comparisons.Insert(0, $"base.Equals(({record.Base})other)");
        // The template needs an expression between its brackets even if there is nothing to
        // compare.
        if (comparisons.Count == 0) comparisons.Add("true");

        return $$"""
            partial class {{name}}{{(record.Base is null ? $" : IEquatable<{name}>" : "")}}
            {
                public bool Equals({{name}}? other) =>
                    other is not null && (ReferenceEquals(this, other) || (
                        {{CodeText.Lines(comparisons.Select((c, i) => i == 0 ? c : "&& " + c), 12)}}));

                public override bool Equals(object? obj) => Equals(obj as {{name}});

                /// <summary>By identity: members change, and equal records may differ here.</summary>
                public override int GetHashCode() => global::System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);

                public static bool operator ==({{name}}? a, {{name}}? b) => b is null ? a is null : b.Equals(a);

                public static bool operator !=({{name}}? a, {{name}}? b) => !(a == b);
            }
            """;
    }

    /// <summary>
    /// Collections need a comparison of their items, since == on arrays only tells whether they are
    /// the same object.
    /// </summary>
    static string Compare(MemberModel member) => member.Type.Form switch
    {
        WireForm.Bytes or WireForm.Array or WireForm.Sequence => $"Sequences.Equal({member.Name}, other.{member.Name})",
        // Unlike ==, Equals treats NaN as equal to itself.
        WireForm.Number when member.Type.Number is "Single" or "Double" => $"{member.Name}.Equals(other.{member.Name})",
        _ => $"{member.Name} == other.{member.Name}",
    };
}
