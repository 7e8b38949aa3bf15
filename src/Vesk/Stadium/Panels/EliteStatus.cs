using System.Globalization;

namespace Vesk.Stadium;

/// <summary>
/// When elite supporters can be invited: from 170 to 35 seconds before the next players come. Recalculated in each frame, so it can't
/// lag behind the clock.
/// </summary>
/// <param name="Count">The supporters at work.</param>
/// <param name="Rate">How often rare players come thanks to them, in percent of the usual.</param>
/// <param name="Left">The time until it closes or opens.</param>
/// <param name="Blink">Seconds for the background to turn red, and again for black: shorter towards the end. 0 stays black, infinity red.</param>
public readonly record struct EliteStatus(EliteItemState State, int Count, int Rate, string Left, double Blink)
{
    const int Opening = 170, Closing = 35, Settling = 20, Hurry = 30, GreatHurry = 10, Appearing = 10;
    const double AllRed = double.PositiveInfinity;

    /// <summary>Whether the rate is final for the next players: from shortly before they appear until supporters can be invited again.</summary>
    public bool IsSettled { get; private init; }

    /// <param name="seconds">Seconds until the next players appear.</param>
    /// <param name="isAppearing">Whether some player's icon is still closed.</param>
    public static EliteStatus At(int seconds, bool isAppearing, int count, int rate = 100)
    {
        if (seconds >= Opening || isAppearing) return new(EliteItemState.PlayerAppearing, count, rate, Written(Math.Max(0, seconds - Opening)), AllRed) { IsSettled = true };
        if (seconds < Closing) return new(EliteItemState.UseDisable, count, rate, Written(seconds + Appearing), AllRed) { IsSettled = seconds <= Settling };
        var left = seconds - Closing;
        return new(EliteItemState.UseEnable, count, rate, Written(left), left <= 0 ? AllRed : left <= GreatHurry ? 0.15 : left <= Hurry ? 0.6 : 0);
    }

    public static EliteStatus Of(StadiumInfomation stadium, bool isAppearing) =>
        At(stadium.GetEliteItemCycleSecond(), isAppearing, stadium.GetActiveEliteItemCount(isAppearing), stadium.GetActiveEliteItemDisplayRate(isAppearing));

    /// <summary>How red the background of the time is, from 0 to 1.</summary>
    public float RedAt(double now)
    {
        if (Blink is 0 or AllRed) return Blink > 0 ? 1 : 0;
        var way = now / Blink % 2;
        return Ease.OutCubic.At((float)Math.Min(way, 2 - way));
    }

    /// <summary>Formats a rate as a multiplier. From ten times up, whole numbers are enough.</summary>
    /// <param name="rate">In percent.</param>
    public static string Times(int rate) =>
        GameText.GetText("EliteSupport_MultiplyValue", rate < 1000 ? (rate / 100f).ToString("0.##", CultureInfo.CurrentCulture) : (rate / 100).Show());

    static string Written(int seconds) => $"{seconds / 60}:{seconds % 60:00}";
}

public enum EliteItemState
{
    None = 0,

    /// <summary>The latest players are still being announced.</summary>
    PlayerAppearing = 1,

    UseEnable = 2,

    /// <summary>Too late for the next players.</summary>
    UseDisable = 3
}
