namespace Vesk.Duel;

/// <summary>Lets the user continue with a tap anywhere or a key.</summary>
public sealed class ScreenTap : Component
{
    Action? next;

    public required Actor Prompt { get; init; }
    public required CanvasGroup Word { get; init; }
    public required Button Area { get; init; }

    /// <summary>Waits for a tap until the next call. Only the first one counts.</summary>
    public void SetScreenTap(Action action)
    {
        next = action;
        Prompt.ActiveSelf = true;
        Tweens.Kill(Word);
        Word.Alpha = 0;
        Word.FadeTo(1, 1).Loop(kind: LoopKind.BackAndForth);
    }

    public void ClearScreenTap()
    {
        next = null;
        Tweens.Kill(Word);
        Prompt.ActiveSelf = false;
    }

    protected override void Awake() => Area.Clicked += () =>
    {
        var tapped = next;
        ClearScreenTap();
        tapped?.Invoke();
    };
}
