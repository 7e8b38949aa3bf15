/*
 * Sets what the user has of an item against what it takes; the counts may arrive in either order,
 * as each one recolours the needed number by comparing both.
 */
namespace Vesk;

/// <summary>An item that something costs: how many the user has and how many it takes.</summary>
public sealed class MyFriendItemIcon : Component
{
    /// <summary>
    /// Starting from -1, even a needed 0 counts as lacking until ChangeItemCnt has run, while a
    /// count set first is enough until ChangeNecessary follows.
    /// </summary>
    int count = -1, necessaryCount = -1;

    public required Image Icon { get; init; }
    public required Label ItemName { get; init; }
    public required Label CountText { get; init; }
    public required Label NecessaryText { get; init; }

    public bool IsEnough => count >= necessaryCount;

    public void ChangeIcon(int itemID)
    {
        Icon.Picture = LoadAssetUtility.LoadItemIcon(itemID);
        ItemName.Text = MasterDataManager.Instance?.GetItemMaster(itemID)?.Names.ToLString() ?? "";
    }

    public void ChangeItemCnt(int cnt)
    {
        count = cnt;
        CountText.Text = cnt.Show();
        ShowLack();
    }

    public void ChangeNecessary(int necessary)
    {
        necessaryCount = necessary;
        NecessaryText.Text = necessary.Show();
        ShowLack();
    }

    void ShowLack() => NecessaryText.Color = IsEnough ? Palette.TextOnLight : Palette.TextOnLightDanger;
}
