namespace Vesk.Team;

/// <summary>A formation that the user can choose, and how many of its cards they have.</summary>
sealed record FormationCardData(string CardName, MD_FormationMaster FormationMaster, int ItemNumber)
{
    /// <summary>In the server's order. What the tables don't know can't be chosen.</summary>
    public static IReadOnlyList<FormationCardData> Of(FormationCardListResponse? answer)
    {
        var tables = MasterDataManager.Instance!;
        return
        [
            .. (answer?.CardList ?? []).Where(card => card.Count > 0 && tables.GetFormationMaster(card.FormationId) != null).Select(card =>
            {
                var formation = tables.GetFormationMaster(card.FormationId)!;
                return new FormationCardData((tables.GetItemMaster(card.ItemId)?.Names ?? formation.Name).ToLString(), formation, card.Count);
            })
        ];
    }
}
