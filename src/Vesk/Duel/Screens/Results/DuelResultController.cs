using System.Numerics;
using Vesk.Content.People;
using Vesk.Cutscene;

namespace Vesk.Duel;

/// <summary>
/// The result of a duel, below the film of its end, which goes on. Several matches have a page each; after a give-up those that were
/// never played are lost.
/// </summary>
class DuelResultController : ResultScreen
{
    /// <summary>Longer words would lie over the face.</summary>
    const float WordRoom = 500;

    /// <summary>From here on nothing of the film is seen: the number on a shirt would look like one more score.</summary>
    const float InkEnd = 720;

    Camera? film;

    static IReadOnlyList<JudgedRound> Matches => Duel.MatchResults;

    protected override async Task Show()
    {
        ResultPeople.PaintAhead();
        var isWon = Matches.Count == 1 ? Matches[0].IsWon : Duel.IsWon;
        var column = BuildStage(isWon);
        var word = ResultPages.Word(column, GameText.GetText(isWon ? "Label_Result_Win" : "Label_Result_Lose"), isWon, isWon ? 250 : 210, WordRoom);
        // What is said of a match stands below the word, or below the number of the match.
        var top = Matches.Count > 1 ? 384 : 300;
        var figures = Matches.Select(round => MatchFiguresBuilder.Build(round).Pin(Corner.Top, 0, top - MatchFiguresBuilder.Top)).ToArray();
        Actor[] pages = [.. figures.Select(static match => Ui.Group("Match", match.Actor))];
        if (pages is [var only]) only.On(column).Fill(0, top);
        else AddPages(column, pages, top, figures);
        await Haste.Play(word);
        await figures[0].Count(Haste);
        await Remark.Show(pages[0], Haste, Matches[0]);
        if (TutorialHooks.Current.ResultAction is { } guide) await Own(guide());
        await Tap();
    }

    /// <summary>The film, else the same as a picture.</summary>
    Actor BuildStage(bool isWon)
    {
        var hasFilm = DemoManager.Instance?.KeyOf(DemoManager.MainDemoChannel) != null;
        if (!hasFilm) Ui.Picture(Draw.PitchBeforeStand()).On(Page).Fill();
        var (x, y) = ResultPages.ShareOf(Page, 720, 440);
        Ui.Picture(isWon ? Draw.Flat(Palette.Ink950.WithAlpha(hasFilm ? 0 : 0.3f)) : Draw.LossVeil(x, y), takesTouches: true).On(Page).Fill();
        if (!hasFilm)
        {
            var painted = Footballer.Of(Duel.MyTeamData.Members[0]).Waist(isWon ? Mood.Joy : Mood.Sad);
            ResultPages.Person(ResultPages.Column(Page), painted, isWon ? 680 : 780, 50, isWon ? 0.86f : 0.96f);
        }
        film = DemoManager.Instance?.DemoCamera;
        ResultPages.Ink(Page, 480, InkEnd);
        return ResultPages.Column(Page);
    }

    protected override void Update() => film?.HiddenFoot = 1 - InkEnd / Page.Rect.Height;

    protected override void OnDestroy() => film?.HiddenFoot = 0;

    void AddPages(Actor column, Actor[] pages, float top, MatchFigures[] figures)
    {
        var view = Ui.Pages(pages).On(column).Fill(0, top, 0, 180);
        var plate = Ui.Picture(Draw.Chip()).On(column);
        var title = Ui.Text(TextStyles.Row, "", Palette.TextOnDark).On(plate).Pin(Corner.Left, 24);
        var dots = Ui.Picture(null).On(plate);
        Arrow(Icons.Back, Corner.TopLeft, 36, -1);
        Arrow(Icons.Next, Corner.TopRight, -36, 1);
        var (isSeen, shown) = (new bool[pages.Length], 0);
        view.OnTurn = Turn;
        Turn(0);

        void Arrow(string icon, Vector2 corner, float x, int step) =>
            Ui.RoundButton(icon, RoundButtonKind.Dark, 96).On(column).Pin(corner, x, -512).OnReactionComplete = _ => view.Turn((view.XIndex + step + pages.Length) % pages.Length);

        void Turn(int page)
        {
            title.Text = GameText.GetText("ChallengerBattle_Round" + (page + 1));
            dots.Picture = Draw.Dots(page, pages.Length);
            dots.Pin(Corner.Right, -24, 0, dots.Picture.Width, dots.Picture.Height);
            plate.At(52, 304, title.Rect.Width + dots.Picture.Width + 76, 64);
            // Who has played this match stands behind its figures.
            if (page != shown) Scenes.First<DuelField>()?.ShowEnd(shown = page, Duel.IsWon);
            if (isSeen[page]) return;
            isSeen[page] = true;
            if (page == 0) return;
            figures[page].Show(1);
            // Once, when it is first seen.
            Interlude(haste => Remark.Show(pages[page], haste, Matches[page])).Forget();
        }
    }
}
