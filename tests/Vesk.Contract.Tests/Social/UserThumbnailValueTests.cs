/*
 * Checks that base and file are joined with no slash added, that a null base leaves the file
 * alone, and that no file means no address.
 */
namespace Vesk.Contract.Tests.Social;

public class UserThumbnailValueTests
{
    [Theory]
    [InlineData("http://host/u/", "a.png", "http://host/u/a.png")]
    [InlineData("http://host/u", "a.png", "http://host/ua.png")]
    [InlineData(null, "a.png", "a.png")]
    [InlineData("http://host/u/", "", null)]
    [InlineData("http://host/u/", null, null)]
    public void Picture_address_joins_base_and_file(string? baseUrl, string? file, string? expected)
    {
        var thumbnail = new UserThumbnailValue { BaseUrl = baseUrl, File256x256 = file };

        Assert.Equal(expected, thumbnail.ImageUrl256x256);
    }
}
