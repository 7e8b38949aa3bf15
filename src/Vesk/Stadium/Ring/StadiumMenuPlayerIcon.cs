using System.Numerics;
using Vesk.Content.Arena;

namespace Vesk.Stadium;

/// <summary>
/// One footballer in the ring. For his first ten seconds a shutter hides him while the circle around him fills; then it empties as his
/// time runs out.
/// </summary>
public sealed class StadiumMenuPlayerIcon : Component
{
    const float Size = 220, TimeSteps = 240;
    const double ShutterTime = 0.5;

    /// <summary>A closed icon tilts impatiently by this many degrees to either side, taking this many seconds from one to the other.</summary>
    const float Tilt = 3, Sweep = 0.1f;

    readonly Dictionary<string, Actor?> effects = [];
    int shownTime = -1;
    (int, int) shownNumber;
    float shutter = 1;

    /// <summary>How long the shutter stays closed.</summary>
    public static TimeSpan Appearing { get; } = TimeSpan.FromSeconds(10);

    public required Image TimeRing { get; init; }
    public required Image Portrait { get; init; }
    public required Image Shutter { get; init; }
    public required Image Cover { get; init; }
    public required Chip Number { get; init; }

    /// <summary>The flag that has called him.</summary>
    public required Image Flag { get; init; }

    public required CanvasGroup Group { get; init; }

    public DuelPlayerPopSlot PlayerSlot { get; private set; } = null!;

    /// <summary>The shutter is open, so he can be chosen.</summary>
    public bool IsUnveiled { get; private set; }

    /// <summary>He has left, and his icon waits for the next one.</summary>
    public bool IsHandedOver { get; private set; }

    /// <summary>When the shutter could have opened: he may have to wait for his film.</summary>
    public double? AwaitedSince { get; set; }

    /// <summary>From 0 to 1: how much of its size it has.</summary>
    public float Shown { get; set; }

    /// <summary>From 0 to 1: how far it has sunk out of sight.</summary>
    public float Sunk { get; set; }

    /// <summary>Where the last move began, and where it is now.</summary>
    public RingPlace From { get; set; }

    public RingPlace Now { get; set; }

    public static StadiumMenuPlayerIcon Build()
    {
        var actor = Actor.WithRect("PlayerIcon", rect => rect.SizeDelta = new(Size));
        var group = actor.Add(new CanvasGroup { BlocksTouches = false });
        var ring = Ui.Picture(null).On(actor).Fill();
        var portrait = Ui.Picture(Draw.Face(null)).On(actor).Fill(16, 16, 16, 16);
        var shutter = Ui.Picture(Draw.Disc(Icons.Shirt, Palette.Ink800, Palette.Turf400, 0)).On(actor).Fill(20, 20, 20, 20);
        var cover = Ui.Picture(Draw.Disc(Icons.Again, Palette.Ink950.WithAlpha(0.62f), Palette.TextOnDark, 0)).On(actor).Fill(20, 20, 20, 20);
        var flag = Ui.Picture(null).On(actor).Pin(Corner.TopRight, 0, 0, 76, 76);
        var number = Ui.Tag("", Palette.Ink800, height: 52).On(actor).Pin(Corner.Bottom, 0, -12);
        return actor.Add(new StadiumMenuPlayerIcon { TimeRing = ring, Portrait = portrait, Shutter = shutter, Cover = cover, Number = number, Flag = flag, Group = group });
    }

    /// <summary>Turns it into somebody else's icon.</summary>
    /// <param name="isUnveiled">Whether he has been there for a while.</param>
    public void SetPlayer(DuelPlayerPopSlot slot, bool isUnveiled)
    {
        PlayerSlot = slot;
        (IsUnveiled, IsHandedOver, AwaitedSince) = (isUnveiled, false, null);
        SetShutter(isUnveiled ? 0 : 1);
        shownTime = -1;
        var player = Footballer.Of(MasterDataManager.Instance?.GetPlayerMaster(slot.Player.MasterId));
        Portrait.ShowFace(player.Bust());
        Flag.Actor.ActiveSelf = slot.IsFlagGuest;
        if (slot.IsFlagGuest) Flag.Picture = slot.Player.AppearClass == PLAYER_TRANSACTION_CLASS.Position ? LocalPositionUtility.GetPositionIconSmall(player.Position) : CountryDisc(player);
        ShowEffect("Eff_IconRay", slot.IsFlagGuest);
    }

