namespace Vesk;

/// <summary>The frame of a text field, and the line below it that says why a text is refused.</summary>
sealed class FieldFace : Component
{
    bool isRefused;

    public required Image Picture { get; init; }
    public required TextField Field { get; init; }

    /// <summary>Stands with its icon on a line of its own.</summary>
    public required Label Reason { get; init; }

    public void SetError(string? why)
    {
        isRefused = why != null;
        Reason.Text = why ?? "";
        Reason.Actor.Parent!.ActiveSelf = isRefused;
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
