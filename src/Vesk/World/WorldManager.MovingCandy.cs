namespace Vesk;

/// <content>How long the user can walk the map without really moving. The time runs on while the game is closed.</content>
public sealed partial class WorldManager
{
    const string CandyTimeKey = "Moving_EndTime";

    public MovingCandyInfo? MovingCandyInfo { get; set; }

    /// <summary>Stores the end, unless it has passed.</summary>
    public void SetMovingCandyTime(DateTime end)
    {
        if (end <= Time.UtcNow) return;
        (MovingCandyInfo ??= new()).EndTime = end;
        SaveTime(CandyTimeKey, end);
    }

    public MovingCandyState CheckMovingCandyEnable()
    {
        if (MovingCandyInfo == null)
        {
            if (LoadTime(CandyTimeKey) is not { } stored) return MovingCandyState.None;
            SetMovingCandyTime(stored);
        }
        return MovingCandyInfo is { } candy && candy.EndTime > Time.UtcNow ? MovingCandyState.Validity : MovingCandyState.Invalid;
    }

    public void ResetMovingCandyInfo()
    {
        Preferences.Delete(CandyTimeKey);
        MovingCandyInfo = null;
    }

    /// <summary>Sets where the map starts next, if a candy was eaten.</summary>
    public void SetWarpTargetLocation(double latitude, double longtitude)
    {
        if (MovingCandyInfo != null) MovingCandyInfo.LatLng = new(latitude, longtitude);
    }
}
