/*
 * Puts a touchable picture and a tap gesture on one actor and passes taps on to TapAction while
 * the component is enabled.
 */
namespace Vesk.Map;

/// <summary>For developers: a picture that does something when it is tapped.</summary>
sealed class ZRMapDebugTapButton : Component
{
    public required Image ButtonImage { get; init; }
    public required TapGesture TapGesture { get; init; }
    public Action? TapAction { get; set; }

    public static ZRMapDebugTapButton Build(Picture? picture)
    {
        var image = Ui.Picture(picture, takesTouches: true);
        return image.Actor.Add(new ZRMapDebugTapButton { ButtonImage = image, TapGesture = image.Actor.Add(new TapGesture()) });
    }

    /// <summary>
    /// TapAction is read at the tap, so it can be set or replaced after Build.
    /// </summary>
    protected override void OnEnable() => TapGesture.Tapped = () => TapAction?.Invoke();

    protected override void OnDisable() => TapGesture.Tapped = null;
}
