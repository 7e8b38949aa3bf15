using Kiln;
using Vesk.Content;

namespace Vesk;

public static class TextImages
{
    /// <summary>Shows one of the pictures with a word in it, such as "Text_Goal", in the language of the game; nothing if there is none.</summary>
    public static Running SetTextImage(this Image image, string name) => image.Run(async () =>
        image.Picture = await image.Own(Assets.LoadAsync<Picture>($"TextImage/{Language.GetLanguagePrefix()}/{name}")));
}
