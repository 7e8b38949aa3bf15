namespace Vesk;

/// <summary>A page of pieces that need the tables and a user with possessions: <c>./shots NAME</c> opens it over the map.</summary>
abstract class GameShowcase(string name) : SceneRecipe
{
    public sealed override string Name => name;

    public sealed override void Build(Scene scene)
    {
        var canvas = Ui.Canvas(name, CanvasOrder.Menu, fillsScreen: true);
        var page = Ui.Picture(Draw.Flat(Palette.Chalk50), takesTouches: true).On(canvas).Fill().Actor;
        page.Add(new Filler { Fill = () => Fill(page) });
        scene.Add(canvas.Actor);
    }

    protected abstract void Fill(Actor page);

    /// <summary>For dialogs: one of four screens of half size.</summary>
    protected static DialogStage Quarter(Actor page, int place)
    {
        var stage = DialogStage.Build("Stage");
        ShowcasePage.PutInQuarter(page, stage, place);
        return stage;
    }

    sealed class Filler : BaseSceneController
    {
        public required Action Fill { get; init; }

        protected override void OnMenuStart() => Fill();
    }
}
