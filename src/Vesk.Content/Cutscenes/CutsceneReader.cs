/*
 * Turns one scene's JSON into a SceneScript in a single pass, filling the lists at once, so that a
 * malformed row fails here and not during playback. Read hands each kind of row to a small reader,
 * and mirroring happens on the way: sideways positions and turns change sign, and left and right
 * swap in the names of bones. Optional properties and trailing columns fall back to defaults, so
 * the data may leave them out.
 */
using System.Text.Json;
using Kiln;
using Vesk.Contract;

namespace Vesk.Content.Cutscenes;

/// <summary>Reads a scene from the data, either as it is or mirrored.</summary>
sealed class CutsceneReader(JsonElement scene, bool isMirrored)
{
    /// <param name="openings">Alternatives to the first shot.</param>
    public SceneScript Read(string name, IEnumerable<JsonElement> openings)
    {
        // A scene without a length throws, while missing lists stay empty.
        var length = scene.GetProperty("len").GetDouble();
        // Shake rows hold start, strength and duration, in that order: 2, 0.05, 0.5 becomes a
        // stretch from 2 to 2.5 with the value 0.05. A goal shake has no duration of its own and
        // gets 0.4 s.
        return new()
        {
            Name = name,
            Length = length,
            Start = Number(scene, "start"),
            IsEndless = scene.TryGetProperty("loop", out _),
            Offence = [.. List(scene, "off").Select(ReadRole)],
            Defence = [.. List(scene, "def").Select(ReadRole)],
            Keeper = List(scene, "own").Select(ReadRole).FirstOrDefault(),
            Crow = scene.TryGetProperty("crow", out var crow) ? Numbers(crow, 1, 4) : null,
            Ball = List(scene, "ball") is { Length: > 0 } touches ? new([.. touches.Select(ReadTouch)]) : null,
            Shots = [.. List(scene, "cam").Select(ReadShot)],
            Openings = [.. openings.Select(ReadShot)],
            Speeds = Stretches("speed"),
            Blurs = Stretches("blur"),
            Inversions = Stretches("invert"),
            Lines = [.. List(scene, "lines").Select(ReadLines)],
            Rushes = Stretches("rush"),
            Focuses = [.. List(scene, "focus").Select(row => new FocusCue(row[0].GetDouble(), row[1].GetDouble(), row[2].GetString()!, Number(row, 3, 6)))],
            Tints = [.. List(scene, "tint").Select(row => new TintCue(row[0].GetDouble(), row[1].GetDouble(), row[2].GetString()!, Color.Hex(row[3].GetString()!)))],
            Spins = [.. List(scene, "spin").Select(row => new SpinCue(row[0].GetDouble(), row[1].GetDouble(), row[2].GetSingle(), row[3].GetSingle() * Side, row[4].GetSingle() * Side))],
            Shakes = [.. List(scene, "shake").Select(row => new TimedValue(row[0].GetDouble(), row[0].GetDouble() + row[2].GetDouble(), row[1].GetSingle()))],
            GoalShake = scene.TryGetProperty("goalShake", out var goal) ? new(goal[0].GetDouble(), goal[0].GetDouble() + 0.4, goal[1].GetSingle()) : null,
            Net = scene.TryGetProperty("net", out var net) ? new(net[0].GetDouble(), net[1].GetSingle() * Side, net[2].GetSingle()) : null,
            Ghosts = Cues(scene, "ghost"),
            Effects = [.. List(scene, "effect").Select(row => new EffectCue(row[0].GetDouble(), row[1].GetString()!, Bone(row[2].GetString()!), row[3].GetString()!))],
            Sounds = Cues(scene, "sound"),
            Notices = Cues(scene, "notice"),
            Canvases = [.. List(scene, "ui").Select(row => new CanvasCue(row[0].GetDouble(), row[1].GetDouble(), row[2].GetString()!))]
        };
    }

    /// <summary>
    /// A mirror image swaps left and right but not up and down: 0 degrees becomes 180, while 90
    /// stays 90.
    /// </summary>
    LinesCue ReadLines(JsonElement row)
    {
        var degrees = row[3].GetSingle();
        return new(row[0].GetDouble(), row[1].GetDouble(), Enum.Parse<POWER_TYPE>(row[2].GetString()!), isMirrored ? 180 - degrees : degrees, Number(row, 4, 1), Number(row, 5, 6), Number(row, 6, 6));
    }

    /// <summary>
    /// Factor for sideways positions and for angles whose sense of rotation a mirror reverses.
    /// </summary>
    float Side => isMirrored ? -1 : 1;

