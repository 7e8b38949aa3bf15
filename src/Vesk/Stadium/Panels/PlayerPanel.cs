/*
 * Lays out and fills the lower part of a stadium page: a plate with the chosen player's rank,
 * name, country, position and power, the buttons for what can be done with him, and an arrow at
 * either side. Build creates everything once with empty texts, and both sets of buttons share one
 * row. Show then picks by slot and DuelAvailability which of them appear and writes the player's
 * data. ShowRate handles the supporters' chip independently of Show. The three StadiumMenuTween
 * components move the lower panel and the two arrows separately, so whoever holds the panel
 * decides when each slides.
 */
using System.Numerics;

namespace Vesk.Stadium;

/// <summary>Shows the chosen player and what the user can do.</summary>
public sealed class PlayerPanel : Component
{
    const double FadeSeconds = 0.3;

    public required StadiumMenuTween Lower { get; init; }
    public required StadiumMenuTween Left { get; init; }
    public required StadiumMenuTween Right { get; init; }
    public required SimplePressButtonPane LeftArrow { get; init; }
    public required SimplePressButtonPane RightArrow { get; init; }
    public required Actor Plate { get; init; }
    public required Image Rank { get; init; }
    public required AutoScrollText PlayerName { get; init; }
    public required Image Country { get; init; }
    public required Label Position { get; init; }
    public required Label TotalPower { get; init; }
    public required Chip AlreadyMark { get; init; }
    /// <summary>
    /// Hidden by Build and touched by neither Show nor ShowRate, so the holder of the panel
    /// switches it.
    /// </summary>
    public required Actor Waiting { get; init; }
    public required Chip EliteRate { get; init; }
    public required SimplePressButtonPane SearchButton { get; init; }
    public required SimplePressButtonPane DuelPlayButton { get; init; }
    public required SimplePressButtonPane RevengeButton { get; init; }

    public static PlayerPanel Build(Component page)
    {
        var actor = Actor.WithRect("PlayerPanel").At(0, 1440, 1080, 320);
        actor.SetParent(page.Actor);
        var plate = Ui.Picture(Draw.Chip()).On(actor).At(160, 24, 760, 120);
        var rank = Ui.Picture(null).On(plate).Pin(Corner.Left, 34, 0, 76, 76);
        rank.KeepsAspect = true;
        var name = Ui.Marquee(TextStyles.ButtonM with { Size = 44 }, "", Palette.TextOnDark).On(plate).Pin(Corner.TopLeft, 136, -8, 386, 60);
        var country = Ui.Picture(null).On(plate).Pin(Corner.BottomLeft, 136, 18, 40, 27);
        var position = Ui.Text(TextStyles.Caption.Left().InOneLine() with { Size = 32 }, "", Palette.TextOnDarkSecond).On(plate).Pin(Corner.BottomLeft, 190, 8, 326, 44);
        Ui.Text(TextStyles.Caption.Right() with { Size = 28 }, GameText.GetText("Label_Common_Cp"), Palette.TextOnDarkSecond).On(plate).Pin(Corner.TopRight, -40, -10, 120, 40);
        var power = Ui.Text(TextStyles.NumberM.Right() with { Size = 60, Wraps = false }, "", Palette.TextOnDark).On(plate).Pin(Corner.BottomRight, -38, 6, 220, 70);

        // The start button spans 46 to 1034. The other two fill the same row, 46 to 360 and 376 to
        // 1034 with a gap of 16, so the start button must not be visible together with them; Show
        // keeps them apart by availability.
        var duel = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Stadium_StartDuel"), Icons.Ball).On(actor).At(46, 172, 988, 124);
        duel.SEName = UiSound.Confirm;
        var look = Ui.Button(ButtonKind.Secondary, ButtonSize.Large, GameText.GetText("Label_Stadium_Look"), Icons.Eye).On(actor).At(46, 172, 314, 124);
        var revenge = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Stadium_Revenge"), Icons.Ticket).On(actor).At(376, 172, 658, 124);
        var already = Ui.Tag(" ", Palette.Ink600, Palette.TextOnDark, 66).On(actor).Pin(Corner.Top, 0, -60);
        var waiting = Ui.Text(TextStyles.Body.Centered(), GameText.GetText("Label_Stadium_Waiting"), Palette.TextOnDark).On(actor).Pin(Corner.Top, 0, -40, 860, 100);
        waiting.Actor.ActiveSelf = false;
        // Hangs on the page rather than on the panel's actor, so it stays in place when Lower
        // slides the panel away.
        var rate = Ui.Chip(Icons.Scarf, "× 1").On(page).At(660, 1300);
        // ShowRate fetches this group without a null check, so it has to be added here.
        rate.Actor.Add(new CanvasGroup());
        rate.Actor.ActiveSelf = false;
        var (left, leftArrow) = Arrow(page, isRight: false);
        var (right, rightArrow) = Arrow(page, isRight: true);
        return actor.Add(new PlayerPanel
        {
            Lower = actor.Add(new StadiumMenuTween { Way = -Vector2.UnitY * 1.6f }),
            Left = left,
            Right = right,
            LeftArrow = leftArrow,
            RightArrow = rightArrow,
            Plate = plate.Actor,
            Rank = rank,
            PlayerName = name,
            Country = country,
            Position = position,
            TotalPower = power,
            AlreadyMark = already,
            Waiting = waiting.Actor,
            EliteRate = rate,
            SearchButton = look,
            DuelPlayButton = duel,
            RevengeButton = revenge
        });
    }

