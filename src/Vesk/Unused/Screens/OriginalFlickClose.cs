
namespace Vesk;

/// <summary>Closes its screen on a flick downwards that no list or button on it took.</summary>
public sealed class OriginalFlickClose : OriginalFlickGesture
{
    public required SceneControlBase SceneControlBase { get; init; }

    protected override void Start() => OnDownComplete += SceneControlBase.ForceFinish;
}
