/*
 * Shows one opponent at a time, large, above a row of three faces. Build stacks the figure, the
 * ground and the texts; Setup hands the user to the row and shows that user first. From then on
 * each pressed face goes through the same Show, which replaces texts, skills, rings and figure
 * together.
 */
namespace Vesk.Duel;

/// <summary>The opponent's team: one member stands there, with strength and skills; pressing another face brings that one.</summary>
sealed class OpponentCard : Component
{
    public const float Width = 1008, Height = 860;

    /// <summary>Where the ground with the opponent's team begins.</summary>
    const float Ground = 640;

    public required UserFigure Figure { get; init; }
    public required Chip Level { get; init; }
    public required Label PlayerName { get; init; }
    public required Label Cp { get; init; }
    public required SkillRows Skills { get; init; }
    public required Image Rings { get; init; }
    public required EnemyTeamWindow Team { get; init; }

    public static OpponentCard Build()
    {
        var card = Ui.Picture(Draw.SideCard(opponent: true), takesTouches: true);
        // The mask cuts figure and ground to the card's rounded corners.
        var window = Ui.Group("Figure").Add(new Mask { Radius = 36 }).On(card).Fill();
        // The team in front hides everything below the waist.
        var figure = UserFigure.Build(0.82f, 1.95f).On(window).At(-76, 0, 680, Ground);
        // Comes after the figure so that it covers the legs. It starts at Ground, where the
        // figure's own area ends.
        Ui.Picture(Draw.Flat(Palette.Rival800)).On(window).Fill(0, Ground);
        var level = Ui.Tag("LV 99", Palette.Chalk0, Palette.TextOnLight, 60).On(card).At(520, 30);
        var name = Ui.Text(DuelistCardBuilder.Name, "", Palette.TextOnDark).On(card).At(520, 102, 450, 96);
        Ui.Text(TextStyles.Caption, GameText.GetText("Label_Common_Cp"), Palette.TextOnDarkSecond).On(card).At(520, 244, 60, 44);
        var cp = Ui.Text(TextStyles.NumberL.Left() with { Size = 116, Wraps = false }, "", Palette.TextOnDark).On(card).At(584, 204, 380, 116);
        var skills = Ui.SkillRows(onDark: true, 380).On(card).At(500, 328, 380, 276);
        var rings = Ui.Rings(0, 0, 0, onDark: true).On(card).Pin(Corner.TopRight, -20, -395, 120, 120);
        var row = Ui.Group("Team");
        row.SetParent(card.Actor);
        var members = new PlayerIconWindow[3];
        // The offsets are -300, 0 and 300, so the second face stands in the middle.
        for (var i = 0; i < members.Length; i++) members[i] = Ui.PlayerIcon(Palette.Rival200, 156).On(row).Pin(Corner.Bottom, (i - 1) * 300, 26);
        var team = row.Add(new EnemyTeamWindow { Member = members });
        return card.Actor.Add(new OpponentCard { Figure = figure, Level = level, PlayerName = name, Cp = cp, Skills = skills, Rings = rings, Team = team });
    }

    /// <summary>Completes when the user's figure can be seen.</summary>
    public Task Setup(UserDetail user)
    {
        // Nobody waits for the figure after a press; only the first one is handed to the caller of
        // Setup.
        Team.SetUp(user, player => Show(player).Forget());
        Figure.IsShown = true;
        return Show(Footballer.Of(user));
    }

    /// <summary>
    /// Texts and rings change at once; the returned task stands for the figure alone, which takes
    /// longer to dress.
    /// </summary>
    Task Show(Footballer player)
    {
        // Only users have a level worth showing, so the chip is hidden for cards. Its text is set
        // all the same.
        Level.Actor.ActiveSelf = player.IsUser;
        Level.Label.Text = GameText.GetText("Word_Level") + player.Level;
        PlayerName.SetText(player.Name);
        Cp.Text = player.Cp.Show();
        Skills.Show(player.Skills);
        // At least 1, so that a footballer without rates gives empty rings instead of 0 / 0. Rates
        // of 2, 1 and 1 give 0.5, 0.25 and 0.25.
        var whole = MathF.Max(1, player.Rates.RateRed + player.Rates.RateBlue + player.Rates.RateYellow);
        Rings.Picture = Draw.Rings(player.Rates.RateRed / whole, player.Rates.RateBlue / whole, player.Rates.RateYellow / whole, onDark: true);
        return Figure.Dress(player.Look, hasBall: false);
    }
}
