using System.Numerics;
using Vesk.Content.Scenery;
using Vesk.Effects;

namespace Vesk.Map;

/// <summary>
/// A stadium on the map: its forecourt, its model and all signs of what goes on there. How much is shown depends on how far away
/// the user is; <see cref="Show"/> is called every frame.
/// </summary>
sealed partial class StadiumIcon : Component
{
    /// <summary>Metres on the map per model unit: normally, and while the user can go in.</summary>
    const float UsualScale = 0.7f, OpenScale = 0.9f;

    /// <summary>The long side shows, and a bit of the short one.</summary>
    const float UsualTurn = 20;

    /// <summary>Stadiums of real clubs are larger, and their forecourt as well.</summary>
    const float RealScale = 1.6f, RealCourt = 1.5f;

    /// <summary>Seconds until the signs are renewed, as some expire.</summary>
    const double SignsLast = 20;

    /// <summary>From here on, the coarse model will do.</summary>
    const float FineView = 420;

    /// <summary>Plays where a stadium is new or has grown.</summary>
    public const string Founded = "Eff_SetStadium";

    readonly Actor wrap = new("StadiumModelWrap");
    readonly Actor model = new("Model");
    readonly MeshRenderer modelRenderer = new();
    readonly MeshRenderer forecourt = Forecourt.Build(30);
    readonly Plate plate = Plate.Build();

    Actor? penaltyArea;
    StadiumReach reach = StadiumReach.Far;
    bool isMoving;
    float scale = UsualScale;
    float turned;
    double signsAt;
    bool isFine;

    /// <summary>The level of the model. It changes only when the user is near enough to see.</summary>
    int shownLevel;

    /// <summary>Null only while it is being built.</summary>
    public StadiumInfomation Information { get; private set; } = null!;

    public LatLng Place => new(Information.Latitude, Information.Longitude);

    public bool IsStadiumEnterable => reach == StadiumReach.Open;

    public bool IsOnRadar => reach >= StadiumReach.OnRadar;

    public static StadiumIcon Build(StadiumInfomation stadium)
    {
        var actor = new Actor("Stadium");
        var icon = actor.Add(new StadiumIcon());
        var ground = new Actor("Forecourt");
        ground.Add(icon.forecourt);
        icon.model.Add(icon.modelRenderer);
        if (stadium.Type == STADIUM_TYPE.RealStadium) ground.Transform.LocalScale = new(RealCourt);
        actor.With(ground, icon.wrap.With(icon.model), icon.plate.Actor, icon.rarePlayerIcon.Actor, icon.challengers);
        icon.Renew(stadium);
        return icon;
    }

    /// <summary>Newer data for the same place.</summary>
    public void Renew(StadiumInfomation next)
    {
        var isNew = Information == null;
        Information = next;
        if (isNew) shownLevel = next.Level;
        if (shownLevel == next.Level) ShowModel();
        Collide();
        RenewChallengers();
        ShowSigns();
    }

    /// <param name="distance">From the user, in metres.</param>
    /// <param name="view">The camera.</param>
    public void Show(float distance, Ranges ranges, ZRMapOrbit view)
    {
        var next = ranges.Of(distance);
        var isFine = distance < FineView;
        if (isFine != this.isFine)
        {
            this.isFine = isFine;
            ShowModel();
        }
        if (shownLevel != Information.Level && IsOnRadar && !isMoving) Run(ChangeLevel);
        if (next != reach) Change(next);
        else if (reach != StadiumReach.Far && Time.UnscaledNow > signsAt + SignsLast) ShowSigns();
        FaceCamera(view.CurrentAngle);
        PlaceSigns(view.MainCamera);
        forecourt.Tint = Forecourt.TintOf(Radius, distance < ranges.Radar || Information.IsHome ? 1 : 0, IsStadiumEnterable ? 1 : 0);
        ShowChallengers(view.Zoom);
    }

    /// <summary>Of the ground that belongs to it.</summary>
    public float Radius => IsReal ? 40 : MathF.Max(26, StadiumModels.RadiusOf(Information.Grade) * OpenScale + 6);

    bool IsReal => Information.Type == STADIUM_TYPE.RealStadium;

