/*
 * Fills one scrolling list with a booster strip for each shop offer that has child items, then two
 * skill prerequisites and a block of positions.
 */
namespace Vesk;

/// <summary>Check-in boosters, and what a skill asks for before it can be learned.</summary>
sealed class ListPiecesShowcase() : GameShowcase("ListPieces")
{
    protected override void Fill(Actor page)
    {
        var tables = MasterDataManager.Instance!;
        var list = Ui.List(16, 82).On(page);
        foreach (var offer in tables.ShopItemMasterList.Where(offer => offer.ChildShopItems is { Length: > 0 }))
        {
            var booster = Ui.CheckinBooster().On(list.Content.Actor);
            // Only the first child stands for the offer; the filter above guarantees that there is
            // one.
            booster.Show(tables.GetShopItemMaster(offer.ChildShopItems![0])!, null);
        }
        var skills = tables.SpecialSkillBaseMasterList.OrderByDescending(skill => skill.Names.ToLString().Length).Take(2).ToArray();
        // The longest names come first; the first skill gets 1 and the second 0.4, with power
        // types 1 and 2.
        for (var i = 0; i < skills.Length; i++) Ui.PrerequisiteSkill().On(list.Content.Actor).Setup((POWER_TYPE)(i + 1), skills[i], i == 0 ? 1 : 0.4f);
        Ui.PrerequisitePositions((SPECIAL_SKILL_POSITION_FLAG)0xfffe, columns: 8).On(list.Content.Actor);
    }
}
