/*
 * Shows the stadium's picture and the cards on visits, check-in bonuses, owner, best contributor
 * and fans. Build creates the parts, with placeholders where values are still to come, and hands
 * them to the component. Show fills in names and bonuses from the stadium's data but leaves the
 * picture alone: ShowGrade sets it at once, while PlayEffect swaps it with an animation. Both get
 * it through PictureOf, so they treat unknown grades alike.
 */
using System.Globalization;

namespace Vesk.Stadium;

/// <summary>The upper part of the page: the stadium itself, who comes and whose it is.</summary>
public sealed class StadiumInfoUI : Component
{
    /// <summary>
    /// The scene also uses this height to place the light and as the distance over which the header
    /// shrinks, so a change here affects both.
    /// </summary>
    public const float StageHeight = 586;

    const string Unknown = "–";
    const float FadeSeconds = 0.2f;

    public required Image StadiumImage { get; init; }
    public required SimplePressButtonPane ModelCheckButton { get; init; }

    /// <summary>Only for users who may rename the stadium.</summary>
    public required SimplePressButtonPane RenameButton { get; init; }

    public required CheckInCountUI CheckInCountUI { get; init; }
    /// <summary>Known only during a visit.</summary>
    public required Actor Bonuses { get; init; }

    /// <summary>Shown in their place.</summary>
    public required Row NoBonuses { get; init; }

    public required IconTextUI RemainingCheckinCount { get; init; }
    public required IconTextUI NextCheckInTime { get; init; }
    public required Fact OwnerName { get; init; }
    public required Fact TopContributorName { get; init; }
    public required HomeRegisteredCountUI HomeRegisterCount { get; init; }
    public required SimplePressButtonPane UseBonusPackButton { get; init; }
    public required SimplePressButtonPane HomeRegisterButton { get; init; }

    /// <summary>The stage scrolls above the sheet; the rest are cards on it.</summary>
    public static StadiumInfoUI Build(Actor page, Actor sheet)
    {
        var stage = Actor.WithRect("Stage", rect => rect.SizeDelta = new(1080, StageHeight)).On(page);
        // The sheet is already on the page when Build runs. Index 0 puts the stage before it, and
        // thus above it in the page's vertical layout.
        stage.SiblingIndex = 0;
        var picture = Ui.Picture(null).On(stage).Pin(Corner.Middle, -20, 6, 800, 621);
        picture.KeepsAspect = true;
        var models = Ui.HudButton(Icons.Stadium, GameText.GetText("Label_Info_Models")).On(stage).Pin(Corner.TopRight, -54, -116);
        var rename = Ui.HudButton(Icons.Edit, GameText.GetText("Label_Info_Rename")).On(stage).Pin(Corner.TopRight, -54, -304);
        // Hidden from the start, and nothing in this class shows it again. Whoever knows the
        // user's rights has to switch it on.
        rename.Actor.ActiveSelf = false;

        var visits = CheckInCountUI.Build().On(sheet);
        var left = Ui.IconText(Draw.Coin(paid: false), Unknown, TextStyles.Chip with { Size = 54 });
        var next = Ui.IconText(Draw.Icon(Icons.Timer), Unknown, TextStyles.Chip with { Size = 54 });
        // HourOf wraps AM or PM in a size tag, which the label has to interpret rather than print.
        next.Label.ReadsTags = true;
        var bonuses = Row(156, Card("Label_Info_BonusLeft", left), Card("Label_Info_BonusNext", next)).On(sheet);
        var none = Ui.Row(Draw.Coin(paid: false), GameText.GetText("Label_Checkin_Title"), GameText.GetText("Label_Info_BonusAway")).On(sheet);

        var owner = Ui.Fact(Icons.Club, GameText.GetText("Label_Info_Owner"), Unknown);
        var best = Ui.Fact(Icons.Trophy, GameText.GetText("Label_Info_Contributor"), Unknown);
        // The value label of this fact is handed to a HomeRegisteredCountUI on the same actor, so
        // Show doesn't write to it.
        var fans = Ui.Fact(Icons.Home, GameText.GetText("Label_Info_HomeOf"), Unknown);
        var people = Ui.Card(1008, 148);
        // The card's height of 148 less 24 above and 24 below leaves the 100 of the row.
        Row(100, owner, best, fans).On(people).Fill(26, 24, 20, 24);
        people.On(sheet);

        var booster = Ui.Button(ButtonKind.Secondary, ButtonSize.Large, GameText.GetText("Label_Info_Booster"), Icons.Boost);
        var home = Ui.Button(ButtonKind.Secondary, ButtonSize.Large, GameText.GetText("Label_Info_HomeButton"), Icons.Home);
        Row(124, booster, home).On(sheet);
        return page.Add(new StadiumInfoUI
        {
            StadiumImage = picture,
            ModelCheckButton = models,
            RenameButton = rename,
            CheckInCountUI = visits,
            Bonuses = bonuses,
            NoBonuses = none,
            RemainingCheckinCount = left,
            NextCheckInTime = next,
            OwnerName = owner,
            TopContributorName = best,
            HomeRegisterCount = fans.Actor.Add(new HomeRegisteredCountUI { HomeRegisteredCount = fans.Value }),
            UseBonusPackButton = booster,
            HomeRegisterButton = home
        });
    }

