/*
 * Builds the bar at the top of a visit and hands its parts to the StadiumBar component, whose Show
 * methods fill them later. Positions are fixed numbers within a bar of Height, and parts added
 * later to the same parent lie over earlier ones, so the order of the statements matters. Small
 * helpers make the repeated buttons, the plus signs, the info sign and the explaining sentence.
 * Texts that depend on the stadium or on supporters start empty.
 */
using System.Numerics;

namespace Vesk.Stadium;

public sealed partial class StadiumBar
{
    /// <summary>The buttons stand 136 apart.</summary>
    const float Height = 400, MostNameWidth = 132;

    public static StadiumBar Build()
    {
        var actor = Actor.WithRect("StadiumBar");
        Ui.Picture(Draw.Chip()).On(actor).At(150, 56, 494, 104);
        // Begins at 34 and ends at 198, so it covers the first 48 of the chip behind the name,
        // which begins at 150.
        var plate = Ui.Picture(null).On(actor).At(34, 40, 164, 140);
        // This label and the level below hang on the plate because Show recolours the labels under
        // it to suit the stadium's colour.
        Ui.Text(TextStyles.ButtonS with { Size = 34 }, GameText.GetText("Word_Level").Trim(), Palette.TextOnDark).On(plate).Pin(Corner.Top, 0, -10, 140, 44);
        var level = Ui.Text(TextStyles.NumberM with { Size = 72, Wraps = false }, "", Palette.TextOnDark).On(plate).Pin(Corner.Bottom, 0, 8, 150, 84);
        var name = Ui.Marquee(TextStyles.ButtonM with { Size = 46 }, "", Palette.TextOnDark).On(actor).At(216, 76, 262, 64);
        var home = Ui.Icon(Icons.Home, 48, Palette.TextOnDark, Palette.Turf400).On(actor).At(496, 84);
        var info = InfoOn(actor);

        var menu = Ui.RoundButton(Icons.Menu, RoundButtonKind.Dark).On(actor).Pin(Corner.TopRight, -170, -52);
        var close = Ui.CloseButton().On(actor).Pin(Corner.TopRight, -38, -52);
        var elites = Button(Icons.Scarf, "Label_Stadium_Fans").On(actor).At(38, 212);
        var booster = Button(Icons.Boost, "Label_Stadium_Booster").On(actor).At(174, 212);
        var flags = Button(Icons.Flag, "Label_Stadium_Flags").On(actor).At(310, 212);
        var time = Ui.Tag("", Palette.Ink800).On(elites).Pin(Corner.TopRight, 22, 16);
        var alarm = Ui.Picture(Draw.Plate(Palette.Flare600, 12, 4, shadow: false)).On(time).Fill();
        // Added after the tag's own text, the red plate would cover it; the first place puts it
        // behind. Show sets its alpha from the status.
        alarm.Actor.SiblingIndex = 0;
        var boost = Ui.Tag("", Palette.Turf500, Palette.TextOnTurf).On(booster).Pin(Corner.TopRight, 18, 16);
        Ui.Picture(Draw.Coin(paid: false)).On(boost).Pin(Corner.Left, -36, 0, 44, 44);
        var (country, position) = (Ui.Picture(null).On(flags).Pin(Corner.TopLeft, -8, 8, 52, 52), Ui.Picture(null).On(flags).Pin(Corner.TopRight, 8, 8, 52, 52));
        var rate = Ui.Chip(Icons.Scarf, "").On(actor).At(512, 236);
        // Stays hidden until Show meets a rate other than the 0 it starts from.
        rate.Actor.ActiveSelf = false;
        var song = SongOn(actor);
        var exp = StadiumMenuExpBoostTime.Build().On(actor).Pin(Corner.TopRight, -38, -226);
        var bar = actor.Add(new StadiumBar
        {
            Slide = actor.Add(new StadiumMenuTween { Way = Vector2.UnitY * 1.4f }),
            LevelPlate = plate,
            Level = level,
            StadiumName = name,
            HomeMark = home,
            InfoButton = info,
            MenuButton = menu,
            CloseButton = close,
            EliteButton = elites,
            EliteTime = time,
            EliteAlarm = alarm,
            ElitePlus = Plus(elites),
            BoosterPlus = Plus(booster).Pin(Corner.TopRight, 10, 16),
            BoosterRate = boost,
            EliteRate = rate,
            EliteSong = song,
            BoosterButton = booster,
            FlagButton = flags,
            CountryFlag = country,
            PositionFlag = position,
            ExpBoost = exp
        });
        return bar.Across(0, Height, margin: 0);
    }

    /// <summary>As wide as there is room beside the footballer's head, and as high as its sentences need.</summary>
    static CanvasGroup SongOn(Actor bar)
    {
        const float width = 400, margin = 20;
        var song = Ui.Picture(Draw.Chip()).On(bar);
        var text = Ui.Text(TextStyles.Chip.Left() with { Size = 32, Wraps = true, MinSize = 0 }, GameText.GetText("Word_SpecialHeroEntryMagnification"), Palette.TextOnDark).On(song);
        // The width must be set before the height is asked for, since the wrapping decides the
        // number of lines. A preferred height of 75.2 becomes 76, and the chip gets 92 with 8
        // above and below.
        text.At(margin, 8, width - 2 * margin, 0);
        var height = MathF.Ceiling(text.PreferredHeight);
        text.At(margin, 8, width - 2 * margin, height);
        song.At(38, 368, width, height + 16);
        // It stays active and is only transparent between appearances, so it must let touches
        // through to what lies beneath.
        return song.Actor.Add(new CanvasGroup { Alpha = 0, BlocksTouches = false });
    }

    /// <summary>
    /// Names may be 132 wide while the buttons stand 136 apart, which leaves 4 between neighbouring
    /// names.
    /// </summary>
    static SimplePressButtonPane Button(string icon, string textID) =>
        Ui.HudButton(icon, GameText.GetText(textID), kind: RoundButtonKind.Light, mostWidth: MostNameWidth);

    /// <summary>Shows that something can be added.</summary>
    static Chip Plus(Component button) => Ui.Tag("+", Palette.Turf500, Palette.TextOnTurf).On(button).Pin(Corner.TopLeft, -22, 16);

    /// <summary>A small sign on the plate; its touch area is larger.</summary>
    static SimplePressButtonPane InfoOn(Actor bar)
    {
        // The picture is empty and only catches touches: 88 across for an icon of 48, so 20 more
        // on each side.
        var sign = Ui.Picture(null, takesTouches: true).On(bar).At(548, 64, 88, 88);
        Ui.Icon(Icons.Info, 48, Palette.TextOnDark, Palette.Turf400).On(sign).Pin(Corner.Middle);
        return sign.Actor.Add(new SimplePressButtonPane { Motion = { IsPunch = true, ClickScale = 1.12f } });
    }
}
