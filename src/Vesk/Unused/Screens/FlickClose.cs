
namespace Vesk;

/// <summary>Closes its screen on a flick downwards.</summary>
public sealed class FlickClose : SimpleFlickGesture
{
    public required SceneControlBase SceneControlBase { get; init; }

    protected override void Start() => OnDownComplete += _ => SceneControlBase.ForceFinish();
}
