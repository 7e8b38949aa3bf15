namespace Vesk;

/// <summary>All that is known of the duel that is prepared, played or just over. So far empty.</summary>
public sealed class DuelInformation;
