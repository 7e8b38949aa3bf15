namespace Vesk;

/// <summary>The usual button of dialogs: it answers a tap.</summary>
public class SimplePressButton : GestureButton
{
    public TapGesture TapGesture { get; private set; } = null!;

    /// <summary>The picture on its own object.</summary>
    public Image? Image => Get<Image>();

    /// <summary>Enables it or greys it out.</summary>
    public void SetEnable(bool enable)
    {
        Enabled = enable;
        Get<PressFace>()?.SetEnabled(enable);
    }

    protected override void Awake() => TapGesture = Actor.GetOrAdd<TapGesture>();

    protected override void OnEnable() => TapGesture.Tapped += React;

    protected override void OnDisable() => TapGesture.Tapped -= React;
}
