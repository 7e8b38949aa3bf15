/*
 * Counts down an experience item in use: UpdateExpBoostTime picks its end from the map's
 * information, and Tick, which has to be called again as time passes, shows or hides the chip.
 */
namespace Vesk;

/// <summary>Shows that the user is earning extra experience, and for how long.</summary>
public sealed class StadiumMenuExpBoostTime : Component
{
    DateTime end;
    string shown = "";

    public required Chip Chip { get; init; }

    public static StadiumMenuExpBoostTime Build()
    {
        var chip = Ui.Chip(Icons.Exp, "00:00");
        chip.Actor.ActiveSelf = false;
        return chip.Actor.Add(new StadiumMenuExpBoostTime { Chip = chip });
    }

    public void UpdateExpBoostTime(MapMenuInformationResponse? information)
    {
        var tables = MasterDataManager.Instance;
        var boost = (information?.ValidItems?.UsingItems ?? []).FirstOrDefault(item => tables?.GetItemMaster(item.ItemId)?.ItemType == ITEM_TYPE.EXP);
        // Without a boost that has begun, the end is DateTime.MinValue, so the Tick below finds no
        // time left and hides the chip.
        end = boost is { } running && running.UseTime <= Time.UtcNow ? running.ExpireTime : default;
        Tick();
    }

    /// <summary>Works even while it is hidden.</summary>
    public void Tick()
    {
        var left = end - Time.UtcNow;
        Actor.ActiveSelf = left > TimeSpan.Zero;
        if (left <= TimeSpan.Zero) return;
        // Minutes don't roll over into hours: an hour and a half is 90:00.
        var text = $"{(int)left.TotalMinutes:00}:{left.Seconds:00}";
        if (text != shown) Chip.Label.Text = shown = text;
    }
}
