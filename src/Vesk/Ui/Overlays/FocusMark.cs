namespace Vesk;

/// <summary>Puts a ring around the button that the Tab key has reached. As a child of the button, it moves, shrinks and disappears with it.</summary>
sealed class FocusMark : Component
{
    Component? marked;
    Image? mark;

    protected override void LateUpdate()
    {
        var button = KeyFocus.Button;
        if (button == marked) return;
        mark.Live()?.Actor.Destroy();
        (marked, mark) = (button, null);
        if (button == null) return;
        mark = Ui.Picture(Draw.FocusMark());
        mark.TakesTouches = false;
        mark.Actor.Add(new LayoutElement { IsIgnored = true });
        // Rows without a gap cover each other's edges.
        var inset = button.Actor.Parent?.Get<VerticalLayout>() is { Spacing: < 12 } ? 14 : 0;
        mark.On(button).Fill(inset, inset, inset, inset);
        // Names and badges on the button's edge must stay readable.
        if (inset == 0) mark.Actor.SiblingIndex = 0;
        UiSound.Play(UiSound.Card);
    }
}