    /// <summary>
    /// Column 0 is the time. In the path, 1 is sideways and 3 the direction he faces; in the relay,
    /// 1 is sideways, 5 the turn and 6 the tilt. The nod in column 4 looks the same in a mirror and
    /// keeps its sign.
    /// </summary>
    Role ReadRole(JsonElement role) => new(
        Numbers(role.GetProperty("path"), 1, 3),
        [.. List(role, "body").Select(ReadMotion)],
        role.TryGetProperty("relay", out var flight) ? Numbers(flight, 1, 5, 6) : null,
        Cues(role, "face"),
        Cues(role, "look"));

    MotionCue ReadMotion(JsonElement row)
    {
        var motion = new MotionCue(row[0].GetSingle(), row[1].GetString()!);
        // Toggles the minus, since the mirror image of a mirrored clip is the clip itself: "-Run"
        // becomes "Run", and "Run" becomes "-Run".
        if (isMirrored) motion = motion with { Clip = motion.Clip.StartsWith('-') ? motion.Clip[1..] : "-" + motion.Clip };
        // Columns can only be left out from the end: a rate needs a blend and a start before it.
        // What is missing keeps the default of MotionCue.
        if (row.GetArrayLength() > 2) motion = motion with { Blend = row[2].GetSingle() };
        if (row.GetArrayLength() > 3) motion = motion with { From = row[3].GetSingle() };
        return row.GetArrayLength() > 4 ? motion with { Rate = row[4].GetSingle() } : motion;
    }

    /// <summary>
    /// Rows come in two forms, told apart by their second column: a bone's name followed by an
    /// offset from it, or a place right away.
    /// </summary>
    BallTouch ReadTouch(JsonElement row)
    {
        if (row[1].ValueKind == JsonValueKind.String)
            return new(row[0].GetSingle(), new(row[2].GetSingle() * Side, row[3].GetSingle(), row[4].GetSingle()), Bone: Bone(row[1].GetString()!));
        var touch = new BallTouch(row[0].GetSingle(), new(row[1].GetSingle() * Side, row[2].GetSingle(), row[3].GetSingle()));
        // An arc of 0 isn't the same as none: 0 forces a straight line, while null lets BallPath
        // roll or drop the ball.
        if (row.GetArrayLength() > 4) touch = touch with { Arc = row[4].GetSingle() };
        return row.GetArrayLength() > 5 ? touch with { Bend = row[5].GetSingle() * Side } : touch;
    }

    /// <summary>
    /// Sideways are the eye in column 1 and the target in column 4; column 8 is the roll. The lens
    /// in column 7 must not change its sign.
    /// </summary>
    CameraShot ReadShot(JsonElement shot) => new(
        Number(shot, "t"), Text(shot, "follow"), Text(shot, "look"), Number(shot, "blend"), Numbers(shot.GetProperty("keys"), 1, 4, 8));

    /// <param name="sideways">The columns whose sign changes in a mirror image.</param>
    Keyframes Numbers(JsonElement rows, params int[] sideways)
    {
        // Copies the numbers out of the JSON, so that the sign changes below don't touch the data.
        var numbers = rows.EnumerateArray().Select(row => row.EnumerateArray().Select(number => number.GetSingle()).ToArray()).ToArray();
        // Short rows are allowed, hence the check of the length. What they lack becomes 0, which
        // needs no mirroring.
        if (isMirrored)
            foreach (var row in numbers)
                foreach (var place in sideways.Where(place => place < row.Length))
                    row[place] = -row[place];
        // Throws if the times don't rise from row to row.
        return new(numbers);
    }

    /// <summary>
    /// Looks for "Right" first and replaces only one way, as doing both in turn would undo the
    /// swap: "OFF01/RightHand" becomes "OFF01/LeftHand". Names without a side stay as they are.
    /// </summary>
    string Bone(string name) =>
        !isMirrored ? name : name.Contains("Right", StringComparison.Ordinal) ? name.Replace("Right", "Left") : name.Replace("Left", "Right");

    /// <summary>
    /// A row of only a start and an end gets the value 1.
    /// </summary>
    TimedValue[] Stretches(string name) =>
        [.. List(scene, name).Select(row => new TimedValue(row[0].GetDouble(), row[1].GetDouble(), row.GetArrayLength() > 2 ? row[2].GetSingle() : 1))];

    static Cue[] Cues(JsonElement owner, string name) => [.. List(owner, name).Select(row => new Cue(row[0].GetDouble(), row[1].GetString()!))];

    static JsonElement[] List(JsonElement owner, string name) => owner.TryGetProperty(name, out var list) ? [.. list.EnumerateArray()] : [];

    static float Number(JsonElement row, int place, float usual) => row.GetArrayLength() > place ? row[place].GetSingle() : usual;

    static double Number(JsonElement owner, string name) => owner.TryGetProperty(name, out var number) ? number.GetDouble() : 0;

    static string? Text(JsonElement owner, string name) => owner.TryGetProperty(name, out var text) ? text.GetString() : null;
}
