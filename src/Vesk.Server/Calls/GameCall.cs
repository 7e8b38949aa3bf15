namespace Vesk.Server;

/// <summary>
/// One call of one user. Each operation is a method here; each feature has its files of this class in its folder.
/// <para>
/// A method reads documents with <c>Documents.Read</c>, changes them with <c>Documents.Edit</c> and returns its record.
/// Where the rules say no it throws a <see cref="Refusal"/>, from however deep: then nothing is changed and the record
/// carries the reason. All is written when the method ends, so there is nothing to save. It may run twice when another
/// call got in between.
/// </para>
/// </summary>
sealed partial class GameCall(GameWorld world, Documents documents, Ulid user) : IHubMethod
{
    public GameWorld World { get; } = world;
    public Documents Documents { get; } = documents;

    /// <summary>Who asks. Never taken from the arguments.</summary>
    public Ulid User { get; } = user;

    /// <summary>The same moment during the whole call, in UTC.</summary>
    public DateTime Now { get; private init; } = world.Options.Clock.GetUtcNow().UtcDateTime;

    /// <summary>The player's day.</summary>
    public DateTime Today => World.Calendar.DayOf(Now);

    public long Week => World.Calendar.WeekOf(Now);

    public MasterData Master => World.Master;

    /// <summary>A document of the asking user, for looking only.</summary>
    public T Read<T>()
        where T : class, new() => Documents.Read<T>(User);

    /// <summary>A document of the asking user, for changing.</summary>
    public T Edit<T>()
        where T : class, new() => Documents.Edit<T>(User);

    /// <summary>
    /// A time that was noted once. One that still lies ahead was told by a wrong clock and counts as never, or nothing would
    /// happen until then.
    /// </summary>
    public DateTime Noted(DateTime time) => time <= Now ? time : default;

    /// <summary>Lets another user do something within this call.</summary>
    public GameCall For(Ulid user) => user == User ? this : new GameCall(World, Documents, user) { Now = Now };

    /// <summary>The asking user did something that missions and awards may count.</summary>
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
