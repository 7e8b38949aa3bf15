namespace Vesk.Map;

/// <summary>How long an item from the bag still works; hidden while none of its kind does.</summary>
sealed class MapItemTimer : Component
{
    int shownItem;
    string shownTime = "";

    public required Chip Chip { get; init; }

    public static MapItemTimer Build()
    {
        var chip = Ui.Chip(Draw.Icon(Icons.Candy), "00:00");
        chip.Actor.ActiveSelf = false;
        return chip.Actor.Add(new MapItemTimer { Chip = chip });
    }

    /// <summary>Called every frame; updates only what has changed.</summary>
    /// <param name="isUrgent">The last minute is red.</param>
    public void Show(int itemId, DateTime end, bool isUrgent = false)
    {
        var left = end - Time.UtcNow;
        Actor.ActiveSelf = left > TimeSpan.Zero;
        if (!Actor.ActiveSelf) return;
        if (itemId != shownItem) Chip.Icon.Picture = LoadAssetUtility.LoadItemIcon(shownItem = itemId);
        var text = TimeLeft.Until(end);
        if (text == shownTime) return;
        Chip.Label.Text = shownTime = text;
        Chip.Label.Color = isUrgent && left < TimeSpan.FromMinutes(1) ? Palette.Red.MarkOnDark : Palette.TextOnDark;
    }

    public void Hide() => Actor.ActiveSelf = false;
}
