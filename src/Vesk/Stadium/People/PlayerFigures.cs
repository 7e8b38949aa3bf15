using Vesk.Content.Arena;
using Vesk.Content.People;
using Vesk.Effects;

namespace Vesk.Stadium;

/// <summary>
/// Keeps a dressed figure for everybody on stage, so that the chosen player can change at once. They are dressed one by one, the
/// strongest first, and removed once their player has left and isn't shown any more.
/// </summary>
public sealed class PlayerFigures : Component
{
    const float AppearSeconds = 0.24f, Narrow = 0.9f, LightSeconds = 1;
    const double FoldedSeconds = 2.4;

    readonly Dictionary<Ulid, SoccerPlayer> figures = [];
    Color tint = Color.White;
    Ulid shown;

    public required StadiumProgramme Programme { get; init; }

    /// <summary>The light of the stadium.</summary>
    public Color Tint
    {
        get => tint;
        set
        {
            tint = value;
            foreach (var figure in figures.Values) Light(figure);
        }
    }

    /// <summary>The player is visible.</summary>
    public bool IsShown => figures.TryGetValue(shown, out var figure) && figure.Actor.ActiveSelf;

    /// <summary>Everybody on stage is dressed.</summary>
    public bool AreReady => Programme.IsKnown && Next() == null;

    /// <param name="key">Empty to show nobody.</param>
    public void Show(Ulid key)
    {
        if (shown == key) return;
        if (figures.TryGetValue(shown, out var last)) last.Actor.ActiveSelf = false;
        shown = key;
        if (figures.TryGetValue(key, out var next)) Appear(next);
    }

    /// <summary>Folds the shown player's arms after his film. Soon he stands like everybody else.</summary>
    public async Task FoldArms()
    {
        if (!figures.TryGetValue(shown, out var figure)) return;
        figure.PlayAnimation(MotionType.FoldArm, 0);
        await Seconds(FoldedSeconds);
        if (figure.IsAlive()) figure.PlayAnimation(MotionType.Idle);
    }

    /// <summary>Does the same for a player who returns for a rematch.</summary>
    public async Task ComeOutOfLight()
    {
        if (!figures.TryGetValue(shown, out var figure)) return;
        var light = figure.Actor.Get<AddColorController>() ?? figure.Actor.Add(new AddColorController());
        await Own(Tweens.Play(figure, LightSeconds, share => light.SetColor(Color.White.WithAlpha(1 - share))).Over);
        await FoldArms();
    }

    protected override void Start() => Run(async () =>
    {
        while (true)
        {
            await Until(() => Gone() != default || Next() != null);
            if (Gone() is var gone && gone != default)
            {
                figures[gone].Actor.Destroy();
                figures.Remove(gone);
            }
            else if (Next() is { } next) await Dress(next);
        }
    });

    Ulid Gone() => figures.Keys.FirstOrDefault(key => key != shown && Programme.OnStage.All(slot => slot.PlayerKey != key));

    DuelPlayerPopSlot? Next() =>
        Programme.OnStage.Where(slot => !figures.ContainsKey(slot.PlayerKey)).OrderByDescending(slot => slot.PlayerKey == shown).ThenByDescending(slot => slot.TotalPower).FirstOrDefault();

    async Task Dress(DuelPlayerPopSlot slot)
    {
        var figure = SoccerPlayer.Create(slot.PlayerKey.ToString(), hasShadow: false);
        figure.Transform.LocalRotation = Angles.ToRotation(new(0, 180, 0));
        figure.Actor.ActiveSelf = false;
        figure.Actor.SetParent(Actor);
        var master = MasterDataManager.Instance?.GetPlayerMaster(slot.Player.MasterId);
        var look = master != null ? FootballerLook.Of(master) : FootballerLook.Of(slot.Player.Avatar, LocalPositionUtility.ConvertPositionID(slot.Player.Position));
        await Own(figure.Setup2(look, AnimatorMove.RootMotion.Ignore, MotionMode.AnimatorController, autoPoseChange: false));
        Light(figure);
        ArenaView.AddShadow(figure.Actor);
        figures[slot.PlayerKey] = figure;
        if (slot.PlayerKey == shown) Appear(figure);
    }

    void Appear(SoccerPlayer figure)
    {
        figure.Actor.ActiveSelf = true;
        Tweens.Play(figure, AppearSeconds, share => figure.Transform.LocalScale = new(float.Lerp(Narrow, 1, share), float.Lerp(Narrow, 1, share), 1)).Ease(Ease.OutBack);
        figure.PlayAnimation(MotionType.Idle, 0);
    }

    void Light(SoccerPlayer figure)
    {
        foreach (var renderer in figure.Actor.AllInChildren<Renderer>(alsoInactive: true)) renderer.Tint = tint;
    }
}
