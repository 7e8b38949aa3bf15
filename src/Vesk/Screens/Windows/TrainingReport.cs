/*
 * Lays out a training's result on a column and then reveals it in steps. Show first builds
 * everything, with grades, factors and gain still transparent, then fades them in one after
 * another and finally fills the ring from the old points to the new. The Add methods take their
 * cards from Place, which moves a shared position downwards, so their order is the order on the
 * screen. They also fill the lists of grades and factors that Show later walks through. All
 * waiting goes through SkippableSteps.
 */
using System.Globalization;

namespace Vesk;

/// <summary>
/// How a training went: a picture of what is learned, and below it the points gained, the grade of each attempt, and the factors
/// that raised them. Every card has its place from the beginning, and is filled in step by step.
/// </summary>
public sealed class TrainingReport(Actor column, SkippableSteps steps)
{
    const float Edge = 36, Gap = 24, CardHeight = 192;

    const double FadeSeconds = 0.2, PauseSeconds = 0.2;

    readonly List<Label> factors = [];
    readonly List<CanvasGroup> grades = [];
    /// <summary>
    /// Upper edge of the next card, moved on by Place. The gain card takes 936 to 1150, so the next
    /// begins at 1174; an uncrowded attempts card of 192 then puts the factors at 1390.
    /// </summary>
    float top = 936;

    /// <param name="isSuccess">False for a more subdued title.</param>
    /// <param name="draw">Draws what is learned, with a share of its ring.</param>
    /// <param name="rank">For a skill only.</param>
    /// <param name="attempts">What each was called, and how it went.</param>
    /// <param name="hasPosition">Whether the user's position made a difference.</param>
    public async Task Show(bool isSuccess, string name, Func<float, Picture> draw, ABILITY_ID? rank, (int Before, int After, int Need) points,
        IReadOnlyList<(string Name, TIMING_TYPE Grade)> attempts, EarnedTrainingPointDetail earned, bool hasPosition)
    {
        var title = ResultPages.Title(column, GameText.GetText("Label_Training_Result"), isSuccess, 120, 66);
        var ring = Ui.Picture(null).On(column).At(320, 232, 440, 440);
        if (rank is { } letters) Ui.Picture(Draw.Rank(letters, 84)).On(column).Pin(Corner.Top, 200, -246);
        Ui.Text(TextStyles.Heading.InOneLine() with { Size = 76 }, name, Palette.TextOnDark).On(column).Across(686, 96, 60);
        var reached = Ui.Text(TextStyles.NumberL with { Size = 92, Wraps = false }, "", Palette.TextOnDarkAccent, readsTags: true).On(column).Across(784, 110, 60);
        var gain = AddGain(earned.TotalPoint);
        AddAttempts(attempts);
        AddFactors(earned, hasPosition);
        // Draws the state before the training, so that ring and number aren't empty while the
        // other steps play.
        ShowPoints(0);

        await steps.Play(title);
        await steps.Pause(1);
        foreach (var grade in grades)
        {
            // Once the steps are skipped, the remaining grades appear without a sound for each.
            if (!steps.IsSkipped) UiSound.Play(UiSound.Press);
            await steps.Play(grade.FadeTo(1, FadeSeconds));
            await steps.Pause(PauseSeconds);
        }
        foreach (var factor in factors)
        {
            await steps.Play(factor.FadeTo(1, FadeSeconds));
            await steps.Pause(PauseSeconds);
        }
        await steps.Play(gain.FadeTo(1, FadeSeconds));
        await steps.Pause(0.5);
        // The sound loops only while the ring fills, because leaving the using statement disposes
        // it. The tween calls ShowPoints with a share that runs from 0 to 1.
        using (SoundManager.Instance?.Loop("23")) await steps.Play(Tweens.Play(ring, 1, ShowPoints).Ease(Ease.Linear));
        // The tick and the bounce are for a goal that was reached; a goal of 0 counts as reached.
        if (points.Need > 0 && points.After < points.Need) return;
        Ui.Picture(Draw.Tick(TickState.Received)).On(ring).Pin(Corner.BottomRight, -28, 28, 110, 110);
        await steps.Play(ring.Transform.ScaleTo(1.15f, 0.12));
        await steps.Play(ring.Transform.ScaleTo(1, 0.25).Ease(Ease.OutBack));

        void ShowPoints(float share)
        {
            // Moves in a straight line between the two totals: from 40 to 120, a share of 0.5
            // gives 80. With a need of 100 the ring is then at 0.8. At the end it stops at 1,
            // while the number goes on to 120.
            var now = points.Before + (points.After - points.Before) * share;
            // What needs no points is learned at once.
            ring.Picture = draw(points.Need > 0 ? Math.Min(1, now / points.Need) : 1);
            reached.Text = $"{((int)now).Show()} <size=70%><color=#{Palette.TextOnDarkSecond.ToHex()}>/ {points.Need.Show()}</color></size>";
        }
    }

