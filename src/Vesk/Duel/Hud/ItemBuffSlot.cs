/*
 * Fills a fixed row of icons from the left, with the CP booster first, then the easy spike, then
 * the running items that pass IsExpBoost.
 */
namespace Vesk.Duel;

/// <summary>Shows what helps the user in this round: chosen boosters and active effects.</summary>
public sealed class ItemBuffSlot : Component
{
    public required IReadOnlyList<Image> Icons { get; init; }

    public void SetupBuffItemUI(FreezeItemValue[] running, int cpBoosters, int easySpikes)
    {
        List<int> items = [];
        if (cpBoosters > 0) items.Add(LocalItemUtility.CP_BOOSTER);
        if (easySpikes > 0) items.Add(LocalItemUtility.EASY_SPIKE);
        items.AddRange(running.Where(DuelInformation.IsExpBoost).Select(static item => item.ItemId));
        // Walks the icons, not the items: with three icons, a fourth item is left out, and a
        // single item hides the other two.
        for (var i = 0; i < Icons.Count; i++)
        {
            Icons[i].Actor.ActiveSelf = i < items.Count;
            if (i < items.Count) Icons[i].Picture = LoadAssetUtility.LoadItemIcon(items[i]);
        }
    }
}
