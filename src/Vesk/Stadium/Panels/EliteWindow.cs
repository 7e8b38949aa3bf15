using System.Globalization;

namespace Vesk.Stadium;

/// <summary>
/// When elite supporters can be invited: from 170 to 35 seconds before the next players come. Worked out anew in each frame, so it
/// can't lag behind the clock.
/// </summary>
/// <param name="Count">Those at work.</param>
/// <param name="Rate">How much more often rare players come by them, in percent.</param>
/// <param name="Left">Until it closes or opens.</param>
/// <param name="Blink">In so many seconds its ground turns red, and in as many black again: faster towards the end. 0 is black, without end is red.</param>
public readonly record struct EliteWindow(EliteItemState State, int Count, int Rate, string Left, double Blink)
{
    const int Opening = 170, Closing = 35, Settling = 20, Hurry = 30, GreatHurry = 10, Appearing = 10;
    const double AllRed = double.PositiveInfinity;

    /// <summary>The rate counts for those who come now: from shortly before they do until others can be invited.</summary>
    public bool IsSettled { get; private init; }

    /// <param name="seconds">Until players appear next.</param>
    /// <param name="isAppearing">Somebody's icon is still closed.</param>
    public static EliteWindow At(int seconds, bool isAppearing, int count, int rate = 100)
    {
        if (seconds >= Opening || isAppearing) return new(EliteItemState.PlayerAppearing, count, rate, Written(Math.Max(0, seconds - Opening)), AllRed) { IsSettled = true };
        if (seconds < Closing) return new(EliteItemState.UseDisable, count, rate, Written(seconds + Appearing), AllRed) { IsSettled = seconds <= Settling };
        var left = seconds - Closing;
        return new(EliteItemState.UseEnable, count, rate, Written(left), left <= 0 ? AllRed : left <= GreatHurry ? 0.15 : left <= Hurry ? 0.6 : 0);
    }

    public static EliteWindow Of(StadiumInfomation stadium, bool isAppearing) =>
        At(stadium.GetEliteItemCycleSecond(), isAppearing, stadium.GetActiveEliteItemCount(isAppearing), stadium.GetActiveEliteItemDisplayRate(isAppearing));

    /// <summary>How red the ground of the time is, from 0 to 1.</summary>
    public float RedAt(double now)
    {
        if (Blink is 0 or AllRed) return Blink > 0 ? 1 : 0;
        var way = now / Blink % 2;
        return Ease.OutCubic.At((float)Math.Min(way, 2 - way));
    }

    /// <summary>Times so much. From ten times on whole numbers say enough.</summary>
    /// <param name="rate">In percent.</param>
    public static string Times(int rate) =>
        GameText.GetText("EliteSupport_MultiplyValue", rate < 1000 ? (rate / 100f).ToString("0.##", CultureInfo.CurrentCulture) : (rate / 100).Show());

    static string Written(int seconds) => $"{seconds / 60}:{seconds % 60:00}";
}

public enum EliteItemState
{
    None = 0,

    /// <summary>The last ones are still being announced.</summary>
    PlayerAppearing = 1,

    UseEnable = 2,

    /// <summary>Too late for those who come next.</summary>
    UseDisable = 3
}
