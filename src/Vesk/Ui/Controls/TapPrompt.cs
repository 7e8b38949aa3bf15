namespace Vesk;

/// <summary>Fades in and out while the screen waits for a touch.</summary>
public sealed class TapPrompt : Component
{
    const double HalfSeconds = 1;

    Tween? breath;

    public required Label Label { get; init; }

    protected override void OnEnable()
    {
        var group = Get<CanvasGroup>()!;
        group.Alpha = 0;
        breath = group.FadeTo(1, HalfSeconds).Loop(kind: LoopKind.BackAndForth).Unscaled();
    }

    protected override void OnDisable() => breath?.Kill();
}
