using System.Buffers.Binary;

namespace Vesk.Server;

/// <summary>
/// Who is on a stadium's stage, as one user sees it. Each footballer gives way to those settled earlier, so nobody appears
/// twice and those on stage stay.
/// </summary>
/// <param name="level">The user's level at a time.</param>
sealed class Stage(Programme programme, Stadium stadium, StadiumItems items, int ownSupporters, Func<DateTime, GrowthLevel> level)
{
    const int Slots = Programme.Slots;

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
        long[] neighbours = popup / Slots % 2 == 0
            ? [Regular(popup - Slots).Player.BaseId]
            : [Draw(popup - Slots, SupportersAt(popup - Slots), SettledAt(popup - Slots)).BaseId, Draw(popup + Slots, ownSupporters, settled).BaseId];
        var player = Draw(popup, supporters, settled, neighbours);
        return new(
            KeyOf(new Dice(stadium.Seed, (ulong)popup), player), player, classes[popup % Slots], programme.TimeOf(popup), programme.TimeOf(popup + Slots), supporters,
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
        var (start, end) = (programme.TimeOf(popup), programme.TimeOf(popup + Slots));
        var others = items.Flags
            .SelectMany(flag => new[] { popup / Slots, popup / Slots + 1 }.Where(block => SettledAt(flag, block) <= time).Select(block => Guest(flag, block)))
            .Where(guest => guest?.Start < end && guest.End > start).Select(guest => guest!.Player.BaseId).Concat(neighbours).ToArray();
        var dice = new Dice(stadium.Seed, (ulong)popup);
        var cast = ((int)(stadium.Seed % Slots) + (int)(popup % Slots)) % Slots;
        return programme.Cast.DrawRegular(ref dice, cast, level(time), programme.DisplayRateWith(supporters), player => others.Contains(player.BaseId));
    }

    Appearance? DrawGuest(StadiumItems.Flag flag, long block)
    {
        var (start, end) = (programme.TimeOf(block * Slots), programme.TimeOf((block + 1) * Slots));
        (start, end) = (start > flag.Since ? start : flag.Since, end < flag.Until ? end : flag.Until);
        var others = start < end ? SettledBefore(flag, block, start, end).ToArray() : [];
        for (; start < end; start = others.Select(other => other.End).Where(left => left > start).DefaultIfEmpty(end).Min())
        {
            var seed = stadium.Seed ^ (ulong)flag.Reason << 32 ^ (ulong)flag.Value;
            var dice = new Dice(seed, 0);
            var guest = programme.Cast.DrawGuest(
                ref dice, flag, level(SettledAt(flag, block)), player => others.Any(other => other.End > start && other.Player.BaseId == player.BaseId), block);
            if (guest is not null)
                return new(KeyOf(new Dice(seed, (ulong)block), guest), guest, flag.Reason, start, end, 0, programme.DisplayRateWith(0));
        }

        return null;
    }

    /// <summary>Everybody on stage during this time who was settled before the guest.</summary>
    IEnumerable<Appearance> SettledBefore(StadiumItems.Flag flag, long block, DateTime start, DateTime end)
    {
        var settled = SettledAt(flag, block);
        for (var popup = (block - 1) * Slots + 1; popup < (block + 1) * Slots; popup++)
        {
            var coming = programme.TimeOf(popup);
            if (SettledAt(popup) < settled && coming < end && programme.TimeOf(popup + Slots) > start) yield return Regular(popup);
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
        var settled = programme.TimeOf((block - 1) * Slots) - Programme.Settled;
        return settled > flag.Since ? settled : flag.Since;
    }

    static Ulid KeyOf(Dice dice, MD_PlayerMaster player)
    {
        var visit = dice.Next();
        Span<byte> bytes = stackalloc byte[16];
        BinaryPrimitives.WriteUInt64BigEndian(bytes, visit);
        BinaryPrimitives.WriteUInt64BigEndian(bytes[8..], Dice.Mix(visit ^ (ulong)player.MasterId));
        return new Ulid(bytes);
    }
}
