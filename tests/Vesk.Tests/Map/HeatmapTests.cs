/*
 * Checks that HeatmapGenerator sums overlapping spots and clears its reused picture between calls.
 */
using Kiln;
using Vesk.Map;

namespace Vesk.Tests.Map;

public sealed class HeatmapTests
{
    [Fact]
    public void Spots_add_up_and_the_next_picture_begins_anew()
    {
        var generator = new HeatmapGenerator(Color.Black.WithAlpha(0), Color.White) { Width = 40, Height = 20, Alpha = 1 };
        var map = generator.CreateHeatmap([new(10, 5), new(10, 5), new(39, 19)], 4, 0.3f);
        Assert.Equal(0.6f, HeatAt(10, 5), 0.01f);
        Assert.Equal(0.3f, HeatAt(12, 5), 0.01f);
        Assert.Equal(0.3f, HeatAt(39, 19), 0.01f);
        Assert.Equal(0, HeatAt(14, 5));
        // Four spots of 0.3 would make 1.2, yet the heat read back stops at 1.
        Assert.Same(map, generator.CreateHeatmap([new(30, 5), new(30, 5), new(30, 5), new(30, 5)], 4, 0.3f));
        Assert.Equal((0, 1), (HeatAt(10, 5), HeatAt(30, 5)));
        Assert.NotSame(map, generator.CreateHeatmap([], 4, 1, isNew: true));

        // Rows count from the bottom and alpha is the fourth byte, so (10, 5) reads byte (14 * 40
        // + 10) * 4 + 3 = 2283.
        float HeatAt(int x, int y) => map.ToPicture().ToPixels(40, 20)[((19 - y) * 40 + x) * 4 + 3] / 255f;
    }
}
