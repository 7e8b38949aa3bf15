/*
 * Shows the device's latitude, longitude, accuracy and heading in a caption, rewritten on each
 * location update and replaced by a message on failure.
 */
using System.Globalization;

namespace Vesk.Map;

/// <summary>Tells developers where the device is.</summary>
sealed class DebugLocationUI : Component
{
    public required Label Text { get; init; }

    public static DebugLocationUI Build()
    {
        var text = Ui.Text(TextStyles.Caption.Right(), " ", Palette.TextOnDark);
        return text.Actor.Add(new DebugLocationUI { Text = text });
    }

    protected override void Start() => Run(async () =>
    {
        // The location manager may not exist yet when this starts, so subscribing to its provider
        // waits for it.
        await Until(() => LocationManager.Instance != null);
        var provider = LocationManager.Instance!.Provider;
        provider.OnLocationUpdated += Show;
        provider.OnLocationFailure += () => Text.Text = "GPS not found.";
    });

    void Show(MyLocationInfo info) => Text.Text = string.Create(CultureInfo.InvariantCulture,
        $"{info.Fix.Latitude:0.00000}  {info.Fix.Longitude:0.00000}  ±{info.Fix.HorizontalAccuracy:0} m  {info.UserHeading:0}°");
}
