namespace Vesk.Duel;

/// <summary>One kind of item, with what it does and how many the user has. Pressed as a whole it brings more.</summary>
sealed class DuelItemCard : Component
{
    public required int ItemId { get; init; }
    public required SimplePressButtonPane Button { get; init; }
    public required Image Picture { get; init; }
    public required Label Count { get; init; }
    public required Label Note { get; init; }

    /// <param name="warning">In place of what it does.</param>
    public void Show(int count, string? warning = null)
    {
        Count.Text = "×" + count.Show();
        Count.Color = count > 0 ? Palette.TextOnDark : Palette.TextOnDarkSecond;
        Note.Text = warning ?? MasterDataManager.Instance?.GetItemMaster(ItemId)?.Descriptions.ToLString() ?? "";
        Note.Color = warning == null ? Palette.TextOnDark : Palette.Flare300;
    }
}
