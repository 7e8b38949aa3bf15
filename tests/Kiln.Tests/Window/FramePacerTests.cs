namespace Kiln.Tests;

public class FramePacerTests
{
    const double Frame = 1e9 / 60;

    readonly FramePacer pacer = new();

    [Theory]
    [InlineData(1 / 144.0, 60)] // a fast screen: most looks find nothing to do
    [InlineData(1 / 30.0, 60)]  // a slow one: two frames for each picture
    public void Sixty_frames_a_second_on_every_screen(double secondsPerPicture, int expected)
    {
        pacer.Take(0);
        var frames = 0;
        for (var picture = 1; picture * secondsPerPicture <= 1.000001; picture++) frames += pacer.Take(picture * secondsPerPicture * 1e9 + 1);
        Assert.InRange(frames, expected - 1, expected);
    }

    [Fact]
    public void A_long_sleep_is_not_caught_up_with()
    {
        pacer.Take(0);
        Assert.Equal(1, pacer.Take(3600e9));
        Assert.Equal(Frame, pacer.TimeLeft(3600e9), 1.0);
    }
}
