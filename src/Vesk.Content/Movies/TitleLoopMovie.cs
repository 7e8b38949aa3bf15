using Kiln;

namespace Vesk.Content;

/// <summary>Plays behind the title screen in a seamless loop: clouds, crowd, breathing.</summary>
public sealed class TitleLoopMovie(TitleScene scene) : MovieClip
{
    public override double Seconds => StadiumScene.Round;

    public override void Prepare() => scene.Prepare();

    public override Picture At(double time) => scene.At((float)time, 0, null);
}
