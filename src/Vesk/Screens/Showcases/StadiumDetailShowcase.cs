/*
 * Opens the stadium detail dialog on made-up data, with a long name, two power colours, a running
 * position flag and four players. Footballers, skills and the boost rank are taken from the master
 * tables, so their ids exist there.
 */
namespace Vesk;

/// <summary>A stadium at a glance, with flags, boosters and whoever plays there.</summary>
sealed class StadiumDetailShowcase() : GameShowcase("StadiumDetail")
{
    protected override void Fill(Actor page)
    {
        var tables = MasterDataManager.Instance!;
        var stage = DialogStage.Build("Dialogs");
        // The stage joins the scene itself rather than the page, and does so before the dialog is
        // run on it.
        page.Scene!.Add(stage.Actor);
        // The boost rank is the first one that isn't zero among the shop offers; if there were
        // none, First would throw. The four players get consecutive abilities from BBB upwards,
        // and each one's colour rates add up to 100.
        stage.Run(() => stage.OpenStadiumDetailDialog(new StadiumDetail
        {
            Name = "港の見える丘公園サッカースタジアム",
            Level = 34,
            Grade = 7,
            PowerFlag = POWER_TYPE_FLAG.Red | POWER_TYPE_FLAG.Yellow,
            ItemInfo = new()
            {
                EliteFlagCount = 12,
                CheckInBoostRank = tables.ShopItemMasterList.Select(offer => offer.ShopItemValue?.RankColor ?? 0).First(rank => rank != 0),
                PositionFlagType = POSITION_ID.CDM,
                PositionFlagExpire = Time.UtcNow.AddHours(1)
            },
            StadiumPlayerList = [.. tables.PlayerMasterList.Take(4).Select((player, i) => new StadiumPlayer
            {
                MasterId = player.MasterId, Names = player.Names, Ability = ABILITY_ID.BBB + (short)i,
                DuelParameter = new()
                {
                    RateRed = 35, RateBlue = 49, RateYellow = 16,
                    SpecialSkills = [.. tables.SpecialSkillMasterList.Take(2).Select((skill, power) => new PlayerSpecialSkillValue { Type = (POWER_TYPE)(power + 1), Id = skill.SkillId })]
                }
            })]
        }));
    }
}
