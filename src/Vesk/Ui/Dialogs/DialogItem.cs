namespace Vesk;

/// <summary>An item that a dialog is about. Its texts are shown literally.</summary>
/// <param name="Count">How many the user has.</param>
public sealed record DialogItem(Picture? Picture, string Name, string Description, int Count);