    /// <summary>Shows how much the supporters who called this player had raised the odds of rare ones; null hides it.</summary>
    public void ShowRate(DuelPlayerPopSlot? slot)
    {
        // No slot and a slot without elite supporters both count as hidden. The former state is
        // read before it is overwritten, so the fade runs only on the change from hidden to shown
        // and repeated calls don't restart it.
        var (wasShown, isShown) = (EliteRate.Actor.ActiveSelf, slot is { Player.EliteSupporterCount: > 0 });
        EliteRate.Actor.ActiveSelf = isShown;
        if (isShown && !wasShown) FadeIn(EliteRate.Get<CanvasGroup>()!);
        // Without a slot the old text stays, which nobody sees because the chip is hidden by then.
        if (slot != null) EliteRate.Label.Text = EliteStatus.Times(slot.Player.DisplayRate);
    }

    static void FadeIn(CanvasGroup group)
    {
        // A fade still running would otherwise go on writing Alpha alongside the new one.
        Tweens.Kill(group);
        group.Alpha = 0;
        group.FadeTo(1, FadeSeconds);
    }

    /// <param name="availability">What follows from earlier duels against this player.</param>
    public void Show(DuelPlayerPopSlot? slot, DuelAvailability availability)
    {
        // Open shows the plate and the start button, NeedsTicket and Lost show the look and
        // revenge buttons, and Won shows neither pair. The mark appears in each case but Open, and
        // a null slot hides all of these.
        Plate.ActiveSelf = slot != null && availability == DuelAvailability.Open;
        DuelPlayButton.Actor.ActiveSelf = slot != null && availability == DuelAvailability.Open;
        SearchButton.Actor.ActiveSelf = RevengeButton.Actor.ActiveSelf = slot != null && availability is DuelAvailability.NeedsTicket or DuelAvailability.Lost;
        // With Lost the revenge button stays visible, but its face is disabled.
        RevengeButton.Face().SetEnabled(availability == DuelAvailability.NeedsTicket);
        AlreadyMark.Actor.ActiveSelf = slot != null && availability != DuelAvailability.Open;
        // The texts and pictures of the former player may remain, since the plate and the mark
        // that hold them were hidden above.
        if (slot == null) return;
        var player = Footballer.Of(DuelPlayerData.Of(slot.Player));
        // The last case serves NeedsTicket and names the slot's end as the limit for a rematch.
        // Open falls into it too, but then the mark is hidden.
        AlreadyMark.Label.Text = availability switch
        {
            DuelAvailability.Won => GameText.GetText("Label_Stadium_Won", player.ShortName),
            DuelAvailability.Lost => GameText.GetText("Label_Stadium_NoRematch"),
            _ => GameText.GetText("Label_Stadium_RematchUntil", slot.EndDateTime.TimeHere())
        };
        Rank.Picture = Draw.Rank(slot.PlayerClass);
        PlayerName.Text = player.Name;
        PlayerName.ScrollStart();
        Country.Picture = LoadAssetUtility.LoadCountryIconNew(player.CountryId);
        Position.Text = LocalPositionUtility.GetPositionWord(player.Position);
        TotalPower.Text = slot.TotalPower.Show();
    }

    /// <summary>
    /// The strip carries the tween and the button only sits in it, 8 inward from the middle. Since
    /// a tween moves by the strip's own width of 154, the left one goes from 0 to -154 and the
    /// right one from 926 to 1080, just past the edge.
    /// </summary>
    static (StadiumMenuTween, SimplePressButtonPane) Arrow(Component page, bool isRight)
    {
        // As wide as the distance off the screen.
        var strip = Actor.WithRect(isRight ? "RightArrow" : "LeftArrow").At(isRight ? 926 : 0, 1432, 154, 96);
        strip.SetParent(page.Actor);
        var button = Ui.RoundButton(isRight ? Icons.Next : Icons.Back, RoundButtonKind.Dark, 96).On(strip).Pin(Corner.Middle, isRight ? -8 : 8);
        return (strip.Add(new StadiumMenuTween { Way = isRight ? Vector2.UnitX : -Vector2.UnitX }), button);
    }
}

/// <summary>Whether somebody can be challenged, based on earlier duels.</summary>
public enum DuelAvailability
{
    /// <summary>
    /// The only state in which the plate and the start button are shown.
    /// </summary>
    Open,

    /// <summary>Lost, and no further try is left.</summary>
    NeedsTicket,

    /// <summary>Lost so often that no ticket helps.</summary>
    Lost,

    /// <summary>
    /// Leaves only the mark, with the player's short name in it.
    /// </summary>
    Won
}
