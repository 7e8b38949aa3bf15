/*
 * Turns a scene's script into a Timeline and binds each track to the object it moves. Build
 * matches roles with mounts and lent players, then adds tracks group by group through Add, which
 * collects them in order and registers the binding with the director. Most positions are passed as
 * delegates, because people and ball move during playback. The builder outlives Build: the panel
 * and speed tracks share isHeld through their callbacks.
 */
using System.Numerics;
using Vesk.Content.Cutscenes;
using Vesk.Content.People;

namespace Vesk.Cutscene;

/// <summary>
/// Builds the timeline for playing a scene: the tracks of its script, bound to the people and things lent to it. Motions come first, so
/// that looks, cameras and effects find everybody in place.
/// </summary>
sealed partial class TemplateBuilder(DemoXX scene, PlayInfo info, DemoManager manager)
{
    /// <summary>Panels that pause the scene, as they can't be read while it moves.</summary>
    static readonly string[] holding = ["PlayerEntry", "ThreeStar0"];

    readonly List<Track> tracks = [];
    /// <summary>
    /// Set by the holding panels during playback and read by the speed track.
    /// </summary>
    bool isHeld;

    SceneScript Script => scene.Script;

    /// <summary>How large a footballer's model is, 1 for an average man.</summary>
    public static float SizeOf(SoccerPlayer player) => player.modelObj.Transform.LocalScale.X;

    public Timeline Build()
    {
        (Role Role, Actor Mount, SoccerPlayer Player, string Name)[] cast =
        [
            .. Cast(Script.Offence, scene.Offence, info.offenseMember),
            .. Cast(Script.Defence, scene.Defence, info.defenseMember),
            .. Script.Keeper == null ? [] : Cast([Script.Keeper], [scene.Keeper!], [manager.Keeper])
        ];
        foreach (var (role, mount, player, name) in cast) AddBody(role, mount, player, name);
        if (Script.Crow is { } way) Add(new Track("ANI02", Whole(new CrowMove(way))), scene.Crow);
        AddBall();
        foreach (var (role, _, player, name) in cast) AddHead(role, player, name);
        if (info.marked is { } marked) Add(new Track("Cursor", Whole(new Marking(manager))), marked);
        AddCameras();
        AddDressing();
        AddSounds();
        AddWords();
        AddSpeed();
        return new(Script.Name, Script.Length, [.. tracks]);
    }

    /// <summary>
    /// Role, mount and member belong together by index, so a missing member is skipped without
    /// shifting the others: with members [A, null, C], C still gets the third role and mount.
    /// Surplus roles or members are ignored, but there must be a mount for each role that is
    /// filled.
    /// </summary>
    static IEnumerable<(Role, Actor, SoccerPlayer, string)> Cast(IReadOnlyList<Role> roles, IReadOnlyList<Actor> mounts, IReadOnlyList<SoccerPlayer?> members)
    {
        for (var i = 0; i < Math.Min(roles.Count, members.Count); i++)
            if (members[i].IsAlive()) yield return (roles[i], mounts[i], members[i]!, mounts[i].Name);
    }

    /// <summary>
    /// The path moves the mount while the pose goes to the model, both from one take fitted to the
    /// player's size. An unknown hand name makes Enum.Parse throw during Build, and the channel
    /// then reports the scene as missing.
    /// </summary>
    void AddBody(Role role, Actor mount, SoccerPlayer player, string name)
    {
        var take = BodyTake.Get(role, Script.Length, SizeOf(player));
        Add(new MotionTrack(name + "Way", Whole(new Kiln.Motion(take.Way))), mount);
        Add(new BodyTrack(name + "Body", take), player.modelObj);
        Add(new Track(name + "Hands", Cues(take.Hands, hand => new HandChange(Enum.Parse<HandType>(hand)))), player.HandController);
    }

