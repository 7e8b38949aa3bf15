namespace Vesk;

/// <summary>The text and action of a dialog's button. The dialog stays open until the action closes it.</summary>
/// <param name="IsDanger">For what can't be undone.</param>
/// <param name="Sound">If it isn't the usual one for its position.</param>
public readonly record struct DialogButton(string Text, Action? Action = null, bool IsDanger = false, string? Sound = null);
