namespace Vesk.Duel;

/// <summary>One kind of item, with its effect and how many the user has. Pressing the card offers more.</summary>
sealed class DuelItemCard : Component
{
    public required int ItemId { get; init; }
    public required SimplePressButtonPane Button { get; init; }
    public required Image Picture { get; init; }
    public required Label Count { get; init; }
    public required Label Note { get; init; }

    /// <param name="warning">Shown instead of the item's effect.</param>
    public void Show(int count, string? warning = null)
    {
        Count.Text = "×" + count.Show();
        Count.Color = count > 0 ? Palette.TextOnDark : Palette.TextOnDarkSecond;
        Note.Text = warning ?? MasterDataManager.Instance?.GetItemMaster(ItemId)?.Descriptions.ToLString() ?? "";
        Note.Color = warning == null ? Palette.TextOnDark : Palette.Flare300;
    }
}
