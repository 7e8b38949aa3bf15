using System.Buffers.Binary;

namespace Vesk.Server;

/// <summary>
/// Who is on a stadium's stage, as one user sees it. Each footballer gives way to those settled earlier, so nobody appears
/// twice and those on stage stay.
/// </summary>
/// <param name="level">The user's level at a time.</param>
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
    /// Who arrives at this popup: nobody who is there already or has just left. At each place, every other visitor is drawn first, and
    /// those in between avoid both neighbours.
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
    /// Who comes for a flag during a block of five popups. Guests stay as long as the others, but come and go with their
    /// flag. If everybody it calls is already there, one of them returns as a guest after leaving; null if there is no time
    /// left for that.
    /// </summary>
    public Appearance? Guest(StadiumItems.Flag flag, long block) =>
        guests.TryGetValue((flag, block), out var known) ? known : guests[(flag, block)] = DrawGuest(flag, block);

    /// <param name="time">Only what was settled by then counts.</param>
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

    /// <summary>Everybody on stage during this time who was settled before the guest.</summary>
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

    /// <summary>Guests are settled one block ahead, or when their flag goes up.</summary>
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