    /// <summary>Shows or hides an effect behind the portrait.</summary>
    public void ShowEffect(string name, bool isOn)
    {
        if (!effects.TryGetValue(name, out var effect))
        {
            if (!isOn) return;
            effect = effects[name] = Assets.Load<Mold>("Effects/" + name)?.Instantiate(Actor);
            effect?.SiblingIndex = 0;
        }
        effect?.ActiveSelf = isOn;
    }

    public async Task Unveil()
    {
        UiSound.Play(UiSound.Arrival);
        await Own(Tweens.Play(this, ShutterTime, share => SetShutter(1 - share)).Ease(Ease.OutCubic).Over);
        (IsUnveiled, shownTime) = (true, -1);
    }

    /// <summary>Opens it silently: he has been announced already.</summary>
    public void UnveilNow()
    {
        SetShutter(0);
        (IsUnveiled, shownTime) = (true, -1);
    }

    public async Task HandOver()
    {
        IsHandedOver = true;
        if (!IsUnveiled) return;
        IsUnveiled = false;
        await Own(Tweens.Play(this, ShutterTime, SetShutter).Ease(Ease.OutCubic).Over);
    }

    /// <summary>The ring of time moves in small steps, so that a still icon isn't painted again.</summary>
    public void ShowTime(DateTime now, bool needsTicket)
    {
        Cover.Actor.ActiveSelf = needsTicket && IsUnveiled;
        var age = now - PlayerSlot.StartDateTime;
        var share = age < Appearing ? age / Appearing : (PlayerSlot.EndDateTime - now) / (PlayerSlot.EndDateTime - PlayerSlot.StartDateTime - Appearing);
        var step = (int)Math.Clamp(share * TimeSteps, 0, TimeSteps);
        if (step == shownTime) return;
        shownTime = step;
        // The class of a player called by supporters stays secret until he is unveiled.
        var isSecret = !IsUnveiled && PlayerSlot is { IsFlagGuest: false, Player.EliteSupporterCount: > 0 };
        TimeRing.Picture = Draw.Ring(step / TimeSteps, isSecret ? Palette.TextOnDark : Palette.Rank(PlayerSlot.PlayerClass), onDark: true, width: 0.075f);
    }

    /// <summary>Like the time, only repainted when it has changed.</summary>
    public void ShowNumber(int number, int count)
    {
        if (shownNumber == (number, count)) return;
        shownNumber = (number, count);
        Number.Label.Text = $"{number} / {count}";
    }

    /// <param name="place">In canvas units from the middle of the screen.</param>
    /// <param name="width">In canvas units.</param>
    public void Place(Vector2 place, float width, double time)
    {
        Rect.AnchoredPosition = place - new Vector2(0, 100 * Sunk);
        Transform.LocalRotation = !IsUnveiled && shutter > 0.5f ? TiltAt(time) : Quaternion.Identity;
        Transform.LocalScale = new(width / Size * Shown);
        Group.Alpha = Math.Min(1, Shown * 2);
    }

    static Quaternion TiltAt(double time)
    {
        var sweep = (float)(time / Sweep % 2);
        return Angles.ToRotation(new(0, 0, Tilt * (2 * MathF.Min(sweep, 2 - sweep) - 1)));
    }

    void SetShutter(float closed)
    {
        shutter = closed;
        Shutter.Actor.ActiveSelf = closed > 0;
        Shutter.Transform.LocalScale = new(closed, 1, 1);
    }

    static Picture? CountryDisc(Footballer player) => LoadAssetUtility.LoadCountryIconNew(player.CountryId) is { } flag ? Draw.FlagDisc(flag) : null;
}
