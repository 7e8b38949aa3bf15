namespace Vesk.Server;

/// <summary>
/// A single call by a user. Each operation is a method here, and each feature keeps its part of this class in its own folder.
/// <para>
/// A method reads documents with <c>Documents.Read</c>, changes them with <c>Documents.Edit</c> and returns its record. If
/// the rules forbid something, it throws a <see cref="Refusal"/>, at any depth: then nothing is changed, and the record
/// carries the reason. Changes are written when the method ends, so there is no need to save. It may run twice if another
/// call got in between.
/// </para>
/// </summary>
sealed partial class GameCall(GameWorld world, Documents documents, Ulid user) : IHubMethod
{
    public GameWorld World { get; } = world;
    public Documents Documents { get; } = documents;

    /// <summary>The calling user. Never taken from the arguments.</summary>
    public Ulid User { get; } = user;

    /// <summary>In UTC, and the same throughout the call.</summary>
    public DateTime Now { get; private init; } = world.Options.Clock.GetUtcNow().UtcDateTime;

    /// <summary>The player's local day.</summary>
    public DateTime Today => World.Calendar.DayOf(Now);

    public long Week => World.Calendar.WeekOf(Now);

    public MasterData Master => World.Master;

    /// <summary>A document of the calling user, for reading only.</summary>
    public T Read<T>()
        where T : class, new() => Documents.Read<T>(User);

    /// <summary>A document of the calling user, to be changed.</summary>
    public T Edit<T>()
        where T : class, new() => Documents.Edit<T>(User);

    /// <summary>
    /// Returns a stored time. One that lies in the future came from a wrong clock and counts as never, or nothing would
    /// happen until then.
    /// </summary>
    public DateTime PastOrNever(DateTime time) => time <= Now ? time : default;

    /// <summary>Acts on behalf of another user within this call.</summary>
    public GameCall For(Ulid user) => user == User ? this : new GameCall(World, Documents, user) { Now = Now };

    /// <summary>Records that the calling user did something that missions and awards may count.</summary>
    public void Count(Deed deed, int number = 1)
    {
        var total = Edit<Deeds>().Add(deed, number);
        CountForMissions(deed, number);
        CountForEmblems(deed, total);
    }

    public async Task CheckWssrConnection()
    {
    }
}
