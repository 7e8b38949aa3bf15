/*
 * Shows one ranked user, or a place that nobody holds, in one of two shapes that share the same
 * set of widgets. BuildStep and BuildRow do the layout; SetUserData or SetEmptyData must follow to
 * fill the sheet. Both pass their texts through the private Show, which in a row also divides the
 * line between name and award. Both also set the portrait, the crest and whether the sheet can be
 * pressed, so a sheet can be filled again.
 */
namespace Vesk.Stadium;

/// <summary>One place in a stadium's weekly ranking: on a podium step for the first three, in a row for the others.</summary>
public sealed class RankingUserSheet : Component
{
    const string Nobody = "---";
    /// <summary>
    /// The award needs more room than this; with this much or less it is hidden.
    /// </summary>
    const float LeastAward = 120;

    public required Image UserImage { get; init; }
    public required AutoScrollText UserName { get; init; }
    public required Label AwardName { get; init; }
    public required Image TeamIcon { get; init; }
    public required Label TeamName { get; init; }
    public required StringNumberUI RankingPoint { get; init; }
    public required Label RankingNumber { get; init; }
    public required SimplePressButtonPane PressButton { get; init; }

    /// <summary>The ring of the portrait; only on a step.</summary>
    public Color? Ring { get; init; }

    /// <summary>The first stands highest, in the middle.</summary>
    public static RankingUserSheet BuildStep(int place)
    {
        var (width, height, face) = place switch { 1 => (372f, 354f, 216f), 2 => (308f, 294f, 176f), _ => (308f, 272f, 164f) };
        var step = Ui.Picture(Draw.Flat(Fill.Down(Palette.Turf400.WithAlpha(place == 1 ? 0.34f : 0.2f), Palette.Turf400.WithAlpha(0.05f)), 36), takesTouches: true);
        // Its lower corners lie behind the sheet.
        step.Rect.SizeDelta = new(width, height + 40);
        var portrait = Ui.Picture(Draw.Face(null), takesTouches: true).On(step).Pin(Corner.Top, 0, face * 0.8f, face, face);
        var plate = Ui.Picture(Draw.PlacePlate(place)).On(portrait).Pin(Corner.BottomLeft, -20, -6, face * 0.42f, face * 0.42f);
        var number = Ui.Text(TextStyles.NumberM with { Size = face * 0.32f, Wraps = false }, place.ToString()).On(plate).Fill();
        var crest = Ui.Picture(null).On(portrait).Pin(Corner.TopRight, 14, 10, face * 0.34f, face * 0.34f);
        // The portrait is raised by 0.8 of its size, so 0.2 of it reaches into the step, and the
        // texts begin 14 below that: for the first place at 216 * 0.2 + 14 = 57.2.
        var top = face * 0.2f + 14;
        var name = Ui.Marquee(TextStyles.Row, Nobody, Palette.TextOnDark, isCentered: true).On(step).Pin(Corner.Top, 0, -top, width - 40, 52);
        var award = Ui.Text(TextStyles.Caption.Centered().InOneLine() with { MinSize = 22 }, "", Palette.TextOnDarkSecond).On(step).Pin(Corner.Top, 0, -top - 54, width - 24, 40);
        var team = Ui.Text(TextStyles.Caption.Centered().InOneLine() with { MinSize = 22 }, "", Palette.TextOnDarkSecond).On(step).Pin(Corner.Top, 0, -top - 90, width - 24, 40);
        var points = Ui.StringNumber("", 0, GameText.GetText("Label_Common_Sp"), TextStyles.NumberM with { Size = place == 1 ? 76 : 60 }, Palette.TextOnDark);
        points.Label.Style = points.Label.Style with { Align = TextAlign.Center, Wraps = false };
        points.On(step).Pin(Corner.Top, 0, -top - 136, width, 84);
        return step.Actor.Add(new RankingUserSheet
        {
            UserImage = portrait,
            UserName = name,
            AwardName = award,
            TeamIcon = crest,
            TeamName = team,
            RankingPoint = points,
            RankingNumber = number,
            PressButton = step.Actor.Add(new SimplePressButtonPane()),
            Ring = Draw.PlaceColor(place)
        });
    }

