/*
 * Turns the JSON description of a shape into a blend of solids. Blend makes one reader for each
 * entry, and Step reads how the entry joins the others while Solid picks the body by its "t". A
 * group holds a list of entries of its own and goes back through Blend, so shapes can nest to any
 * depth. Missing numbers mostly fall back to a default, but an unknown body throws.
 */
using System.Numerics;
using System.Text.Json;

namespace Vesk.Content.People;

/// <summary>Reads solids and their numbers, where a list of one may be written as a plain number.</summary>
readonly struct SolidReader(JsonElement entry)
{
    /// <summary>
    /// Used only when "k" is missing; a written 0 stays 0.
    /// </summary>
    const float UsualSoftness = 0.01f;

    public static Blend Blend(JsonElement shape) => new([.. shape.EnumerateArray().Select(entry => new SolidReader(entry).Step())]);

    public bool Has(string name) => entry.TryGetProperty(name, out _);

    public string? Text(string name) => entry.TryGetProperty(name, out var value) ? value.GetString() : null;

    public float Number(string name, float otherwise = 0) => entry.TryGetProperty(name, out var value) ? value.GetSingle() : otherwise;

    /// <summary>
    /// True or a whole number other than 0 counts as set. A fraction such as 0.5 throws, since
    /// GetInt32 takes whole numbers only.
    /// </summary>
    public bool Flag(string name) =>
        entry.TryGetProperty(name, out var value) && (value.ValueKind == JsonValueKind.True || value.ValueKind == JsonValueKind.Number && value.GetInt32() != 0);

    public float[] Numbers(string name) => entry.TryGetProperty(name, out var value) ? Numbers(value) : [];

    public float[][] Lists(string name) => entry.TryGetProperty(name, out var value) ? [.. value.EnumerateArray().Select(Numbers)] : [];

    /// <summary>
    /// A cone needs two radii. A path without "n" passes null rather than a zero direction, which
    /// makes the tube flatten away from its core. A group's "ball" counts only with exactly four
    /// numbers.
    /// </summary>
    public Solid Solid() => Text("t") switch
    {
        "ball" => new BallSolid(Point("c"), Radii(), Turn()),
        "cone" => new ConeSolid(Point("a"), Point("b"), Numbers("r")[0], Numbers("r")[1]),
        "path" => new TubeSolid([.. Lists("p").Select(Point)], Numbers("r"), Number("flat", 1), Has("n") ? Point("n") : null, Point("core")),
        "box" => new BoxSolid(Point("c"), Point("h"), Number("e"), Turn()),
        "plane" => Plane(),
        "ring" => new RingSolid(Point("c"), Number("rx"), Number("rz"), Number("r"), Number("tall", 1), Turn()),
        "group" => new GroupSolid(Blend(entry.GetProperty("of")), Point("at"), Turn(), Number("s", 1), Numbers("ball") is [var x, var y, var z, var r] ? new(x, y, z, r) : null),
        var other => throw new InvalidDataException($"There is no solid called \"{other}\".")
    };

    public PlaneSolid Plane() => new(Point("at"), Point("n"), Point("wave"));

    BlendStep Step()
    {
        // A missing or different "op" adds.
        var mode = Text("op") switch
        {
            "cut" => JoinMode.Cut,
            "keep" => JoinMode.Keep,
            _ => JoinMode.Add
        };
        return new(Solid(), mode, Number("k", UsualSoftness), Flag("sym"), !Flag("noshade"), Flag("ear"));
    }

    Turn Turn() => new(Point("rot"));

    Vector3 Point(string name) => Point(Numbers(name));

    /// <summary>
    /// No numbers give the zero point; one or two throw, and those after the third are ignored.
    /// </summary>
    static Vector3 Point(float[] numbers) => numbers.Length == 0 ? default : new(numbers[0], numbers[1], numbers[2]);

    /// <summary>
    /// One radius serves all three axes: 0.1 becomes (0.1, 0.1, 0.1).
    /// </summary>
    Vector3 Radii() => Numbers("r") is [var single] ? new(single) : Point("r");

    static float[] Numbers(JsonElement value) =>
        value.ValueKind == JsonValueKind.Array ? [.. value.EnumerateArray().Select(number => number.GetSingle())] : [value.GetSingle()];
}
