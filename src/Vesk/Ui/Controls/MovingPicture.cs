namespace Vesk;

/// <summary>A picture that changes with the time since it appeared.</summary>
public sealed class MovingPicture : Component
{
    double since;

    public required Image Picture { get; init; }
    public required Func<float, Picture> Draw { get; init; }

    protected override void OnEnable()
    {
        since = Time.UnscaledNow;
        Picture.Picture = Draw(0);
    }

    protected override void Update() => Picture.Picture = Draw((float)(Time.UnscaledNow - since));
}
