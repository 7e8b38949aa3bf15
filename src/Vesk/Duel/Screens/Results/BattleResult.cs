using Vesk.Content.People;
using Vesk.Cutscene;

namespace Vesk.Duel;

/// <summary>Shows the word for a win or a loss over the film of the duel's end, which goes on, and the figures below it.</summary>
abstract class BattleResult : ResultScreen
{
    /// <summary>Longer words would cover the face.</summary>
    const float WordRoom = 500;

    /// <summary>The film is hidden from here on, as a shirt number would look like another score.</summary>
    const float InkEnd = 720;

    Camera? film;

    /// <returns>The column that holds everything, and the motion of the word falling into place.</returns>
    protected (Actor Column, Tween Word) BuildStage(bool isWon)
    {
        ResultPeople.PaintAhead();
        var hasFilm = DemoManager.Instance?.KeyOf(DemoManager.MainDemoChannel) != null;
        if (!hasFilm) Ui.Picture(Draw.PitchBeforeStand()).On(Page).Fill();
        var (x, y) = ResultPages.ShareOf(Page, 720, 440);
        Ui.Picture(isWon ? Draw.Flat(Palette.Ink950.WithAlpha(hasFilm ? 0 : 0.3f)) : Draw.LossVeil(x, y), takesTouches: true).On(Page).Fill();
        if (!hasFilm)
        {
            var painted = Footballer.Of(Duel.MyTeamData.Members[0]).WaistUp(isWon ? Mood.Joy : Mood.Sad);
            ResultPages.Person(ResultPages.Column(Page), painted, isWon ? 680 : 780, 50, isWon ? 0.86f : 0.96f);
        }
        film = DemoManager.Instance?.DemoCamera;
        ResultPages.Ink(Page, 480, InkEnd);
        var column = ResultPages.Column(Page);
        return (column, ResultPages.Word(column, GameText.GetText(isWon ? "Label_Result_Win" : "Label_Result_Lose"), isWon, isWon ? 250 : 210, WordRoom));
    }

    protected override void Update() => film?.HiddenBottom = 1 - InkEnd / Page.Rect.Height;

    protected override void OnDestroy() => film?.HiddenBottom = 0;
}