    Label AddGain(int points)
    {
        var card = Place(214);
        Ui.Text(TextStyles.Row.InOneLine() with { Size = 50 }, GameText.GetText("Label_Training_Gained"), Palette.TextOnDark).On(card).At(42, 0, 520, 214);
        // Its colour starts with an alpha of 0; Show fades it in after the factors.
        return Ui.Text(TextStyles.NumberL.Right() with { Size = 170, MinSize = 90, Wraps = false }, points.Show(), Palette.TextOnDarkAccent.WithAlpha(0)).On(card).At(520, 0, 440, 214);
    }

    /// <summary>Three across; a single one in the middle.</summary>
    void AddAttempts(IReadOnlyList<(string Name, TIMING_TYPE Grade)> attempts)
    {
        const int across = 3;
        const float captionHeight = 44;
        var isCrowded = attempts.Count > across;
        // The taller card has room for two rows: the second begins at 142 and its plates end at
        // 142 + 44 + 4 + 68 = 258, within 280.
        var card = Place(isCrowded ? 280 : CardHeight);
        var columns = Math.Min(across, attempts.Count);
        // Three columns are 972 / 3 = 324 wide. With no attempts this divides a float by zero,
        // which gives infinity and doesn't throw, and the loop below never uses it.
        var (width, line) = ((ResultPages.Width - 36) / columns, isCrowded ? 132f : 0);
        var (plateWidth, height) = (columns == 1 ? 420f : 262f, isCrowded ? 68f : 92f);
        for (var i = 0; i < attempts.Count; i++)
        {
            // The integer division picks the row and the remainder the column. Of five attempts,
            // the last has index 4: column 1 and row 1, so x is 18 + 324 = 342 and y is 10 + 132 =
            // 142.
            var (x, y) = (18 + i % columns * width, (isCrowded ? 10 : 22) + i / columns * line);
            Ui.Text(TextStyles.Caption.Centered().InOneLine(), attempts[i].Name, Palette.TextOnDarkSecond).On(card).At(x, y, width, captionHeight);
            var plate = Ui.Picture(Draw.Plate(Palette.Chalk0.WithAlpha(0.12f), 18, shadow: false)).On(card).At(x + (width - plateWidth) / 2, y + captionHeight + 4, plateWidth, height);
            // A throw that was never made looks like a bad one.
            var colour = Math.Max((int)attempts[i].Grade, (int)TIMING_TYPE.Bad);
            var grade = Ui.Picture(Draw.GradePlate(colour)).On(plate).Fill();
            // The wording follows the real grade, even where the colour was raised to that of a
            // bad one.
            Ui.Text(TextStyles.ButtonM.InOneLine(), GameText.GetText("Label_Grade_" + attempts[i].Grade), Draw.TextOnGrade(colour)).On(grade).Fill(12, 0, 12);
            // The group hides the coloured plate with its text, while the dark plate and the
            // caption are visible from the start.
            grades.Add(grade.Actor.Add(new CanvasGroup { Alpha = 0 }));
        }
    }

    void AddFactors(EarnedTrainingPointDetail earned, bool hasPosition)
    {
        var card = Place(CardHeight);
        // Each use adds a tenth to a factor of 1: three give 1.3, and none gives 1, which is still
        // shown. PositionRate is already a factor and is taken as it is.
        List<(string TextID, double Value)> all = [("Label_Training_Candy", earned.UseMotivationCount * 0.1 + 1), ("Label_Training_Stadium", earned.StadiumMotivationCount * 0.1 + 1)];
        if (hasPosition) all.Add(("Label_Result_Position", earned.PositionRate));
        var width = (ResultPages.Width - 36) / all.Count;
        for (var i = 0; i < all.Count; i++)
        {
            Ui.Text(TextStyles.Caption.Centered().InOneLine(), GameText.GetText(all[i].TextID), Palette.TextOnDarkSecond).On(card).At(18 + i * width, 22, width, 44);
            factors.Add(Ui.Text(TextStyles.NumberM with { Size = 76, Wraps = false }, Factor(all[i].Value), Palette.TextOnDark.WithAlpha(0), readsTags: true).On(card).At(18 + i * width, 74, width, 90));
        }
    }

    /// <summary>
    /// At most two decimals and no trailing zeros: 1 stays "1" and 1.25 stays "1.25", with the
    /// decimal separator of the current culture.
    /// </summary>
    static string Factor(double value) => $"<size=55%>x </size>{value.ToString("0.##", CultureInfo.CurrentCulture)}";

    /// <summary>
    /// Call it in the order in which cards stand from top to bottom, since each call uses up its
    /// height and the gap below.
    /// </summary>
    Image Place(float height)
    {
        var card = Ui.Picture(Draw.DarkCard(30)).On(column).At(Edge, top, ResultPages.Width, height);
        top += height + Gap;
        return card;
    }
}
