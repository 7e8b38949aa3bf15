/*
 * Packs the master tables into bytes and gives each a version and a row count, so that clients can
 * tell what they have to fetch. The constructor goes through all the tables and so waits until
 * they have been read. After that, a request for a full table gets the stored bytes, while a
 * smaller range is serialized anew each time.
 */
using System.Security.Cryptography;

namespace Vesk.Server;

/// <summary>The master tables as clients fetch them. Each full table is serialized once.</summary>
sealed class MasterDataPackage
{
    readonly Dictionary<MASTER_DATA_TYPE, PackedTable> tables;

    public MasterDataPackage(MasterData master)
    {
        Config = master.Config;
        tables = new()
        {
            [MASTER_DATA_TYPE.Player] = Pack(master.Players.Rows),
            [MASTER_DATA_TYPE.PlayerBase] = Pack(master.PlayerBases.Rows),
            [MASTER_DATA_TYPE.SpecialSkill] = Pack(master.Skills.Rows),
            [MASTER_DATA_TYPE.SpecialSkillBase] = Pack(master.SkillBases.Rows),
            [MASTER_DATA_TYPE.Formation] = Pack(master.Formations.Rows),
            [MASTER_DATA_TYPE.Area] = Pack(master.Areas.Rows),
            [MASTER_DATA_TYPE.Country] = Pack(master.Countries.Rows),
            [MASTER_DATA_TYPE.League] = Pack(master.Leagues.Rows),
            [MASTER_DATA_TYPE.Team] = Pack(master.Teams.Rows),
            [MASTER_DATA_TYPE.ItemCategory] = Pack(master.ItemCategories.Rows),
            [MASTER_DATA_TYPE.Item] = Pack(master.Items.Rows),
            [MASTER_DATA_TYPE.ShopItemCategory] = Pack(master.ShopCategories.Rows),
            [MASTER_DATA_TYPE.ShopItem] = Pack(master.ShopItems.Rows),
            [MASTER_DATA_TYPE.UserAvatar1Parts] = Pack(master.AvatarParts.Rows),
            [MASTER_DATA_TYPE.UserAvatar1Color] = Pack(master.AvatarColours.Rows),
        };
        // Has to come last, because it reads Config and the finished tables.
        Versions = MakeVersions();
    }

    public MD_ConfigDataValue Config { get; }

    public MasterDataVersions Versions { get; }

    /// <summary>Null when there is no such table or no such part of it.</summary>
    public MasterDataList? Rows(MASTER_DATA_TYPE type, int offset, int count)
    {
        // The sum is made as a long, since an offset of 2147483647 and a count of 1 would overflow
        // an int and pass the check. An offset equal to the table's length with a count of 0 is
        // valid and gives an empty part. ConfigData isn't among the tables, so it gives null here.
        if (!tables.TryGetValue(type, out var table) || offset < 0 || count < 0 || offset + (long)count > table.Count) return null;
        return new()
        {
            Version = table.Version,
            Masters = offset == 0 && count == table.Count ? table.All : table.Part(offset, count),
        };
    }

    static PackedTable Pack<TRow>(IReadOnlyList<TRow> rows)
    {
        var all = MessagePackArray.Serialize(rows);
        return new(rows.Count, VersionOf(all), all, (offset, count) => MessagePackArray.Serialize([.. rows.Skip(offset).Take(count)]));
    }

    /// <summary>Derived from the content, so any change gives a new version.</summary>
    static long VersionOf(byte[] content) => BitConverter.ToInt64(SHA256.HashData(content)) & long.MaxValue;

    MasterDataVersions MakeVersions()
    {
        // The configuration brings its version from its own row, so editing its other values alone
        // doesn't change what clients compare.
        MasterDataVersion[] versions =
        [
            new() { Type = MASTER_DATA_TYPE.ConfigData, Version = Config.Version, Count = 1 },
            .. tables.Select(table => new MasterDataVersion { Type = table.Key, Version = table.Value.Version, Count = table.Value.Count }),
        ];
        return new()
        {
            VersionList = versions,
            MasterDataHash = Convert.ToHexString(SHA256.HashData(Wire.Write(versions))),
        };
    }

    sealed record PackedTable(int Count, long Version, byte[] All, Func<int, int, byte[]> Part);
}
