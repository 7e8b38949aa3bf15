/*
 * Compares two serializers on equal data. Prepare writes the answer by the contract, then reads
 * those bytes into the twin class that LibraryTwins emits, so both sides hold the same values. The
 * write benchmarks start from these two objects, and the read benchmarks share the same bytes.
 */
using BenchmarkDotNet.Attributes;
using MessagePack;
using MessagePack.Resolvers;
using Vesk.Contract;

namespace Vesk.Benchmarks.Contract;

/// <summary>Writes and reads a map answer with 50 stadiums, by the contract and by the library's own formatters.</summary>
[MemoryDiagnoser]
public class MapAnswer
{
    /// <summary>
    /// Resolvers are asked in order: Ulid members get their own formatter, and the rest, including
    /// the attributed twin classes, falls to the standard one.
    /// </summary>
    static readonly MessagePackSerializerOptions libraryOptions = new(
        CompositeResolver.Create(UlidMessagePackResolver.Instance, StandardResolver.Instance));

    readonly TileStadiumsListResponse answer = MakeAnswer();
    /// <summary>
    /// This type exists only at run time, which is why the library is called through its overloads
    /// that take a Type.
    /// </summary>
    readonly Type twinType = LibraryTwins.Of(typeof(TileStadiumsListResponse));
    byte[] bytes = [];
    object twin = new();

    [GlobalSetup]
    public void Prepare()
    {
        // The order matters: ReadByLibrary needs the bytes, and WriteByLibrary needs the twin that
        // it returns.
        bytes = Wire.Write(answer);
        twin = ReadByLibrary();
        // Compares lengths, so a member that one side leaves out stops the run before anything is
        // measured.
        if (WriteByLibrary().Length != bytes.Length)
            throw new InvalidOperationException("The two ways don't write the same members.");
    }

    [Benchmark]
    public byte[] WriteByContract() => Wire.Write(answer);

    [Benchmark]
    public byte[] WriteByLibrary() => MessagePackSerializer.Serialize(twinType, twin, libraryOptions);

    [Benchmark]
    public object ReadByContract() => Wire.Read<TileStadiumsListResponse>(bytes)!;

    [Benchmark]
    public object ReadByLibrary() => MessagePackSerializer.Deserialize(twinType, bytes, libraryOptions)!;

    static TileStadiumsListResponse MakeAnswer() => new()
    {
        ExecuteKey = Ulid.NewUlid(),
        Tiles =
        [
            new TileStadium
            {
                TileKey = Ulid.NewUlid(),
                UpdateTick = DateTime.UtcNow.Ticks,
                StadiumList = [.. Enumerable.Range(1, 50).Select(MakeStadium)],
            },
        ],
    };

    /// <summary>
    /// Grade cycles through 1 to 10: number 9 gives 10, number 10 gives 1 again.
    /// </summary>
    static StadiumMapInfo MakeStadium(int number) => new()
    {
        StadiumKey = Ulid.NewUlid(),
        Name = $"Stadium {number}",
        Level = number,
        Grade = number % 10 + 1,
        Country = 392,
        Tile = new TilePosValue { X = 58211 + number, Y = 25806 },
        Locations = [new LocationValue { Latitude = 35.68 + number * 0.001, Longitude = 139.76 }],
        UpdateTick = DateTime.UtcNow.Ticks,
        SimpleStadiumPlayerList = [.. Enumerable.Range(1, 6).Select(MakePlayer)],
        ChallengerUserList = [MakeChallenger(number)],
    };

    /// <summary>
    /// The MasterId is too large for 32 bits, so it takes MessagePack's eight-byte integer form.
    /// </summary>
    static SimpleStadiumPlayer MakePlayer(int number) => new()
    {
        MasterId = 5_168_797_258_015_064_065 + number,
        AppearStartTick = DateTime.UtcNow.Ticks,
        AppearSecond = 600 * number,
        DisplayRate = 100,
    };

    static ChallengerUserInfo MakeChallenger(int number) => new()
    {
        ChallengerKey = Ulid.NewUlid(),
        UserKey = Ulid.NewUlid(),
        Name = $"User {number}",
        AppearStartTick = DateTime.UtcNow.Ticks,
        AppearSecond = 3600,
        Avatar = new AvatarValue { HeadModel = "head_01", TopsModel = "tops_03", HairColor = 0x332211, SkinColor = 0xEECCAA },
    };
}
