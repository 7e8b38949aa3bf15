using System.Numerics;
using Vesk.Content.Arena;

namespace Vesk.Stadium;

/// <summary>
/// The ring of icons, one for each footballer on stage. Nothing controls it from outside: in every frame it checks who should be there
/// and does the one thing that is due, to its end. Icons have positions in the world: those farther from the camera than the chosen
/// player are on <see cref="Far"/>, which he hides, the others on <see cref="Near"/>.
/// </summary>
public sealed partial class StadiumMenuPlayerIconFrames : Component
{
    /// <summary>How long a new player is announced.</summary>
    const double Announcement = 2.5;

    /// <summary>How long a great player's film waits for a user who is busy with the ring.</summary>
    const double FilmPatience = 10;

    readonly HashSet<Ulid> unveiling = [];
    DuelPlayerPopSlot? chosen;
    DuelPlayerPopSlot? leaving;
    DuelPlayerPopSlot? noticed;
    RingNotice notice;
    bool isOpen;
    bool isOrderOld;
    bool wasTargetShown;
    double announcedUntil;

    public required StadiumProgramme Programme { get; init; }

    /// <summary>Looks at the players. Icons are positioned by its view.</summary>
    public required Camera PlayerCamera { get; init; }

    /// <summary>Fills the screen, behind the players.</summary>
    public required Canvas Far { get; init; }

    /// <summary>Fills the screen, in front of the players.</summary>
    public required Canvas Near { get; init; }

    /// <summary>A rectangle of the stadium's page, where the user turns the ring and taps icons.</summary>
    public required Actor TouchArea { get; init; }

    public IRingHost? Host { get; set; }

    /// <summary>Shows the icon of <see cref="EliteItemTarget"/> instead of the other two, while it is set.</summary>
    public Canvas? TargetCanvas { get; set; }

    /// <summary>Place 0 is in front, place 1 to its left, the last one to its right.</summary>
    public List<StadiumMenuPlayerIcon> ActiveIconInfos { get; } = [];

    public IconsState IconsState { get; private set; }

    StadiumMenuPlayerIcon? Front => ActiveIconInfos.FirstOrDefault();

    protected override void Start()
    {
        WatchTouches();
        Run(Live);
    }

    /// <summary>Does one thing at a time, uninterrupted, so the list is always consistent.</summary>
    async Task Live()
    {
        while (true)
        {
            var (state, play) = (Host == null ? null : Due() ?? UsersTurn()) ?? (IconsState.Stanby, Rest);
            IconsState = state;
            try
            {
                await play();
            }
            catch (Exception e) when (e is not OperationCanceledException)
            {
                Log.Warn($"The ring of players begins anew: {e}");
                Clear();
                await NextFrame();
            }
        }
    }

    protected override void LateUpdate()
    {
        if (Host is not { } host) return;
        Unveil(host);
        PlaceIcons(host);
        Report(host);
    }

    /// <summary>Runs alongside everything else, as it moves nothing. Great players wait for their film instead.</summary>
    void Unveil(IRingHost host)
    {
        var now = Time.UtcNow;
        foreach (var icon in ActiveIconInfos)
        {
            if (icon.IsUnveiled || icon.IsHandedOver || now < icon.PlayerSlot.StartDateTime + StadiumMenuPlayerIcon.Appearing) continue;
            icon.AwaitedSince ??= Time.Now;
            if (NeedsFilm(icon, host)) continue;
            if (unveiling.Add(icon.PlayerSlot.PlayerKey)) Run(() => Unveil(icon, host));
        }
    }

    async Task Unveil(StadiumMenuPlayerIcon icon, IRingHost host)
    {
        var slot = icon.PlayerSlot;
        try
        {
            await Own(icon.Unveil());
        }
        finally
        {
            unveiling.Remove(slot.PlayerKey);
        }
        isOrderOld = true;
        if (icon == Front && !host.IsAlreadyDueled(slot.PlayerKey)) announcedUntil = Time.Now + Announcement;
    }

    static bool NeedsFilm(StadiumMenuPlayerIcon icon, IRingHost host) => icon.PlayerSlot.PlayerClass >= ABILITY_ID.A && host.CanCutIn && host.Mode == RingMode.Open;

    void Report(IRingHost host)
    {
        var isBusy = IconsState is IconsState.MaxCPSortingStart or IconsState.ClassAEntryStart;
        host.PlayerSelectEnable(!isBusy && ActiveIconInfos.Count > 1);
        var front = Front is { IsUnveiled: true } open && !isBusy ? open.PlayerSlot : null;
        if (front?.PlayerKey != chosen?.PlayerKey) host.DuelPlayerSelected(chosen = front);

        var next = leaving != null ? RingNotice.Leaving
            : isBusy || Front == null ? RingNotice.None
            : !Front.IsUnveiled ? RingNotice.Coming
            : Time.Now < announcedUntil ? RingNotice.Arrived
            : RingNotice.None;
        var about = next == RingNotice.None ? null : leaving ?? Front?.PlayerSlot;
        if ((next, about?.PlayerKey) == (notice, noticed?.PlayerKey)) return;
        (notice, noticed) = (next, about);
        host.Notice(next, about);
    }

    void PlaceIcons(IRingHost host)
    {
        var now = Time.UtcNow;
        var target = host.Elites.Count > 0 ? EliteItemTarget : null;
        for (var i = 0; i < ActiveIconInfos.Count; i++)
        {
            var icon = ActiveIconInfos[i];
            icon.Now = RingPlace.Lerp(icon.From, PlaceOf(i), glide);
            var (place, metre) = OnCanvas(icon.Now.Position);
            // The chosen player stands in the middle of the ring.
            var canvas = icon == target && TargetCanvas != null ? TargetCanvas : icon.Now.Position.Z > 0 ? Far : Near;
            if (icon.Actor.Parent != canvas.Actor) icon.On(canvas);
            var isVisible = metre > 0 && icon.Shown > 0;
            icon.Actor.ActiveSelf = isVisible;
            if (!isVisible) continue;
            icon.Place(place, icon.Now.Size * metre, Time.Now);
            icon.ShowEffect("Eff_iconpulse_Flash", icon == target);
            icon.ShowTime(now, host.NeedsTicket(icon.PlayerSlot.PlayerKey));
            icon.ShowNumber(NumberOf(icon), ActiveIconInfos.Count);
        }
    }

    /// <summary>Where a point of the world appears, in canvas units from the middle, and the length of a metre there; 0 behind the camera.</summary>
    (Vector2 Place, float Metre) OnCanvas(Vector3 point)
    {
        var view = PlayerCamera.Transform;
        var seen = Vector3.Transform(point - view.Position, Quaternion.Inverse(view.Rotation));
        if (seen.Z <= 0.1f) return default;
        var metre = Screen.Size.Y / Near.Scale / 2 / MathF.Tan(PlayerCamera.FieldOfView * MathF.PI / 360) / seen.Z;
        return (new Vector2(seen.X, seen.Y) * metre, metre);
    }

    /// <summary>Counts regular players first, then flag guests, so that everybody keeps their number while the ring turns.</summary>
    int NumberOf(StadiumMenuPlayerIcon icon)
    {
        var number = 1;
        foreach (var other in ActiveIconInfos)
            if (other.PlayerSlot.Turn.CompareTo(icon.PlayerSlot.Turn) < 0) number++;
        return number;
    }
}
