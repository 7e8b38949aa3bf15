using System.Numerics;

namespace Vesk.Duel;

/// <summary>The result of a duel of several matches, a page for each. After a give-up the matches that were never played are lost.</summary>
sealed class DuelResultController : ResultScreen
{
    protected override async Task Show()
    {
        var isWon = Duel.IsWon && !Duel.GameGiveup;
        ResultPages.Background(Page, isWon);
        var word = ResultPages.Word(Page, GameText.GetText(isWon ? "Label_Result_Win" : "Label_Result_Lose"), isWon, 260, 80);
        var pages = Duel.MatchResults.Select(MatchPage).ToArray();
        var view = Ui.Pages([.. pages.Select(page => Ui.Group("Match", page.Pin(Corner.Top, 0, -150).Actor))]).On(Page).Fill(0, 490, 0, 140);
        var title = Ui.Text(TextStyles.Heading, "", Palette.TextOnDark).On(Page).Across(380, 80, 200);
        var dots = Ui.Picture(null).On(Page).Pin(Corner.Top, 0, -468, 240, 20);
        var column = Ui.Group("Column").Add(new CanvasGroup()).On(Page).Upright();
        if (pages.Length > 1)
        {
            Arrow(Icons.Back, Corner.TopLeft, 36, -1);
            Arrow(Icons.Next, Corner.TopRight, -36, 1);
        }
        var hasRemark = new bool[pages.Length];
        view.OnTurn = Turn;
        Turn(0);
        await Haste.Play(word);
        await pages[0].Count(Haste);
        await Comment(0, Haste);
        if (TutorialHooks.Current.ResultAction is { } guide) await Own(guide());
        await Tap();

        void Arrow(string icon, Vector2 corner, float x, int step) =>
            Ui.RoundButton(icon, RoundButtonKind.Dark, 96).On(column).Pin(corner, x, -376).OnReactionComplete = _ => view.Turn((view.XIndex + step + pages.Length) % pages.Length);

        void Turn(int page)
        {
            title.Text = pages.Length > 1 ? GameText.GetText("ChallengerBattle_Round" + (page + 1)) : "";
            dots.Picture = pages.Length > 1 ? Draw.Dots(page, pages.Length) : null;
            if (page == 0) return;
            pages[page].ShowAtOnce();
            Comment(page, new(this)).Forget();
        }

        // Once for each match, when it is first seen.
        async Task Comment(int page, Haste haste)
        {
            if (hasRemark[page]) return;
            hasRemark[page] = true;
            await Remark.Show(pages[page].Actor.Parent!, haste, 40, Duel.MatchResults[page], isTight: true);
        }
    }

    static MatchFigures MatchPage(JudgedRound round)
    {
        var figures = MatchFiguresBuilder.Build();
        figures.Setup(round);
        return figures;
    }
}
