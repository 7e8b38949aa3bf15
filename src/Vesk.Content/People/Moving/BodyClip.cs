using System.Text.Json;
using Vesk.Town;

namespace Vesk.Content.People;

/// <summary>A motion of the body as an animator keyed it.</summary>
sealed class BodyClip
{
    readonly Dictionary<Channel, Curve> curves = [];
    readonly bool overGround;
    readonly bool mirrored;

    BodyClip(string name, JsonElement clip)
    {
        var read = new SolidReader(clip);
        Name = name;
        Length = read.Number("len");
        Loops = read.Flag("loop");
        Speed = read.Number("speed");
        Sideways = read.Number("side");
        HasClosedHands = read.Text("hand") == "hold";
        overGround = read.Flag("clipspace");
        Faces = Cues(clip, "face");
        Events = Cues(clip, "event");
        Ball = [.. read.Lists("ball").Select(contact => new BallContact(contact[0], new(contact[1], contact[2], contact[3])))];

        var keys = clip.GetProperty("keys").EnumerateArray().SelectMany(row => Keys(row, read.Flag("half") ? Length / 2 : 0));
        foreach (var channel in keys.GroupBy(key => key.Channel))
        {
            var feet = !channel.Key.Name.StartsWith("foot", StringComparison.Ordinal) ? Curve.FeetOn.Nothing : Speed > 0 || Sideways > 0 ? Curve.FeetOn.RunningGround : Curve.FeetOn.StandingGround;
            curves[channel.Key] = new(channel.Select(key => (key.Time, key.Values)), Loops ? Length : 0, overGround, feet);
        }
    }

    BodyClip(BodyClip other, string name)
    {
        (Name, mirrored, curves, overGround) = (name, !other.mirrored, other.curves, other.overGround);
        (Length, Loops, Speed, Sideways) = (other.Length, other.Loops, other.Speed, -other.Sideways);
        (HasClosedHands, Faces, Events) = (other.HasClosedHands, other.Faces, other.Events);
        Ball = [.. other.Ball.Select(contact => contact with { Place = contact.Place with { X = -contact.Place.X } })];
    }

    public string Name { get; }
    public float Length { get; }
    public bool Loops { get; }

    /// <summary>Metres a second at which the ground passes below the feet.</summary>
    public float Speed { get; }

    /// <summary>The same for steps to the right.</summary>
    public float Sideways { get; }

    /// <summary>Whether the hands are closed.</summary>
    public bool HasClosedHands { get; }

    public IReadOnlyList<ClipCue> Faces { get; }

    /// <summary>Moments that others care about: "hit", "touch".</summary>
    public IReadOnlyList<ClipCue> Events { get; }

    /// <summary>Where the ball touches something, if there is one.</summary>
    public BallContact[] Ball { get; }

    /// <summary>The everyday motions and those made for films.</summary>
    public static IReadOnlyDictionary<string, BodyClip> Installed { get; } =
        new[] { "footballer/poses.json", "cutscenes/poses.json" }.SelectMany(file => Read(GameData.Installed.Read<JsonElement>(file))).ToDictionary();

    public static Dictionary<string, BodyClip> Read(JsonElement file)
    {
        var clips = new Dictionary<string, BodyClip>();
        foreach (var entry in file.GetProperty("clips").EnumerateObject())
        {
            var clip = clips[entry.Name] = new(entry.Name, entry.Value);
            if (new SolidReader(entry.Value).Text("mirror") is { } twin) clips[twin] = new(clip, twin);
        }
        return clips;
    }

    /// <summary>The same with left and right exchanged.</summary>
    public BodyClip Mirrored() => new(this, "-" + Name);

    /// <summary>The pose at a time. Hips and feet are relative to the root, whose movement is in a channel of its own.</summary>
    public Pose At(float time)
    {
        var pose = new Pose();
        foreach (var (channel, curve) in curves) curve.Read(time, pose[channel]);
        if (overGround)
        {
            var root = pose["root"];
            var hips = pose[Channel.Of("hips")];
            (hips[0], hips[2]) = (hips[0] - root[0], hips[2] - root[1]);
            foreach (var (foot, side) in (ReadOnlySpan<(string, int)>)[("footR", 1), ("footL", -1)])
            {
                var place = pose[Channel.Of(foot)];
                (place[0], place[2]) = (place[0] - side * root[0], place[2] - root[1]);
            }
        }
        return mirrored ? pose.Mirrored() : pose;
    }

    /// <param name="half">If not 0, the clip goes on with its mirror image after this time.</param>
    static IEnumerable<(Channel Channel, float Time, float[] Values)> Keys(JsonElement row, float half)
    {
        var time = row.GetProperty("t").GetSingle();
        foreach (var entry in row.EnumerateObject().Where(entry => entry.Name != "t"))
        {
            var channel = Channel.Of(entry.Name);
            float[] values = [.. entry.Value.EnumerateArray().Select(number => number.GetSingle())];
            yield return (channel, time, values);
            if (half > 0) yield return (Channel.Of(channel.Twin), time + half, [.. values.Select((value, i) => value * channel.Signs[i])]);
        }
    }

    static ClipCue[] Cues(JsonElement clip, string name) =>
        clip.TryGetProperty(name, out var cues) ? [.. cues.EnumerateArray().Select(cue => new ClipCue(cue[0].GetSingle(), cue[1].GetString()!))] : [];
}

readonly record struct ClipCue(float Time, string Name);
