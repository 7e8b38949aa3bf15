using Kiln;
using Vesk.App;

namespace Vesk;

/// <summary>An item that a dialog is about. Its words are shown as they are.</summary>
/// <param name="Count">How many the user has.</param>
public sealed record DialogItem(Picture? Picture, string Name, string Description, int Count)
{
    /// <summary>As the master data and the user's bag have it.</summary>
    public static DialogItem Of(int itemId)
    {
        var item = MasterDataManager.Instance?.GetItemMaster(itemId);
        return new(LoadAssetUtility.LoadItemIcon(itemId), item?.Names.ToLString() ?? "", item?.Descriptions.ToLString() ?? "",
            WorldManager.Instance?.GetItemInventryCount(itemId) ?? 0);
    }
}
