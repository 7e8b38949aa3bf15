namespace Vesk.Server;

/// <summary>How often a user has done each deed, or how far they have come.</summary>
sealed class Deeds
{
    public Dictionary<Deed, int> Totals { get; set; } = [];

    /// <summary>Returns the new total.</summary>
    public int Add(Deed deed, int number)
    {
        var before = Totals.GetValueOrDefault(deed);
        return Totals[deed] = deed switch
        {
            Deed.FriendPosition => before | 1 << number,
            >= Deed.UserLevel => Math.Max(before, number),
            _ => before + number,
        };
    }
}
