using Kiln;

namespace Vesk.Content;

/// <summary>The letters of the name land one by one, and the player turns to us. Ends as <see cref="TitleLoopMovie"/> begins.</summary>
public sealed class TitleMovie(TitleScene scene) : MovieClip
{
    const float FirstFall = 0.1f, Between = 0.15f, FallTime = 0.35f;

    /// <summary>When the letters touch down, one after the other.</summary>
    public static IEnumerable<double> Landings => Enumerable.Range(0, TitleLetters.Count).Select(letter => (double)(FirstFall + letter * Between + FallTime / 2));

    public override double Seconds => 2;

    public override void Prepare() => scene.Prepare();

    public override Picture At(double time)
    {
        var seconds = (float)time;
        var turned = 1 - Ease.InOutCubic.At(StartUpMovie.Share(seconds, 0.6f, 1.6f));
        Func<int, float>? landed = Landed(TitleLetters.Count - 1) < 1 ? Landed : null;
        return scene.At(StadiumScene.Round - 2 + seconds, turned, landed);

        float Landed(int letter) => StartUpMovie.Share(seconds, FirstFall + letter * Between, FirstFall + letter * Between + FallTime);
    }
}
