using Kiln;

namespace Vesk.Content;

/// <summary>A full stadium as one sees it from the grass. Its end meets its beginning.</summary>
public sealed class StadiumMovie(Daytime time) : MovieClip
{
    readonly StadiumScene stadium = new(time);

    public override double Seconds => StadiumScene.Round;

    public override void Prepare() => stadium.Prepare();

    public override Picture At(double time) =>
        SkiaPictures.Draw(new(StadiumScene.Width, StadiumScene.Height), (canvas, area) =>
        {
            canvas.Save();
            canvas.Fit(area, StadiumScene.Width, StadiumScene.Height);
            canvas.ClipRect(new(0, 0, StadiumScene.Width, StadiumScene.Height));
            stadium.Paint(canvas, (float)time);
            canvas.Restore();
        });
}
