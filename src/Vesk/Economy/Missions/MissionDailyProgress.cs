/*
 * Shows the time left until the daily missions change. The moment is worked out anew from the
 * clock at each update, so the countdown starts over by itself once it has passed. The scene's
 * controller uses the same moment to decide when to fetch again.
 */
using System.Globalization;

namespace Vesk.Economy;

/// <summary>Counts down to the next daily missions, which come at four in the afternoon.</summary>
sealed class MissionDailyProgress : Component
{
    const int ResetHour = 16;

    public required Label TimerText { get; init; }

    /// <summary>When the next ones come, in UTC.</summary>
    public static DateTime NextReset
    {
        get
        {
            var now = Time.Clock.GetLocalNow();
            // At 15:59 the next reset is today at 16:00; at 16:00 sharp it is already tomorrow's.
            var day = now.Hour < ResetHour ? now.Date : now.Date.AddDays(1);
            // The hour is meant in the user's time zone, so it is converted before it is compared
            // with UTC times.
            return TimeZoneInfo.ConvertTimeToUtc(day.AddHours(ResetHour), Time.Clock.LocalTimeZone);
        }
    }

    public static MissionDailyProgress Build()
    {
        var actor = Actor.WithRect("NewMissionsIn");
        Ui.Icon(Icons.Timer, 46, Palette.TextOnLightAccent).On(actor).Pin(Corner.Left);
        Ui.Text(TextStyles.Body.InOneLine(), GameText.GetText("Label_Mission_NewIn"), Palette.TextOnLightSecond).On(actor).Fill(62, 10, 300, 10);
        var time = Ui.Text(TextStyles.Tab.Right().FixedDigits() with { Size = 48 }, "", Palette.TextOnLightAccent).On(actor).Pin(Corner.Right, 0, 0, 300, 72);
        return actor.Add(new MissionDailyProgress { TimerText = time });
    }

    protected override void Update() => TimerText.Text = (NextReset - Time.UtcNow).ToString("hh'h 'mm'm 'ss's '", CultureInfo.InvariantCulture);
}