    void Change(StadiumReach next)
    {
        var last = reach;
        reach = next;
        if (last == StadiumReach.Far || next == StadiumReach.Far) ShowSigns();
        ShowBoost();
        if (last == StadiumReach.Far) Pop(0.2f, UsualScale, 180, 0.5);
        if (next == StadiumReach.Open) Pop(scale, OpenScale, 180, 0.7);
        else if (last == StadiumReach.Open) Pop(scale, UsualScale, 0, 0.5);
    }

    /// <summary>Shows how close other stadiums may be.</summary>
    public void PenaltyAreaSetVisible(bool isVisible, float radius)
    {
        if (penaltyArea == null)
        {
            if (!isVisible) return;
            penaltyArea = new("PenaltyArea");
            penaltyArea.Add(GroundRings.Zone());
            penaltyArea.SetParent(Actor);
        }
        penaltyArea.Transform.LocalScale = new(radius, 1, radius);
        penaltyArea.ActiveSelf = isVisible;
    }

    /// <summary>Reacts to a tap that opens nothing.</summary>
    public void Nod() => Pop(scale * 0.86f, scale, 0, 0.6);

    /// <summary>Grows or shrinks, turning on the way.</summary>
    /// <param name="hop">Height of the hop, in metres.</param>
    void Pop(float from, float to, float turn, double seconds, float hop = 0)
    {
        if (IsReal) return;
        Tweens.Kill(model);
        scale = to;
        model.Transform.LocalScale = new(from);
        Tweens.Value(model, () => model.Transform.LocalScale, value => model.Transform.LocalScale = value, new Vector3(to), seconds).Ease(Ease.OutBack);
        model.Transform.LocalPosition = default;
        if (hop > 0) Tweens.Play(model, seconds, share => model.Transform.LocalPosition = new(0, 4 * hop * share * (1 - share), 0)).Ease(Ease.Linear);
        if (turn == 0) return;
        var start = Angles.ToRotation(new(0, UsualTurn - turn, 0));
        Tweens.Play(model, seconds, share => model.Transform.LocalRotation = Angles.ToRotation(new(0, UsualTurn - turn * (1 - share), 0)));
        model.Transform.LocalRotation = start;
    }

    /// <summary>Shrinks, changes its model and grows back, with a hop if the level has risen.</summary>
    async Task ChangeLevel()
    {
        isMoving = true;
        var hasGrown = Information.Level > shownLevel;
        shownLevel = Information.Level;
        Pop(scale, 0.3f, 0, 0.3, hasGrown ? 6 : 0);
        await Seconds(0.35);
        ShowModel();
        Burst(hasGrown ? Founded : "dust");
        Pop(0.3f, IsStadiumEnterable ? OpenScale : UsualScale, 180, 0.5, hasGrown ? 7 : 0);
        isMoving = false;
    }

    /// <summary>Plays an effect over it.</summary>
    public void Burst(string effect) => EffectManager.Instance?.EffectPlay(effect, Actor, new(0, 20, 0), new(25));

    void ShowModel()
    {
        modelRenderer.Mesh = StadiumModels.Mesh(IsReal ? 10 : Information.Grade, !isFine);
        modelRenderer.Materials = [StadiumModels.Material(StadiumInfomation.GetStadiumModelAreaName(Information.Area))];
        modelRenderer.Tint = StadiumModels.TintOf(Information.PowerFlag);
        model.Transform.LocalScale = new(IsReal ? RealScale : scale);
        if (turned == 0) model.Transform.LocalRotation = Angles.ToRotation(new(0, UsualTurn, 0));
    }

    /// <summary>Turns the same side to the camera, wherever that is.</summary>
    void FaceCamera(float angle)
    {
        var way = Angles.Between(turned, angle);
        if (IsReal || MathF.Abs(way) < 0.05f) return;
        turned += way * 0.1f;
        wrap.Transform.LocalRotation = Angles.ToRotation(new(0, turned, 0));
    }

    void Collide()
    {
        wrap.Layer = Layers.MapSelectObject;
        var (radius, height) = (Radius * (IsReal ? RealCourt : 0.9f), StadiumModels.HeightOf(Information.Grade) + 6);
        wrap.GetOrAdd<Collider>().Box = new(new(-radius, 0, -radius), new(radius, height, radius));
    }
}
