namespace Vesk.Tutorial;

/// <summary>The crowded stadium behind the guide, until he leads to a real one.</summary>
sealed class StadiumBackGround : Component
{
    public required Canvas Canvas { get; init; }
    public required MoviePlayer Movie { get; init; }

    public static StadiumBackGround Build()
    {
        var canvas = Ui.Canvas("StadiumBackGround", CanvasOrder.BackUi, fillsScreen: true);
        var picture = Ui.Picture(null).On(canvas).Fill();
        canvas.Actor.ActiveSelf = false;
        var movie = canvas.Actor.Add(new MoviePlayer { Screen = picture, Clip = new StadiumMovie(TimeOfDay.Day), Loops = true });
        return new Actor(nameof(StadiumBackGround)).With(canvas.Actor).Add(new StadiumBackGround { Canvas = canvas, Movie = movie });
    }

    /// <summary>Completes when it can be seen.</summary>
    public async Task Show()
    {
        Canvas.Actor.ActiveSelf = true;
        Movie.Play();
        await Until(() => Movie.IsPlaying);
    }

    public void Hide() => Canvas.Actor.ActiveSelf = false;
}
