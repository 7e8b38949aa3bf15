namespace Vesk.Stadium;

/// <summary>
/// When elite supporters can be invited: from 170 to 35 seconds before the next players come. Worked out anew in each frame, so it
/// can't lag behind the clock.
/// </summary>
public readonly record struct EliteWindow(EliteItemState State, int Count, string Time, bool IsUrgent)
{
    const int Opening = 170, Closing = 35, Hurry = 30;

    /// <param name="seconds">Until players appear next.</param>
    /// <param name="isAppearing">Somebody's icon is still closed.</param>
    public static EliteWindow At(int seconds, bool isAppearing, int count)
    {
        if (seconds >= Opening || isAppearing) return new(EliteItemState.PlayerAppearing, count, Written(Math.Max(0, seconds - Opening)), false);
        if (seconds < Closing) return new(EliteItemState.UseDisable, count, GameText.GetText("StadiumMenu_EliteSupportStop"), true);
        return new(EliteItemState.UseEnable, count, Written(seconds - Closing), seconds - Closing <= Hurry);
    }

    public static EliteWindow Of(StadiumInfomation stadium, bool isAppearing) =>
        At(stadium.GetEliteItemCycleSecond(), isAppearing, stadium.GetActiveEliteItemCount(isAppearing));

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