    void AddHead(Role role, SoccerPlayer player, string name)
    {
        Add(new Track(name + "Face", Cues(role.Faces, face => new FaceChange(Enum.Parse<FaceType>(face)))), player.FaceController);
        Add(new Track(name + "HeadLook", Cues(role.Looks, target => new HeadLook(() => target == "Front" ? AheadOf(player) : PlaceOf(target)))), player.HeadLookController);
    }

    void AddBall()
    {
        if (Script.Ball is { } path && info.ball is { } ball) Add(new Track("BAL01", Whole(new BallMove(path, Script.Spins, PlaceOf, scene.Ball!.Transform))), ball);
    }

    void AddCameras()
    {
        if (manager.DemoCamera.Live() is not { } camera || Script.Shots.Count == 0) return;
        var shots = new List<Clip>();
        for (var i = 0; i < Script.Shots.Count; i++)
        {
            // The opening counts from 1 and replaces only the first shot. Opening 2 takes
            // Openings[1]; 0 or a number beyond the list falls back to Shots[0].
            var shot = (i == 0 ? Script.Openings.ElementAtOrDefault(info.opening - 1) : null) ?? Script.Shots[i];
            var (eye, next) = (scene.Cameras[i], Script.Shots.ElementAtOrDefault(i + 1));
            (eye.Follow, eye.LookAt) = (NodeOf(shot.Follow), NodeOf(shot.LookAt));
            Add(new Track(eye.Actor.Name, Whole(new ViewMove(shot.View))), eye);
            var end = next?.Time ?? Script.Length;
            // A shot runs on into the next one for as long as that one blends in. With shots at 0
            // and 2 and a blend of 0.5, the first lasts 2.5; the last ends with the script.
            shots.Add(new(shot.Time, end + (next?.Blend ?? 0) - shot.Time, new Shot(eye.Actor.Name)));
        }
        Add(new ShotTrack("CAM01", [.. shots]), camera.Get<CameraBrain>());
    }

    void AddSounds() => Add(new Track("Sound", [.. Script.Sounds.Select(sound => new Clip(sound.Time, 0.05, new SoundPlay(info.isAgainstUser && sound.What == "Battle_Goal" ? "Battle_Sigh" : sound.What)))]));

    void AddWords()
    {
        Add(new Track("EventNotice", [.. Script.Notices.Select(notice => new Clip(notice.Time, 0.05, new EventNotice(Enum.Parse<DemoNotice>(notice.What), info.noticeEvent)))]));
        Add(new Track("UIAnimation",
            [.. Script.Canvases.Select(canvas => new Clip(canvas.Time, canvas.Length, new UIAnimation(canvas.Canvas, info.addParameter, holding.Contains(canvas.Canvas) ? hold => isHeld = hold : null)))]), manager.UI);
    }

    /// <summary>
    /// Without a slow-motion clip the value is 1, so the scene runs at normal speed. The track is
    /// added even if the script has no speeds, since a holding panel stops the scene only through
    /// it.
    /// </summary>
    void AddSpeed() => Add(new MixTrack("PlaySpeed", static () => Vector4.One, (take, _, value) => take.Speed = isHeld ? 0 : value.X,
        [.. Script.Speeds.Select(slow => new Clip(slow.From, slow.Length, new PlaySpeed(slow.Value)))])
    { SetsPace = true });

    /// <summary>
    /// Bindings are filed under the track's name, so names have to be distinct within a scene.
    /// </summary>
    void Add(Track track, object? bound = null)
    {
        tracks.Add(track);
        scene.Director.Bind(track.Name, bound);
    }

    /// <summary>
    /// The cues must be in order of time, or a length turns negative. Cues at 0 and 1.2 in a scene
    /// of 3 last 1.2 and 1.8.
    /// </summary>
    Clip Whole(Act act) => new(0, Script.Length, act);

    /// <summary>Each lasts until the next one.</summary>
    Clip[] Cues(IReadOnlyList<Cue> cues, Func<string, Act> make) =>
        [.. cues.Select((cue, i) => new Clip(cue.Time, (i + 1 < cues.Count ? cues[i + 1].Time : Script.Length) - cue.Time, make(cue.What)))];
}
