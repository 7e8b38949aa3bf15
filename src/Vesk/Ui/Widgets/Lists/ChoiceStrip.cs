using System.Numerics;

namespace Vesk;

/// <summary>Things side by side that pass through the middle of a strip, where they are larger. Pressing one moves it there.</summary>
public sealed class ChoiceStrip : Component
{
    const float MiddleScale = 1.24f;

    (float Place, float Width) shown;

    public required SnapScrollRect Pages { get; init; }
    public required IReadOnlyList<Component> Cells { get; init; }
    public required float Step { get; init; }
    public required float Gap { get; init; }

    protected override void Awake()
    {
        for (var i = 0; i < Cells.Count; i++)
        {
            var index = i;
            if (Cells[i].Get<Button>() is { } button) button.Clicked += () => Pages.Turn(index);
        }
        Arrange();
    }

    protected override void LateUpdate() => Arrange();

    void Arrange()
    {
        var content = Pages.ScrollView.Content;
        var now = (content.AnchoredPosition.X, Rect.Width);
        if (shown == now) return;
        shown = now;
        content.Width = Rect.Width + Step * (Cells.Count - 1);
        for (var i = 0; i < Cells.Count; i++) Place(Cells[i].Rect, i * Step, Math.Clamp(i + content.AnchoredPosition.X / Step, -1, 1));
    }

    /// <param name="side">How far it is from the middle, in steps, at most one.</param>
    void Place(RectTransform cell, float place, float side)
    {
        cell.Anchor = Corner.Left;
        cell.AnchoredPosition = new(Rect.Width / 2 + place + side * Gap, 0);
        cell.LocalScale = new Vector3(MiddleScale + (1 - MiddleScale) * MathF.Abs(side));
    }
}
