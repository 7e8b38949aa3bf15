using System.Numerics;

namespace Vesk.Duel;

/// <summary>
/// The result of a duel with several matches, a page for each. The user can continue as soon as it is open. After a give-up, unplayed
/// matches count as lost.
/// </summary>
sealed class DuelResultController : BattleResult
{
    /// <summary>The top of the pages, where the remarks on a match appear.</summary>
    const float Top = 384;

    static IReadOnlyList<JudgedRound> Matches => Duel.MatchResults;

    protected override async Task Show()
    {
        var (column, word) = BuildStage(Duel.IsWon);
        Actor[] pages = [.. Matches.Select(static match => Ui.Group("Match", Stats(match).Actor))];
        var view = Ui.Pages(pages).On(column).Fill(0, Top, 0, 180);
        view.IsRound = true;
        var plate = Ui.Picture(Draw.Chip()).On(column);
        var title = Ui.Text(TextStyles.Row, "", Palette.TextOnDark).On(plate).Pin(Corner.Left, 24);
        var dots = Ui.Picture(null).On(plate);
        AddArrow(column, view, Icons.Back, Corner.TopLeft, 36, -1);
        AddArrow(column, view, Icons.Next, Corner.TopRight, -36, 1);
        var (isSeen, shown) = (new bool[pages.Length], 0);
        Name(0);
        view.OnTurn = page =>
        {
            // A drag may lead back to the same page.
            if (page == shown) return;
            Name(shown = page);
            // Shows the footballer of this match behind its figures.
            Scenes.First<DuelField>()?.ShowEnd(page, Duel.IsWon);
            Open(page);
        };
        await Own(word.Over);
        var tap = Tap();
        Open(view.XIndex);
        await tap;

        void Name(int page)
        {
            title.Text = GameText.GetText("ChallengerBattle_Round" + (page + 1));
            dots.Picture = Draw.Dots(page, pages.Length);
            dots.Pin(Corner.Right, -24, 0, dots.Picture.Width, dots.Picture.Height);
            plate.At(52, 304, title.Rect.Width + dots.Picture.Width + 76, 64);
        }

        // Remarks on a match come only once, when it is first seen.
        void Open(int page)
        {
            if (isSeen[page] || !IsWaiting) return;
            isSeen[page] = true;
            Run(async () =>
            {
                if (GiantKilling.Is(Matches[page])) await Interlude(() => GiantKilling.Celebrate(Page));
                await Remark.Show(pages[page], Matches[page]);
            });
        }
    }

    static MatchStats Stats(JudgedRound match)
    {
        var stats = MatchStatsBuilder.Build(match).Pin(Corner.Top, 0, Top - MatchStatsBuilder.Top);
        stats.Show(1);
        return stats;
    }

    static void AddArrow(Actor column, SnapScrollRect view, string icon, Vector2 corner, float x, int step) =>
        Ui.RoundButton(icon, RoundButtonKind.Dark, 96).On(column).Pin(corner, x, -512).OnReactionComplete = _ => view.Turn(view.XIndex + step);
}
