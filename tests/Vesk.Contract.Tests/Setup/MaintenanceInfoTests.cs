/*
 * Checks that maintenance times are read in one exact form, with slashes, milliseconds and a final
 * Z. Other text, a day that doesn't exist or hour 24 gives null instead of an exception.
 */
using System.Globalization;

namespace Vesk.Contract.Tests.Setup;

public class MaintenanceInfoTests
{
    [Theory]
    [InlineData("2021/03/01T10:00:00.000Z", "2021-03-01T10:00:00")]
    [InlineData("2021/12/31T23:59:59.250Z", "2021-12-31T23:59:59.25")]
    [InlineData("2021/03/01T10:00:00Z", null)]
    [InlineData("2021-03-01T10:00:00.000Z", null)]
    [InlineData("2021/03/01T10:00:00.000", null)]
    [InlineData(" 2021/03/01T10:00:00.000Z", null)]
    [InlineData("2021/02/30T10:00:00.000Z", null)]
    [InlineData("2021/03/01T24:00:00.000Z", null)]
    [InlineData("", null)]
    [InlineData(null, null)]
    public void Reads_times_as_utc_or_not_at_all(string? text, string? expected)
    {
        var info = new MaintenanceInfo { Start = text, End = text };

        DateTime? time = expected is null ? null : DateTime.Parse(expected, CultureInfo.InvariantCulture);
        Assert.Equal(time, info.StartTime);
        Assert.Equal(time, info.EndTime);
        // Comparing two DateTime values ignores their kind, so UTC has to be checked on its own.
        Assert.All([info.StartTime, info.EndTime], t => Assert.True(t is null or { Kind: DateTimeKind.Utc }));
    }
}
