namespace Vesk.Duel;

/// <summary>Lets the user get on with a tap anywhere, or with a key.</summary>
public sealed class ScreenTap : Component
{
    Action? next;

    public required Actor Prompt { get; init; }
    public required Label Text { get; init; }
    public required Button Area { get; init; }

    /// <summary>Until the next call. Only the first tap counts.</summary>
    public void SetScreenTap(Action action, string text = "Label_Common_Skip")
    {
        next = action;
        Text.Text = GameText.GetText(text);
        Prompt.ActiveSelf = true;
        Tweens.Kill(Text);
        Text.Alpha = 0;
        Text.FadeTo(1, 0.9).Loop(-1, LoopKind.BackAndForth);
    }

    public void ClearScreenTap()
    {
        next = null;
        Tweens.Kill(Text);
        Prompt.ActiveSelf = false;
    }

    protected override void Awake() => Area.Clicked += () =>
    {
        var tapped = next;
        ClearScreenTap();
        tapped?.Invoke();
    };
}