    public void Show(StadiumInfomation stadium)
    {
        OwnerName.Value.SetText(NameOf(stadium.Owner, "dornwell"));
        TopContributorName.Value.SetText(NameOf(stadium.TopContributor, "DORNWELL"));
        // CheckinValues decides which of the two is visible, so exactly one of them is active
        // after each call.
        Bonuses.ActiveSelf = stadium.CheckinValues != null;
        NoBonuses.Actor.ActiveSelf = !Bonuses.ActiveSelf;
        // Without a visit the bonus labels keep their old texts, which don't show because Bonuses
        // is inactive.
        if (stadium.CheckinValues is not { } visit) return;
        // Never negative: with a maximum of 5, a count of 3 leaves 2 and a count of 6 leaves 0.
        RemainingCheckinCount.Label.Text = Math.Max(0, visit.CheckinBonusMax - visit.CheckinBonusCount).Show();
        NextCheckInTime.Label.Text = HourOf(visit.NextBonusTime);
    }

    /// <summary>
    /// A load that yields null empties the image here, unlike in PlayEffect, which then keeps the
    /// old picture.
    /// </summary>
    public async Task ShowGrade(int grade) => StadiumImage.Picture = await Own(PictureOf(grade));

    /// <summary>The old stadium gives way to one that has grown or shrunk.</summary>
    public async Task PlayEffect(bool levelup, int grade)
    {
        // Loading starts before the animation and goes on during it, so that the swap has to wait
        // as little as possible.
        var next = PictureOf(grade);
        // Growth plays an effect and holds the old picture for another half second before it
        // shrinks. Shrinkage fades the picture out while it gets smaller.
        if (levelup) Effects.EffectManager.Instance?.EffectPlay("Eff_Achievement", StadiumImage.Actor);
        else _ = StadiumImage.FadeTo(0, FadeSeconds);
        if (levelup) await Seconds(0.5f);
        // Has to finish before the picture is replaced, so that the swap happens at scale 0, where
        // nobody sees it.
        await Own(StadiumImage.Transform.ScaleTo(0, FadeSeconds).Over);
        StadiumImage.Picture = await Own(next) ?? StadiumImage.Picture;
        // Needed after a loss of grade, which has faded the image to 0. After growth the image is
        // still opaque. The new stadium then pops up in 0.2 seconds if it has grown and takes a
        // full second if it has shrunk.
        _ = StadiumImage.FadeTo(1, FadeSeconds);
        await Own(StadiumImage.Transform.ScaleTo(1, levelup ? FadeSeconds : 1).Ease(Ease.OutBack).Over);
    }

    /// <summary>Unknown grades look like one in the middle.</summary>
    static Task<Picture?> PictureOf(int grade) => Assets.LoadAsync<Picture>("StadiumInformation/Stadium_Lv" + (grade is >= 1 and <= 10 ? grade : 5));

    /// <summary>"09:05 PM".</summary>
    static string HourOf(DateTime time) => time.ToLocalTime().ToString("hh:mm'<size=36>' tt'</size>'", CultureInfo.InvariantCulture);

    /// <param name="founder">Stands in for somebody who isn't there yet or has no name.</param>
    static string NameOf(UserSimpleInfo? user, string founder) => string.IsNullOrEmpty(user?.Name) ? founder : user.Name;

    static Image Card(string caption, IconTextUI value)
    {
        var card = Ui.Card(490, 156);
        Ui.Text(TextStyles.Body.InOneLine(), GameText.GetText(caption), Palette.TextOnLightSecond).On(card).Across(16, 48, 28);
        value.On(card).Pin(Corner.BottomLeft, 28, 20);
        return card;
    }

    static Actor Row(float height, params ReadOnlySpan<Component> parts)
    {
        // The page's width of 1080 less the sheet's padding of 36 on either side.
        var row = Actor.WithRect("Row", rect => rect.SizeDelta = new(1008, height));
        Ui.SpreadOut(row, parts.ToArray(), 24);
        return row;
    }
}
