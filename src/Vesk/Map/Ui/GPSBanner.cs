namespace Vesk.Map;

/// <summary>A strip below the user's corner that says when the device is unsure of its position.</summary>
sealed class GPSBanner : Component
{
    const float GoodAccuracy = 100;

    string shown = "";

    public required TweenableUI Banner { get; init; }
    public required Label BannerText { get; init; }

    public static GPSBanner Build()
    {
        var chip = Ui.Chip(Icons.Compass, " ", 72).At(44, 336);
        var banner = Ui.Panel("GPSBanner", PanelMotion.FromTop, chip.Actor);
        return banner.Actor.Add(new GPSBanner { Banner = banner, BannerText = chip.Label });
    }

    /// <summary>Called every frame; reacts only when the state changes.</summary>
    public void Show(LocationStatus status, float accuracy)
    {
        var text = status switch
        {
            LocationStatus.Initialising => "Label_Map_FindingPosition",
            LocationStatus.Running => accuracy > GoodAccuracy ? "Label_Map_WeakSignal" : "",
            _ => "Label_Map_NoSignal"
        };
        if (text == shown) return;
        shown = text;
        if (text == "")
        {
            Banner.Close();
            return;
        }
        BannerText.Text = GameText.GetText(text);
        Banner.Open();
    }
}
