using Kiln;

namespace Vesk.Content;

/// <summary>Behind the title screen: clouds, crowd, breathing. Its end meets its beginning.</summary>
public sealed class TitleLoopMovie(TitleScene scene) : MovieClip
{
    public override double Seconds => StadiumScene.Round;

    public override void Prepare() => scene.Prepare();

    public override Picture At(double time) => scene.At((float)time, 0, null);
}
