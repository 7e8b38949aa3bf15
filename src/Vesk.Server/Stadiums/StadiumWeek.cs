namespace Vesk.Server;

/// <summary>The points that users have collected at a stadium in one week; the key names both.</summary>
sealed class StadiumWeek
{
    /// <summary>The stadium's highest level that week: the higher it is, the more points bots collect there.</summary>
    public int Level { get; set; }

    /// <summary>Most points first; among equals, whoever got there first.</summary>
    public List<Share> Shares { get; set; } = [];

    public static string KeyOf(Ulid stadium, long week) => $"{stadium}/{week}";

    public static long WeekOf(string key) => long.Parse(key[(key.IndexOf('/') + 1)..]);

    /// <summary>Returns the new total.</summary>
    public int Add(Ulid user, int points)
    {
        var share = Shares.Find(share => share.User == user) ?? new(user, 0);
        Shares.Remove(share);
        share = share with { Points = share.Points + points };
        var place = Shares.FindIndex(other => other.Points < share.Points);
        Shares.Insert(place < 0 ? Shares.Count : place, share);
        return share.Points;
    }

    internal sealed record Share(Ulid User, int Points);
}
