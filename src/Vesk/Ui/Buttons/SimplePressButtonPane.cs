namespace Vesk;

/// <summary>The usual button of screens.</summary>
public sealed class SimplePressButtonPane : SimpleButtonBase
{
    /// <summary>The picture on its own object.</summary>
    public Image? Image => Get<Image>();

    protected override void Awake() => OnClick += () => Run(ActionAsync);
}
