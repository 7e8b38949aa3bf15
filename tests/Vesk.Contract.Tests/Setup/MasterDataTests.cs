/*
 * Checks the small calculations of the master data: splitting a skill id, choosing a booster rate,
 * and finding the table of a row class.
 */
namespace Vesk.Contract.Tests.Setup;

public class MasterDataTests
{
    /// <summary>
    /// The id is base * 256 + colour, rounded down also below zero: -255 is -1 * 256 + 1, so base
    /// -1 and Red.
    /// </summary>
    [Theory]
    [InlineData(5 * 256 + 2, 5, POWER_TYPE.Blue)]
    [InlineData(5 * 256, 5, POWER_TYPE.None)]
    [InlineData(-255, -1, POWER_TYPE.Red)]
    public void A_skill_id_joins_skill_and_colour(int skillId, int baseId, POWER_TYPE power)
    {
        var skill = new MD_SpecialSkillMaster { SkillId = skillId };

        Assert.Equal((baseId, power), (skill.SkillBaseId, skill.Power));
    }

    /// <summary>
    /// The limit of 2 caps the index, so 5 boosters read 2.0 and the 9.0 is never reached.
    /// </summary>
    [Theory]
    [InlineData(0, 1.0)]
    [InlineData(1, 1.5)]
    [InlineData(2, 2.0)]
    [InlineData(5, 2.0)]
    [InlineData(-1, 1.0)]
    public void Too_many_boosters_count_as_the_most_allowed(int count, double rate)
    {
        var config = new MD_ConfigDataValue { CanUseMaxCpBooster = 2, CpBoosterRateList = [1.0, 1.5, 2.0, 9.0] };

        Assert.Equal(rate, config.GetCpBoosterRate(count));
    }

    /// <summary>
    /// Three boosters are allowed here, but the list may end earlier: its last rate then counts, or
    /// 1.0 if there is none.
    /// </summary>
    [Theory]
    [InlineData(new[] { 1.0, 1.5 }, 1.5)]
    [InlineData(new double[0], 1.0)]
    [InlineData(null, 1.0)]
    public void A_short_list_of_booster_rates_is_not_read_past_its_end(double[]? rates, double expected)
    {
        var config = new MD_ConfigDataValue { CanUseMaxCpBooster = 4, CpBoosterRateList = rates };

        Assert.Equal(expected, config.GetCpBoosterRate(3));
    }

    [Theory]
    [InlineData(typeof(MD_UserAvatar1PartsMaster), MASTER_DATA_TYPE.UserAvatar1Parts)]
    [InlineData(typeof(MD_ConfigDataValue), MASTER_DATA_TYPE.None)]
    [InlineData(typeof(PlayerCoreBase), MASTER_DATA_TYPE.None)]
    public void Only_rows_of_lists_have_a_table(Type rowClass, MASTER_DATA_TYPE table) =>
        Assert.Equal(table, MasterDataTypeMap.GetFromClass(rowClass));
}
