namespace Vesk;

/// <summary>An item that a dialog is about. Its words are shown as they are.</summary>
/// <param name="Count">How many the user has.</param>
public sealed record DialogItem(Picture? Picture, string Name, string Description, int Count);
