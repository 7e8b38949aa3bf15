namespace Vesk.Server.Tests;

/// <summary>A clock that goes on by itself and can be put forward.</summary>
public sealed class TestClock : TimeProvider
{
    TimeSpan ahead;

    public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + ahead;

    public override long GetTimestamp() => base.GetTimestamp() + (long)(ahead.TotalSeconds * TimestampFrequency);

    public TimeZoneInfo Zone { get; set; } = TimeZoneInfo.Utc;

    public override TimeZoneInfo LocalTimeZone => Zone;

    public void Advance(TimeSpan time) => ahead += time;

    public void SetTo(DateTime utc) => ahead = utc - base.GetUtcNow().UtcDateTime;
}
