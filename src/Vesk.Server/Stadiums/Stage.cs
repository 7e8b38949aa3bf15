using System.Buffers.Binary;

namespace Vesk.Server;

/// <summary>
/// Who stands on a stadium's stage, as one user sees it. Everybody steps aside for those who were settled before them, so
/// nobody stands there twice and whoever is there stays.
/// </summary>
/// <param name="level">The user's at a time.</param>
sealed class Stage(Programme programme, Stadium stadium, StadiumItems items, int ownSupporters, Func<DateTime, GrowthLevel> level)
{
    const int Places = Programme.Places;

    static readonly PLAYER_TRANSACTION_CLASS[] classes =
    [
        PLAYER_TRANSACTION_CLASS.Near,
        PLAYER_TRANSACTION_CLASS.Middle,
        PLAYER_TRANSACTION_CLASS.Far,
        PLAYER_TRANSACTION_CLASS.Area,
        PLAYER_TRANSACTION_CLASS.Zantor,
    ];

    readonly Dictionary<(StadiumItems.Flag Flag, long Block), Appearance?> guests = [];

    /// <summary>
    /// Whoever comes with this popup: nobody who is there or has just left. At each place every second visitor is drawn first, and who
    /// comes in between steps aside for both.
    /// </summary>
    public Appearance Regular(long popup)
    {
        var (settled, supporters) = (SettledAt(popup), SupportersAt(popup));
        long[] neighbours = popup / Places % 2 == 0
            ? [Regular(popup - Places).Player.BaseId]
            : [Draw(popup - Places, SupportersAt(popup - Places), SettledAt(popup - Places)).BaseId, Draw(popup + Places, ownSupporters, settled).BaseId];
        var player = Draw(popup, supporters, settled, neighbours);
        return new(
            KeyOf(new Lot(stadium.Seed, (ulong)popup), player), player, classes[popup % Places], programme.TimeOf(popup), programme.TimeOf(popup + Places), supporters,
            programme.DisplayRateWith(supporters));
    }

    /// <summary>
    /// Whom a flag brings during five popups. Guests stay as long as the others, but come and go with their flag. Where all
    /// whom it calls are there already, one of them comes back as a guest; null when there is no time left for it.
    /// </summary>
    public Appearance? Guest(StadiumItems.Flag flag, long block) =>
        guests.TryGetValue((flag, block), out var known) ? known : guests[(flag, block)] = DrawGuest(flag, block);

    /// <param name="time">What was settled by then counts.</param>
    MD_PlayerMaster Draw(long popup, int supporters, DateTime time, params long[] neighbours)
    {
        var (start, end) = (programme.TimeOf(popup), programme.TimeOf(popup + Places));
        var others = items.Flags
            .SelectMany(flag => new[] { popup / Places, popup / Places + 1 }.Where(block => SettledAt(flag, block) <= time).Select(block => Guest(flag, block)))
            .Where(guest => guest?.Start < end && guest.End > start).Select(guest => guest!.Player.BaseId).Concat(neighbours).ToArray();
        var lot = new Lot(stadium.Seed, (ulong)popup);
        var cast = ((int)(stadium.Seed % Places) + (int)(popup % Places)) % Places;
        return programme.Cast.DrawRegular(ref lot, cast, level(time), programme.DisplayRateWith(supporters), player => others.Contains(player.BaseId));
    }

    Appearance? DrawGuest(StadiumItems.Flag flag, long block)
    {
        var (start, end) = (programme.TimeOf(block * Places), programme.TimeOf((block + 1) * Places));
        (start, end) = (start > flag.Since ? start : flag.Since, end < flag.Until ? end : flag.Until);
        var others = start < end ? SettledBefore(flag, block, start, end).ToArray() : [];
        for (; start < end; start = others.Select(other => other.End).Where(left => left > start).DefaultIfEmpty(end).Min())
        {
            var seed = stadium.Seed ^ (ulong)flag.Reason << 32 ^ (ulong)flag.Value;
            var lot = new Lot(seed, 0);
            var guest = programme.Cast.DrawGuest(
                ref lot, flag, level(SettledAt(flag, block)), player => others.Any(other => other.End > start && other.Player.BaseId == player.BaseId), block);
            if (guest is not null)
                return new(KeyOf(new Lot(seed, (ulong)block), guest), guest, flag.Reason, start, end, 0, programme.DisplayRateWith(0));
        }

        return null;
    }

    /// <summary>All who are there during this time and were settled before the guest.</summary>
    IEnumerable<Appearance> SettledBefore(StadiumItems.Flag flag, long block, DateTime start, DateTime end)
    {
        var settled = SettledAt(flag, block);
        for (var popup = (block - 1) * Places + 1; popup < (block + 1) * Places; popup++)
        {
            var coming = programme.TimeOf(popup);
            if (SettledAt(popup) < settled && coming < end && programme.TimeOf(popup + Places) > start) yield return Regular(popup);
        }

        foreach (var other in items.Flags.Where(other => (SettledAt(other, block), other.Reason).CompareTo((settled, flag.Reason)) < 0))
        {
            if (Guest(other, block) is { } guest && guest.Start < end && guest.End > start) yield return guest;
        }
    }

    int SupportersAt(long popup) => ownSupporters + items.EliteSupporters.GetValueOrDefault(popup);

    DateTime SettledAt(long popup) => programme.TimeOf(popup) - Programme.Settled;

    /// <summary>Guests are settled while those before them are on stage, or when their flag goes up.</summary>
    DateTime SettledAt(StadiumItems.Flag flag, long block)
    {
        var settled = programme.TimeOf((block - 1) * Places) - Programme.Settled;
        return settled > flag.Since ? settled : flag.Since;
    }

    static Ulid KeyOf(Lot lot, MD_PlayerMaster player)
    {
        var visit = lot.Next();
        Span<byte> bytes = stackalloc byte[16];
        BinaryPrimitives.WriteUInt64BigEndian(bytes, visit);
        BinaryPrimitives.WriteUInt64BigEndian(bytes[8..], Lot.Mix(visit ^ (ulong)player.MasterId));
        return new Ulid(bytes);
    }
}
