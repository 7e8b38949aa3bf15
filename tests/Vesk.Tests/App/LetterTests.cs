/*
 * Checks how far each letter of a split label has moved at a given volume.
 */
namespace Vesk.Tests;

public sealed class LetterTests : UiTest
{
    /// <summary>
    /// Each of the four letters takes a quarter of the volume: 0.5 brings two home, and 0.625 has
    /// the third halfway, at -50.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 0f, 0f, -100f, -100f)]
    [InlineData(0.625f, 0f, 0f, -50f, -100f)]
    public void Letters_arrive_one_after_another(float volume, params float[] heights)
    {
        var label = Ui.Text(Content.TextStyles.Heading, "GOAL").On(Canvas);
        label.Actor.Add(new TmxVertexShifter { IsSplit = true, Volume = volume });
        Step();
        Assert.Equal(heights, label.Letters.Select(letter => letter.Offset.Y));
    }
}
