using Kiln;

namespace Vesk.Content.Tests;

public class EmojiTests
{
    /// <summary>Each is one picture, and not a box for each of its code points.</summary>
    [Theory]
    [InlineData("⚽")]
    [InlineData("🔥")]
    [InlineData("❤️")]
    [InlineData("🇧🇷")]
    [InlineData("👍🏽")]
    [InlineData("👩🏿‍🚀")]
    public void What_users_type_is_one_picture(string emoji)
    {
        GameContent.Open();
        foreach (var style in new[] { TextStyles.Body, TextStyles.Row, TextStyles.Caption with { Font = TextStyles.Bold } })
            Assert.Equal(SkiaTexts.Measure("😀", style).X, SkiaTexts.Measure(emoji, style).X, 0.01);
    }
}
