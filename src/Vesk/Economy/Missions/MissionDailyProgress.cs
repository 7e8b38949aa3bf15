using System.Globalization;

namespace Vesk.Economy;

/// <summary>Counts down to the next daily missions, which come at four in the afternoon.</summary>
sealed class MissionDailyProgress : Component
{
    const int ResetHour = 16;

    DateTime dailyResetDateTime;

    public required Label TimerText { get; init; }

    /// <summary>Called when there are new missions.</summary>
    public Action? Ended { get; set; }

    public static MissionDailyProgress Build()
    {
        var actor = Actor.WithRect("NewMissionsIn");
        Ui.Icon(Icons.Timer, 46, Palette.TextOnLightAccent).On(actor).Pin(Corner.Left);
        Ui.Text(TextStyles.Body.InOneLine(), GameText.GetText("Label_Mission_NewIn"), Palette.TextOnLightSecond).On(actor).Fill(62, 10, 300, 10);
        var time = Ui.Text(TextStyles.Tab.Right().FixedDigits() with { Size = 48 }, "", Palette.TextOnLightAccent).On(actor).Pin(Corner.Right, 0, 0, 300, 72);
        return actor.Add(new MissionDailyProgress { TimerText = time });
    }

    protected override void Start()
    {
        dailyResetDateTime = DateTime.SpecifyKind(Time.UtcNow.ToLocalTime().Date.AddHours(ResetHour), DateTimeKind.Local).ToUniversalTime();
        if (Time.UtcNow > dailyResetDateTime) dailyResetDateTime += TimeSpan.FromDays(1);
    }

    protected override void Update()
    {
        var now = Time.UtcNow;
        if (now > dailyResetDateTime)
        {
            dailyResetDateTime += TimeSpan.FromDays(1);
            Ended?.Invoke();
        }
        TimerText.Text = (dailyResetDateTime - now).ToString("hh'h 'mm'm 'ss's '", CultureInfo.InvariantCulture);
    }
}
