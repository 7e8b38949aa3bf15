using System.Collections.Concurrent;
using System.Text.Json;
using Vesk.Town;

namespace Vesk.Content.Cutscenes;

/// <summary>
/// All cut-scenes by their keys. Keys come from tables, from the server and with other users' footballers, so an
/// unknown one gets the usual scene of its kind.
/// </summary>
public static class CutsceneBook
{
    /// <summary>The usual scene for unknown keys, by how they begin.</summary>
    static readonly (string Beginning, string Usual)[] kinds =
    [
        ("Demo_StageView_", "Demo_StageView_*"),
        ("DemoCelebration", "DemoCelebration_02"),
        ("DemoEntry", "DemoEntry"),
        ("DemoFace", "DemoFace_Keep"),
        ("DemoTussle_Def", "DemoTussle_Def_Blue_Low"),
        ("DemoTussle", "DemoTussle_Off_Blue_Low"),
        ("DemoShoot", "DemoShoot_Placed"),
        ("DemoSkill", "DemoSkill_Shoot"),
        ("DemoMiss", "DemoMiss_Saved"),
        ("DemoGoal", "DemoGoal_1025"),
        ("DemoRetry", "DemoRetry_1045"),
        ("DemoTrainingResult", "DemoTrainingResultFailed"),
        ("DemoTraining", "DemoTrainingLiftingStandby")
    ];

    static readonly JsonElement file = GameData.Installed.Read<JsonElement>("cutscenes/scenes.json");
    static readonly ConcurrentDictionary<string, SceneScript> read = new();

    public static IReadOnlyList<string> Written { get; } = [.. file.GetProperty("scenes").EnumerateObject().Select(scene => scene.Name)];

    /// <summary>The keys of all scenes, including the mirrored ones.</summary>
    public static IReadOnlyList<string> Keys { get; } = [.. Written, .. file.GetProperty("mirrored").EnumerateObject().Select(scene => scene.Name)];

    public static bool Has(string key) => Scene(key) != null || Original(key) != null;

    /// <summary>Null if a key belongs to no kind at all.</summary>
    public static SceneScript? Find(string key)
    {
        if (Has(key)) return Read(key);
        var usual = kinds.FirstOrDefault(kind => key.StartsWith(kind.Beginning, StringComparison.Ordinal)).Usual;
        if (usual == null) return null;
        // Keeps the ending: a first part is followed by its second one, and a left-footed shot stays left-footed.
        foreach (var ending in (ReadOnlySpan<string>)["_Pre", "_L", "_R"])
            if (key.EndsWith(ending, StringComparison.Ordinal) && Has(usual + ending)) return Read(usual + ending);
        return Read(Has(usual) ? usual : usual + "_R");
    }

    static SceneScript Read(string key) => read.GetOrAdd(key, static key =>
        Scene(key) is { } scene ? new CutsceneReader(scene, isMirrored: false).Read(key, Openings(key)) : new CutsceneReader(Scene(Original(key)!)!.Value, isMirrored: true).Read(key, Openings(key)));

    /// <summary>The openings for the longest prefix that matches.</summary>
    static IEnumerable<JsonElement> Openings(string key) =>
        file.GetProperty("openings").EnumerateObject().Where(kind => key.StartsWith(kind.Name, StringComparison.Ordinal))
            .OrderByDescending(kind => kind.Name.Length).Take(1).SelectMany(kind => kind.Value.EnumerateArray());

    static JsonElement? Scene(string key) => file.GetProperty("scenes").TryGetProperty(key, out var scene) ? scene : null;

    static string? Original(string key) => file.GetProperty("mirrored").TryGetProperty(key, out var original) ? original.GetString() : null;
}
