/*
 * Builds a strip with an item's icon, its caption and the count held against the count needed. The
 * count is read once, in Build, so a strip doesn't follow later purchases; whoever asks takes
 * IsEnough from it to enable the start button.
 */
namespace Vesk.Team;

/// <summary>An item that a training takes: how many the user has and how many are needed.</summary>
sealed class SpecialSkillTrainingItem : Component
{
    const float Height = 212;

    /// <summary>With fewer there is no training.</summary>
    public required bool IsEnough { get; init; }

    public static SpecialSkillTrainingItem Build(string caption, int itemId, int need, float width)
    {
        var held = WorldManager.Instance!.GetItemInventryCount(itemId);
        var isEnough = held >= need;
        var strip = Ui.Picture(Draw.Strip());
        strip.Rect.SizeDelta = new(width, Height);
        Ui.Text(TextStyles.Caption.InOneLine(), caption, Palette.TextOnLightSecond).On(strip).Across(18, 44, 26);
        Ui.Picture(LoadAssetUtility.LoadItemIcon(itemId)).On(strip).At(26, 76, 116, 116);
        // Only one number is coloured: the held one if it suffices, else the needed one. Holding
        // exactly as many as needed suffices.
        var text = isEnough
            ? $"<color=#{Palette.TextOnLightAccent.ToHex()}>{held.Show()}</color> / {need.Show()}"
            : $"{held.Show()} / <color=#{Palette.TextOnLightDanger.ToHex()}>{need.Show()}</color>";
        // The text starts at 160 and keeps 20 free at the right, up to 300 wide: a strip of 400
        // gives it 220.
        Ui.Text(TextStyles.Chip.Left() with { Size = 54, MinSize = 30, Wraps = false }, text, Palette.TextOnLightSecond, readsTags: true).On(strip).At(160, 76, MathF.Min(width - 180, 300), 116);
        return strip.Actor.Add(new SpecialSkillTrainingItem { IsEnough = isEnough });
    }
}
