using System.Numerics;
using Kiln;

namespace Vesk.Content.Arena;

/// <summary>The inside of a visited stadium, with the training ground and the clubhouse. The chosen player stands in its middle.</summary>
public sealed class ArenaView : Component
{
    /// <summary>How many new parts are shown in one frame; more would make it stutter.</summary>
    const int PartsAFrame = 2;

    static readonly Lazy<ArenaPart> shadow = new(() =>
        ArenaPart.Of("Shadow", new(ArenaShaders.Oval) { Color = Color.Hex("10211F").WithAlpha(0.55f), Queue = 2710 }, builder => TrainingGround.Disc(builder, default, 0.55f)));

    ArenaLook? look;
    Actor? blimp;

    /// <summary>The flags behind the player; null in stadiums that have none.</summary>
    public ArenaFlag? FlagL { get; private set; }

    public ArenaFlag? FlagR { get; private set; }

    /// <summary>The shadow at the feet of the player in the middle.</summary>
    public Actor? Shadow { get; private set; }

    /// <summary>Like the clubhouse, only seen on its own page.</summary>
    public Actor? Training { get; private set; }

    public Actor? Clubhouse { get; private set; }

    /// <summary>The colour that people are multiplied by in this light.</summary>
    public Color PeopleTint => look?.PeopleTint ?? Color.White;

    /// <param name="level">"Lv1" to "Lv6" or "Real".</param>
    /// <param name="area">"Asia" and so on, or "Neutral".</param>
    public async Task Build(Camera camera, string level, string area, TimeOfDay time)
    {
        var (made, parts, sets) = await Own(Task.Run(() =>
        {
            var newLook = new ArenaLook(level, area, time);
            return (newLook, ArenaStands.Parts(newLook).Concat(ArenaSurroundings.Parts(newLook)).Concat(Lights(newLook)).ToArray(),
                (Training: TrainingGround.Parts(newLook).ToArray(), Clubhouse: Arena.Clubhouse.Parts(newLook).ToArray()));
        }));
        look = made;
        Show(camera);
        await Attach(Actor, parts);
        var goal = Assets.Load<Mold>("SoccerGoalModel/Goal_" + time)!.Instantiate(Actor);
        goal.Transform.LocalPosition = new(0, 0, StageLook.Pitch("halfLength"));
        goal.SetLayerOfTree(Actor.Layer);
        blimp = ArenaSurroundings.Blimp(look).Show(Actor);
        Shadow = PlayerShadow().Show(Actor);
        if (area != "Neutral")
        {
            (FlagL, FlagR) = (ArenaFlag.Build(look, isRight: false), ArenaFlag.Build(look, isRight: true));
            foreach (var flag in (ReadOnlySpan<ArenaFlag>)[FlagL, FlagR])
            {
                flag.Actor.SetLayerOfTree(Actor.Layer);
                flag.Actor.SetParent(Actor);
            }
        }
        (Training, Clubhouse) = (Set("Training"), Set("Clubhouse"));
        await Attach(Training, sets.Training);
        await Attach(Clubhouse, sets.Clubhouse);

        Actor Set(string name)
        {
            var set = new Actor(name) { ActiveSelf = false, Layer = Actor.Layer };
            set.SetParent(Actor);
            return set;
        }
    }

    /// <summary>Puts a shadow at a person's feet. It comes and goes with them.</summary>
    public static void AddShadow(Actor person) => shadow.Value.Show(person);

    protected override void Update()
    {
        if (blimp == null) return;
        var at = ArenaLook.Point("blimp", "at");
        blimp.Transform.LocalPosition = at with { X = at.X + 9 * (float)Math.Sin(Time.Now * ArenaLook.Number("blimp", "speed") / 9) };
    }

    async Task Attach(Actor parent, ArenaPart[] parts)
    {
        for (var i = 0; i < parts.Length; i++)
        {
            parts[i].Show(parent);
            if (i % PartsAFrame == PartsAFrame - 1) await NextFrame();
        }
    }

    void Show(Camera camera)
    {
        var sky = new Material(ArenaShaders.Sky);
        sky.Set("_Top", look!.Sky[0]);
        sky.Set("_Middle", look.Sky[1]);
        sky.Set("_Horizon", look.Sky[2]);
        (camera.Clear, camera.Sky, camera.Near, camera.Far) = (CameraClear.Sky, sky, 0.1f, 320);
    }

    /// <summary>Lights behind the player.</summary>
    static IEnumerable<ArenaPart> Lights(ArenaLook look)
    {
        if (look.Share("beams") > 0)
            yield return ArenaPart.Of("Beams", new(ArenaShaders.Beam) { Color = look.Light("beam").WithAlpha(look.Share("beams")) }, builder =>
            {
                foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                {
                    var (lamp, end) = (new Vector3(side * 2.1f, 4.6f, 5), new Vector3(side * -0.5f, 0, 5));
                    builder.Quad(end + new Vector3(-1.3f, 0, 0), lamp + new Vector3(-0.1f, 0, 0), lamp + new Vector3(0.1f, 0, 0), end + new Vector3(1.3f, 0, 0));
                }
            });
        yield return ArenaPart.Of("Glow", new(ArenaShaders.Oval) { Color = look.Light("glow").WithAlpha(look.Share("aura")) }, builder =>
            builder.Quad(new(-1.35f, -0.5f, 1.4f), new(-1.35f, 2.9f, 1.4f), new(1.35f, 2.9f, 1.4f), new(1.35f, -0.5f, 1.4f)));
    }

    static ArenaPart PlayerShadow() =>
        ArenaPart.Of("Shadow", new(ArenaShaders.Oval) { Color = Color.Hex("10211F").WithAlpha(0.55f), Queue = 2710 }, builder => TrainingGround.Disc(builder, default, 0.55f));
}
