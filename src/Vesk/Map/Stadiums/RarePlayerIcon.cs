using Vesk.Content.Scenery;

namespace Vesk.Map;

/// <summary>The face of the best footballer who can be met at a stadium now, above its plate. Only good ones are worth it.</summary>
sealed class RarePlayerIcon : Component
{
    /// <summary>Canvas units: it hangs over the plate.</summary>
    const float Above = 80;

    readonly Plate face;
    long shownPlayer;
    double sway;

    RarePlayerIcon(Plate face) => this.face = face;

    public static RarePlayerIcon Build()
    {
        var face = Plate.Build("RarePlayer");
        (face.Lift, face.Share) = (Above, 0);
        return face.Actor.Add(new RarePlayerIcon(face));
    }

    /// <summary>Whether a place of the screen lies on it.</summary>
    public bool IsAt(System.Numerics.Vector2 place, Camera camera) => shownPlayer != 0 && face.Covers(place, camera);

    /// <param name="players">Who is there now.</param>
    public void VisiblePlayerIcon(IEnumerable<SimpleStadiumPlayer> players)
    {
        var best = BestOf(players);
        var next = best?.MasterId ?? 0;
        if (next == shownPlayer) return;
        shownPlayer = next;
        Tweens.Kill(this);
        if (best == null) Grow(0, 0.3, Ease.InQuad);
        else Run(() => Appear(best));
    }

    /// <summary>The highest rank counts, then the strength.</summary>
    internal static MD_PlayerMaster? BestOf(IEnumerable<SimpleStadiumPlayer> players) => players.Where(player => player.Ability > ABILITY_ID.CCC)
        .GroupBy(player => player.Ability).MaxBy(group => group.Key)?
        .Select(player => MasterDataManager.Instance?.GetPlayerMaster(player.MasterId)).OfType<MD_PlayerMaster>()
        .MaxBy(player => player.DuelParameter?.MaxCp ?? 0);

    async Task Appear(MD_PlayerMaster player)
    {
        var portrait = await Own(LoadAssetUtility.LoadSoccerPlayerImageFront(player));
        // Somebody better may have come meanwhile.
        if (shownPlayer != player.MasterId) return;
        face.Show(() => Draw.Face(portrait, Palette.Rank(player.Ability)));
        face.Share = 0;
        Grow(1, 0.7, Ease.OutBack);
    }

    void Grow(float share, double seconds, Ease ease) => Tweens.Value(this, () => face.Share, value => face.Share = value, share, seconds).Ease(ease);

    protected override void Update()
    {
        if (shownPlayer == 0) return;
        sway += Time.Delta * 2;
        face.Lift = Above + 6 * (1 + MathF.Sin((float)sway));
    }
}
