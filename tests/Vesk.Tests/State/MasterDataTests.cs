/*
 * Loads the game's master tables from a test server and checks that lookups and pictures agree
 * with them. The constructor points Config at the server before it begins the managers; Load then
 * steps frames until the tables are there, and a test calls it when it needs them. Two tests leave
 * the usual way: one asks with a secret that does not match, the other reads what an earlier load
 * has saved.
 */
using Vesk.Api;
using Vesk.Contract;
using Vesk.Tests.Api;

namespace Vesk.Tests;

public sealed class MasterDataTests : ManagerTest
{
    readonly GameServer server = new();
    readonly MasterDataManager tables;

    public MasterDataTests()
    {
        (Config.RestOrigin, Config.RestSecret) = (server.Host.Address, GameServer.Secret);
        Begin<ZRConnectionManager>();
        tables = Begin<MasterDataManager>();
    }

    void Load()
    {
        var loading = tables.InitMasterData();
        while (!loading.IsCompleted) Step();
        // Rethrows what made the loading fail, so that the test shows the cause instead of a bare
        // wrong flag.
        loading.GetAwaiter().GetResult();
        Assert.True(MasterDataManager.IsInitMaster);
    }

    /// <summary>Nothing reads them yet; whoever does shall find what the server goes by.</summary>
    [Fact]
    public void Tables_of_friendship_tell_its_limits_as_the_server_does()
    {
        Load();
        // The flag sits on the level after the barrier, hence the -1: were level 11 flagged, the
        // table would have to start at 10.
        var broken = tables.GetConfigDataValue()!.FriendBondsLevelList!.Where(level => level.NeedBreakThrough).Select(level => level.Level - 1);
        Assert.Equal(broken, FootballPlayerBreakThroughInfo.Table.ParamList.Select(info => info.BeforeLevel));
        // A stretch ends where the next one starts, and the last at the highest level: starts at
        // 10 and 20 with a maximum of 30 would give 20 and 30.
        Assert.Equal(broken.Skip(1).Append(tables.GetConfigDataValue()!.FriendBondsMaxLevel), FootballPlayerBreakThroughInfo.Table.ParamList.Select(info => info.AfterLevel));
        Assert.Equal(5, FootballPlayerAbilityGroup.Table.GetParam("S")!.Zr);
    }

    [Fact]
    public void The_server_brings_all_tables_and_there_is_a_picture_of_everything_in_them()
    {
        Assert.Null(tables.GetConfigDataValue());
        Assert.False(MasterDataManager.IsInitMaster);
        Load();
        Assert.Null(tables.GetItemMaster(0));
        Assert.NotNull(tables.GetConfigDataValue());
        Assert.All(tables.ItemMasterList, item => Assert.NotNull(LoadAssetUtility.LoadItemIcon(item.ItemId)));
        Assert.All(tables.ShopItemMasterList, offer => Assert.NotNull(LoadAssetUtility.LoadShopItemIcon(offer.ShopItemId)));
        Assert.All(tables.TeamMasterList, team => Assert.NotNull(LoadAssetUtility.LoadTeamEmblem(team.TeamId)));
        Assert.NotNull(LoadAssetUtility.LoadTeamEmblem(0));
        Assert.Null(LoadAssetUtility.LoadItemIcon(0));

        // A missing InvitationValue makes the comparison false, so items without one are passed
        // over.
        var ticket = tables.ItemMasterList.First(item => item.InvitationValue?.Position is > POSITION_ID.None);
        var alike = tables.ItemMasterList.Where(item => item.Resource?.Icon == ticket.Resource!.Icon).Select(item => LoadAssetUtility.LoadItemIcon(item.ItemId)).ToArray();
        // Several items have to share this icon name, or the next check would prove little; their
        // pictures must still differ from one another.
        Assert.True(alike.Length > 10);
        Assert.Equal(alike, alike.Distinct());
    }

    [Fact]
    public void Rows_are_found_by_more_than_their_own_id()
    {
        Load();
        var card = tables.FormationMasterList.First(formation => formation.CardItemId != 0);
        Assert.Same(card, tables.GetFormationMasterByItemId((int)card.CardItemId));
        var skill = tables.SpecialSkillMasterList[0];
        Assert.Same(skill, tables.GetSpecialSkillMaster(skill.SkillId, skill.Power));
        Assert.Null(tables.GetSpecialSkillMaster(skill.SkillId, skill.Power + 1));
        Assert.Equal(1010001, tables.GetShopItemIDByItemID(LocalItemUtility.ENERGY_BALL));
        Assert.Throws<KeyNotFoundException>(() => tables.GetShopItemIDByItemID(0));

        // Every way to a team that one can support leads to one.
        foreach (var area in tables.GetUseSupportAreaList().Where(area => !area.Flags.HasFlag(TEAM_FLAGS.HasNoChildren)))
            foreach (var country in tables.GetUseSupportCountryList(area.AreaId).Where(country => !country.Flags.HasFlag(TEAM_FLAGS.HasNoChildren)))
                foreach (var league in tables.GetUseSupportLeagueList(country.CountryId))
                    Assert.NotEmpty(tables.GetUseSupportTeamList(league.LeagueId));
    }

    [Fact]
    public void A_server_that_is_not_there_leaves_the_tables_unfinished()
    {
        // The server runs, but the secret no longer matches. Load would rethrow the failure, so
        // the loop is written out here.
        Config.RestSecret = "another one";
        var loading = tables.InitMasterData();
        while (!loading.IsCompleted) Step();
        Assert.True(loading.IsFaulted);
        Assert.False(MasterDataManager.IsInitMaster);
    }

    [Fact]
    public void Developers_play_with_the_tables_of_an_earlier_run()
    {
        SystemSetting.IsLocalSaveMode = true;
        Load();
        var items = tables.ItemMasterList;
        (SystemSetting.IsLocalSaveMode, SystemSetting.IsLocalProcessMode) = (false, true);
        // With the server stopped, the second load has nothing but the saved tables to take from.
        server.Stop();
        Load();
        Assert.NotSame(items, tables.ItemMasterList);
        Assert.Equal(items, tables.ItemMasterList);
        Assert.NotNull(tables.GetConfigDataValue());
    }

    /// <summary>
    /// The switches are static and would reach into later tests; the scene goes before the server
    /// it talks to.
    /// </summary>
    public override void Dispose()
    {
        (SystemSetting.IsLocalSaveMode, SystemSetting.IsLocalProcessMode) = (false, false);
        base.Dispose();
        server.Dispose();
    }
}