    public static RankingUserSheet BuildRow(string place, bool isMine = false)
    {
        const float height = 142, left = 238, right = 236;
        var card = Ui.Card(1008, height);
        var number = Ui.Text(TextStyles.NumberM with { Size = 60, MinSize = 40, Wraps = false }, place, isMine ? Palette.TextOnLightAccent : null).On(card).Pin(Corner.Left, 8, 0, 104, 80);
        var face = Ui.Picture(Draw.Face(null)).On(card).Pin(Corner.Left, 116, 0, 100, 100);
        // Name and award get a strip of their own, since the width of one depends on the other. Of
        // the card's 1008 it takes 1008 - 238 - 236 = 534.
        var names = Actor.WithRect("Names", rect => rect.SizeDelta = new(100, 56)).On(card).Fill(left, 20, right, height - 76);
        names.Add(new HorizontalLayout { Spacing = 16, Alignment = Corner.Left });
        var name = Ui.Marquee(TextStyles.Row, Nobody).On(names);
        var award = Ui.Text(TextStyles.Caption.InOneLine() with { MinSize = 22 }, "", Palette.TextOnLightAccent).On(names);
        var crest = Ui.Picture(null).On(card).Pin(Corner.BottomLeft, left, 26, 40, 40);
        var team = Ui.Text(TextStyles.Caption.InOneLine(), Nobody, Palette.TextOnLightSecond).On(card).Fill(left + 50, 76, right, 20);
        var points = Ui.StringNumber("", 0, GameText.GetText("Label_Common_Sp"), TextStyles.Chip with { Size = 50 });
        points.Label.Style = points.Label.Style with { Align = TextAlign.Right, Wraps = false };
        points.On(card).Pin(Corner.Right, -30, 0, 220, 70);
        var sheet = card.Actor.Add(new RankingUserSheet
        {
            UserImage = face,
            UserName = name,
            AwardName = award,
            TeamIcon = crest,
            TeamName = team,
            RankingPoint = points,
            RankingNumber = number,
            PressButton = card.Actor.Add(new SimplePressButtonPane())
        });
        if (isMine) card.Picture = Draw.Card(30, chosen: true);
        else card.Actor.Add(new CardFace { Card = card });
        return sheet;
    }

    /// <param name="open">Null if there is no page to open, as for the user.</param>
    public void SetUserData(UserBase user, int points, Action? open)
    {
        // Null also while there is no master data. The sheet then shows dashes for the team and
        // hides the crest.
        var team = MasterDataManager.Instance?.GetTeamMaster(user.SupportTeamId);
        Show(user.Name, user.Emblem?.ToLString() ?? "", team?.Names.ToLString() ?? Nobody, points.Show());
        TeamIcon.Picture = team == null ? null : LoadAssetUtility.LoadTeamEmblem(team.TeamId);
        TeamIcon.Actor.ActiveSelf = team != null;
        UserImage.ShowFace(LoadAssetUtility.LoadUserBust(user), Ring);
        PressButton.Interactable = open != null;
        // Replaces the reaction set for whoever was shown before, so a refilled sheet doesn't open
        // the former user's page.
        PressButton.OnReactionComplete = _ => open?.Invoke();
    }

    /// <summary>Nobody has this place yet.</summary>
    public void SetEmptyData()
    {
        Show(Nobody, "", Nobody, "");
        // Show has just passed an empty number to the component; the dashes go straight to its
        // label.
        RankingPoint.Label.Text = Nobody;
        TeamIcon.Actor.ActiveSelf = PressButton.Interactable = false;
        UserImage.ShowFace(null, Ring, Palette.Chalk200);
    }

    void Show(string? name, string award, string team, string points)
    {
        // The text must be in place before the widths are worked out, as PreferredWidth below
        // depends on it.
        UserName.Label.SetText(name);
        UserName.ScrollStart();
        (AwardName.Text, TeamName.Text, RankingPoint.Text) = (award, team, points);
        // On a step the name hangs directly from the step, which has no such layout, so its widths
        // stay as built.
        if (UserName.Actor.Parent!.Get<HorizontalLayout>() is not { } line) return;
        // The name first; the award takes what is left.
        UserName.Rect.Width = MathF.Min(line.Rect.Width, MathF.Ceiling(UserName.Label.PreferredWidth) + 2);
        // What the name and one gap leave over: a name 303 wide in a line of 534 leaves 534 - 303
        // - 16 = 215, enough for the award. A name 422 wide leaves 96, and the award is hidden.
        var room = line.Rect.Width - UserName.Rect.Width - line.Spacing;
        AwardName.Actor.ActiveSelf = room > LeastAward;
        AwardName.Rect.SizeDelta = new(MathF.Min(room, MathF.Ceiling(AwardName.PreferredWidth) + 2), 44);
    }
}
