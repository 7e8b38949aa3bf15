using System.Numerics;

namespace Vesk.Stadium;

/// <summary>The bar at the top of a visit: the stadium's name, what users have placed there, and the ways out.</summary>
public sealed partial class StadiumBar : Component
{
    const float PopSeconds = 0.3f, SettledSize = 1.5f, SettlingSeconds = 0.15f;
    const double SongSeconds = 4;

    int shownElites = -1, shownRate;
    bool isSettled;

    public required StadiumMenuTween Slide { get; init; }
    public required Image LevelPlate { get; init; }
    public required Label Level { get; init; }
    public required AutoScrollText StadiumName { get; init; }
    public required Image HomeMark { get; init; }
    public required SimplePressButtonPane InfoButton { get; init; }
    public required SimplePressButtonPane MenuButton { get; init; }
    public required SimplePressButtonPane CloseButton { get; init; }
    public required SimplePressButtonPane EliteButton { get; init; }

    /// <summary>How long supporters can be invited, or when they can be again; says that it is too late shortly before players come.</summary>
    public required Chip EliteTime { get; init; }

    /// <summary>Reddens the time as it runs out, and afterwards.</summary>
    public required Image EliteAlarm { get; init; }

    /// <summary>Shown as long as nobody has been invited.</summary>
    public required Chip ElitePlus { get; init; }

    /// <summary>How much more often rare players come next; shown while supporters sing.</summary>
    public required Chip EliteRate { get; init; }

    /// <summary>Explains the raised rate for a moment.</summary>
    public required CanvasGroup EliteSong { get; init; }

    /// <summary>Keeps the old rate until it is time to show the new one.</summary>
    public bool IsRateHeld { get; set; }

    public required SimplePressButtonPane BoosterButton { get; init; }

    /// <summary>A booster can be placed.</summary>
    public required Chip BoosterPlus { get; init; }

    /// <summary>By how much the coins for a check-in are multiplied.</summary>
    public required Chip BoosterRate { get; init; }

    public required SimplePressButtonPane FlagButton { get; init; }

    /// <summary>The flags that are flying, on the button.</summary>
    public required Image CountryFlag { get; init; }

    public required Image PositionFlag { get; init; }
    public required StadiumMenuExpBoostTime ExpBoost { get; init; }

    public void Show(StadiumInfomation stadium)
    {
        Level.Text = stadium.Level.ToString();
        LevelPlate.Picture = Draw.Plate(Palette.Stadium(stadium.PowerFlag), 22, 6);
        foreach (var text in LevelPlate.Actor.AllInChildren<Label>()) text.Color = Palette.TextOnStadium(stadium.PowerFlag);
        StadiumName.Text = stadium.Name;
        StadiumName.ScrollStart();
        HomeMark.Actor.ActiveSelf = stadium.IsHome;
        ShowBooster(stadium);
    }

    /// <summary>Boosters can only be placed at the home stadium.</summary>
    void ShowBooster(StadiumInfomation stadium)
    {
        BoosterButton.Interactable = stadium.IsHome;
        var times = stadium.GetCheckinBoostRate() / 100;
        BoosterRate.Actor.ActiveSelf = times > 0;
        BoosterRate.Label.Text = "×" + times.Show();
        BoosterPlus.Actor.ActiveSelf = stadium.IsHome && times == 0;
    }

    /// <summary>Called in every frame; changes only what looks different.</summary>
    public void Show(EliteStatus status)
    {
        ShowCount(status.Count);
        ElitePlus.Actor.ActiveSelf = status.Count == 0;
        EliteTime.Label.Text = status.State == EliteItemState.UseDisable ? GameText.GetText("StadiumMenu_EliteSupportStop") : status.Left;
        EliteAlarm.Alpha = status.RedAt(Time.UnscaledNow);
        Settle(status is { IsSettled: true, Count: > 0 });
        if (IsRateHeld || status.Rate == shownRate) return;
        EliteRate.Actor.ActiveSelf = status.Count > 0;
        EliteRate.Label.Text = EliteStatus.Times(status.Rate);
        if (shownRate > 0 && status.Rate > shownRate) ButtonMotion.Pop(EliteRate, 1.5f, PopSeconds).Forget();
        if (status.Count > 0 && status.Rate > shownRate) Sing();
        shownRate = status.Rate;
    }

    void Sing()
    {
        Tweens.Kill(EliteSong);
        EliteSong.Alpha = 1;
        EliteSong.FadeTo(0, PopSeconds).Delay(SongSeconds);
    }

    /// <summary>Supporters at work.</summary>
    void ShowCount(int elites)
    {
        if (elites == shownElites) return;
        EliteButton.SetBadge(shownElites = elites);
        // The usual corner is taken by the time.
        EliteButton.Actor.Find("Badge")?.Get<Badge>()?.Pin(Corner.TopLeft, -8, 8);
    }

    /// <summary>Enlarges the rate once it is final for the next players, until supporters can be invited again.</summary>
    void Settle(bool settled)
    {
        if (settled == isSettled) return;
        isSettled = settled;
        Tweens.Kill(EliteRate.Transform);
        EliteRate.Transform.ScaleTo(Vector3.One * (settled ? SettledSize : 1), settled ? SettlingSeconds : PopSeconds);
        if (settled) Effects.EffectManager.Instance?.EffectPlay("Eff_FinalizedFlash", Actor, EliteRate.Transform.LocalPosition);
    }

    public void ShowFlags(Picture? country, Picture? position)
    {
        (CountryFlag.Picture, PositionFlag.Picture) = (country, position);
        (CountryFlag.Actor.ActiveSelf, PositionFlag.Actor.ActiveSelf) = (country != null, position != null);
    }

    /// <summary>Runs a light over the name after it has changed.</summary>
    public void SweepName() => Effects.EffectManager.Instance?.EffectPlay("Eff_NameEffects", Actor, StadiumName.Transform.LocalPosition);
}
