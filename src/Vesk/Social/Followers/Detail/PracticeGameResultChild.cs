/*
 * Builds a row for one game and fills it with its time, score and result; PracticeGameResult
 * reuses the rows when the direction changes.
 */
namespace Vesk.Social;

/// <summary>One practice game. A draw counts as lost.</summary>
sealed class PracticeGameResultChild : Component
{
    public required Label DatetimeText { get; init; }
    public required Label PointText { get; init; }
    public required Label ResultText { get; init; }

    public static PracticeGameResultChild Build()
    {
        var actor = Actor.WithRect("Game", rect => rect.SizeDelta = new(932, 76));
        Ui.Picture(Draw.Flat(Palette.Chalk100)).On(actor).Across(0, 3, 0);
        // Of the width of 932 the time may use the first 472, the score 132 from 610 on, and the
        // result the rest from 740.
        var time = Ui.Text(TextStyles.Body.InOneLine(), " ", Palette.TextOnLightSecond).On(actor).Fill(0, 0, 460);
        var points = Ui.Text(TextStyles.Row.Centered().InOneLine() with { Size = 42 }, " ").On(actor).Fill(610, 0, 190);
        var result = Ui.Text(TextStyles.Row.Right().InOneLine() with { Size = 38 }, " ").On(actor).Fill(740);
        return actor.Add(new PracticeGameResultChild { DatetimeText = time, PointText = points, ResultText = result });
    }

    public void SetUp(FollowUserGameResultInfo game)
    {
        // Decides both the word and its colour, so they can't disagree. A score of 2 - 2 isn't
        // greater, so it is shown as a defeat.
        var isWon = game.Win > game.Lose;
        DatetimeText.Text = game.Time.ExactMoment();
        PointText.Text = $"{game.Win} - {game.Lose}";
        ResultText.Text = GameText.GetText(isWon ? "Achievement_Victory" : "Achievement_Defeat");
        ResultText.Color = isWon ? Palette.TextOnLightAccent : Palette.TextOnLightSecond;
    }
}
