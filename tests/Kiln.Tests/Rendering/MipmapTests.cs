/*
 * Checks the smaller copies that are made of a picture, with sizes where one halving already ends
 * at a single pixel.
 */
namespace Kiln.Tests.Rendering;

public class MipmapTests
{
    /// <summary>
    /// In the second case red is 2 / 4 = 0.5 and becomes 1, and alpha is 765 / 4 = 191.25 and
    /// becomes 191. With a width of 3, the last pixel doesn't count.
    /// </summary>
    [Theory]
    [InlineData(2, 2, new byte[] { 255, 255, 255, 255, 255, 255, 255, 255, 255, 255, 255, 255, 255, 255, 255, 255 }, new byte[] { 255, 255, 255, 255 })]
    [InlineData(2, 2, new byte[] { 0, 0, 0, 0, 1, 2, 3, 255, 0, 255, 0, 255, 1, 3, 0, 255 }, new byte[] { 1, 65, 1, 191 })]
    [InlineData(3, 1, new byte[] { 10, 0, 0, 255, 20, 0, 255, 255, 99, 99, 99, 99 }, new byte[] { 15, 0, 128, 255 })]
    [InlineData(1, 2, new byte[] { 10, 0, 0, 255, 20, 0, 255, 255 }, new byte[] { 15, 0, 128, 255 })]
    public void The_smallest_copy_is_the_mean_colour(int width, int height, byte[] pixels, byte[] mean)
    {
        var levels = Mipmaps.Of(width, height, pixels);
        Assert.Equal(2, levels.Length);
        Assert.Equal(mean, levels[1]);
    }
}
