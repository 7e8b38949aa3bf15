namespace Vesk;

/// <summary>What a button of a dialog says and does. The dialog stays open: the action closes it when it is time.</summary>
/// <param name="IsDanger">For what can't be taken back.</param>
/// <param name="Sound">If it isn't the usual one of its place.</param>
public readonly record struct DialogButton(string Text, Action? Action = null, bool IsDanger = false, string? Sound = null);
