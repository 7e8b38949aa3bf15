using Kiln;

namespace Vesk.Content;

/// <summary>A full stadium seen from the grass, as wide as the screen that shows it. Loops seamlessly.</summary>
public sealed class StadiumMovie(TimeOfDay time) : MovieClip
{
    readonly StadiumScene stadium = new(time);

    public override double Seconds => StadiumScene.Round;

    public override void Prepare() => stadium.Prepare();

    public override Picture At(double time) =>
        SkiaPictures.Draw(new(StadiumScene.Width, StadiumScene.Height), (canvas, area) =>
        {
            canvas.Save();
            canvas.ClipRect(area);
            // A narrow screen shows less of its sides, a wide one more.
            var scale = area.Height / StadiumScene.Height;
            canvas.Translate(area.MidX - StadiumScene.Width / 2f * scale, area.Top);
            canvas.Scale(scale);
            stadium.Paint(canvas, (float)time, beside: MathF.Max(0, area.Width / scale - StadiumScene.Width) / 2);
            canvas.Restore();
        });
}
