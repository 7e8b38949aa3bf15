namespace Vesk.Server;

/// <summary>
/// Which footballers come to a stadium, and when. It follows from stadium and time, so nothing is stored.
/// <para>
/// At each popup minute one comes and takes the place of the one who has been there longest, so that five are always on
/// stage. A flag brings one more, for as long as it flies.
/// </para>
/// </summary>
sealed class Programme
{
    /// <summary>The places on stage, each with a class of its own.</summary>
    public const int Places = 5;

    static readonly PLAYER_TRANSACTION_CLASS[] Classes =
    [
        PLAYER_TRANSACTION_CLASS.Near,
        PLAYER_TRANSACTION_CLASS.Middle,
        PLAYER_TRANSACTION_CLASS.Far,
        PLAYER_TRANSACTION_CLASS.Area,
        PLAYER_TRANSACTION_CLASS.Zantor,
    ];

    readonly int[] popupMinutes;
    readonly int[] displayRates;
    readonly int ranksShown;
    readonly MD_PlayerMaster[] players;
    readonly MasterTable<long, MD_PlayerBaseMaster> people;

    /// <summary>By rank and place: nobody can stand on two places at once.</summary>
    readonly MD_PlayerMaster[,][] casts;

    public Programme(MasterData master, Growth growth)
    {
        popupMinutes = master.Config.StadiumPlayerPopupMinuteList!;
        displayRates = master.Config.EliteDisplayRateList!;
        ranksShown = growth.RanksShown;
        players = [.. master.Players.Rows];
        people = master.PlayerBases;
        casts = new MD_PlayerMaster[(int)ABILITY_ID.MAX + 1, Places][];
        for (var rank = 0; rank <= (int)ABILITY_ID.MAX; rank++)
        {
            for (var place = 0; place < Places; place++)
                casts[rank, place] = [.. players.Where(player => (int)player.Ability == rank && player.BaseId % Places == place)];
        }
    }

    /// <summary>The number of the last popup; they are counted through all hours.</summary>
    public long PopupAt(DateTime time) =>
        time.Ticks / TimeSpan.TicksPerHour * popupMinutes.Length + popupMinutes.Count(minute => minute <= time.Minute) - 1;

    /// <summary>How the chance of good players rises with so many elite supporters, in percent.</summary>
    public int DisplayRateWith(int eliteSupporters) => displayRates[Math.Clamp(eliteSupporters, 0, displayRates.Length - 1)];

    /// <summary>Who is on stage and who comes next, by the time of their coming.</summary>
    /// <param name="highest">The highest rank that the asking user sees.</param>
    /// <param name="ownSupporters">Elite supporters that the stadium always has.</param>
    public IReadOnlyList<Appearance> At(Stadium stadium, StadiumItems items, int ownSupporters, ABILITY_ID highest, DateTime now)
    {
        var last = PopupAt(now);
        var appearances = new List<Appearance>(2 * Places + 4);
        for (var popup = last - Places + 1; popup <= last + Places; popup++)
            appearances.Add(Regular(stadium, popup, ownSupporters + items.EliteSupporters.GetValueOrDefault(popup), highest));
        AddGuests(items.CountryFlag, PLAYER_TRANSACTION_CLASS.Nationality, (player, country) => people[player.BaseId].Nationality == country);
        AddGuests(items.PositionFlag, PLAYER_TRANSACTION_CLASS.Position, (player, position) => (int)player.Position == position);
        appearances.Sort((one, other) => one.Start.CompareTo(other.Start));
        return appearances;

        void AddGuests(StadiumItems.Flag? flag, PLAYER_TRANSACTION_CLASS reason, Func<MD_PlayerMaster, int, bool> fits)
        {
            if (flag is null || now >= flag.Until)
                return;
            var block = last / Places;
            for (var next = block; next <= block + 1 && TimeOf(next * Places) < flag.Until; next++)
                appearances.Add(Guest(stadium, flag, next, reason, highest, fits));
        }
    }

    DateTime TimeOf(long popup) =>
        new DateTime(popup / popupMinutes.Length * TimeSpan.TicksPerHour, DateTimeKind.Utc).AddMinutes(popupMinutes[popup % popupMinutes.Length]);

    Appearance Regular(Stadium stadium, long popup, int supporters, ABILITY_ID highest)
    {
        var lot = new Lot(stadium.Seed, (ulong)popup);
        var rate = DisplayRateWith(supporters);
        var place = (int)(popup % Places);
        var cast = ((int)(stadium.Seed % Places) + place) % Places;

        // The second rank from above is the most common one. Elite supporters bring more of the upper two.
        Span<int> weights = stackalloc int[ranksShown];
        for (var below = 0; below < ranksShown; below++)
        {
            var rank = (int)highest - below;
            if (rank > 0 && casts[rank, cast].Length > 0)
                weights[below] = (ranksShown - Math.Abs(below - 1)) * (below < 2 ? rate : 100);
        }

        var candidates = casts[(int)highest - lot.NextOf(weights), cast];
        var player = candidates[lot.Next(candidates.Length)];
        return new(KeyOf(lot, player), player, Classes[place], TimeOf(popup), TimeOf(popup + Places), supporters, rate);
    }

    /// <summary>Guests stay as long as the others, but come and go with their flag.</summary>
    Appearance Guest(
        Stadium stadium,
        StadiumItems.Flag flag,
        long block,
        PLAYER_TRANSACTION_CLASS reason,
        ABILITY_ID highest,
        Func<MD_PlayerMaster, int, bool> fits)
    {
        var lot = new Lot(stadium.Seed ^ (ulong)reason << 32 ^ (ulong)flag.Value, (ulong)block);
        var all = players.Where(player => fits(player, flag.Value)).ToArray();
        var shown = all.Where(player => player.Ability <= highest && (int)player.Ability > (int)highest - ranksShown).ToArray();

        // Nobody from there is of such a rank: then whoever comes closest.
        if (shown.Length == 0)
            shown = [all.MinBy(player => Math.Abs(player.Ability - highest))!];
        var player = shown[lot.Next(shown.Length)];
        var (start, end) = (TimeOf(block * Places), TimeOf((block + 1) * Places));
        return new(
            KeyOf(lot, player), player, reason, start > flag.Since ? start : flag.Since, end < flag.Until ? end : flag.Until, 0, DisplayRateWith(0));
    }

    static Ulid KeyOf(Lot lot, MD_PlayerMaster player)
    {
        var visit = lot.Next();
        var (high, low) = (visit, Lot.Mix(visit ^ (ulong)player.MasterId));
        Span<byte> bytes = stackalloc byte[16];
        System.Buffers.Binary.BinaryPrimitives.WriteUInt64BigEndian(bytes, high);
        System.Buffers.Binary.BinaryPrimitives.WriteUInt64BigEndian(bytes[8..], low);
        return new Ulid(bytes);
    }
}
