using Kiln;
using Vesk.Content;

namespace Vesk;

/// <summary>The frame of a text field, and the line below it that says why a text is refused.</summary>
sealed class FieldFace : Component
{
    Label? reason;
    bool isRefused;

    public required Image Picture { get; init; }
    public required TextField Field { get; init; }

    public void Refuse(string? why)
    {
        isRefused = why != null;
        if (why != null && reason == null)
        {
            reason = Ui.Text(TextStyles.Body, why, Palette.TextOnLightDanger);
            reason.On(Actor);
        }
        if (reason != null)
        {
            reason.Actor.ActiveSelf = isRefused;
            reason.Text = why ?? "";
            reason.At(0, Rect.Height + 14, Rect.Width, reason.PreferredHeight);
        }
        Show();
    }

    protected override void Awake()
    {
        Field.FocusChanged += _ => Show();
        Field.Changed += _ => Show();
        Show();
    }

    void Show() => Picture.Picture = Draw.TextField(
        !Field.Interactable ? FieldState.Disabled : Field.IsFocused ? FieldState.Focused : isRefused ? FieldState.Refused : FieldState.Idle);
}
