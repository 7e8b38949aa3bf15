using Vesk.Content;

namespace Vesk.App;

/// <summary>What the movies of the title show. It takes a moment to be made, so the boot begins with it.</summary>
static class TitlePicture
{
    static (Content.TitleScene Scene, Task Made)? next;

    /// <summary>Ends when it is made. If that failed, the movie fails as well, and tells why.</summary>
    public static Task Prepare()
    {
        if (next is not { } begun)
        {
            var scene = new Content.TitleScene();
            next = begun = (scene, Task.Run(new TitleMovie(scene).Prepare));
        }
        return Task.WhenAny(begun.Made);
    }

    public static async Task<Content.TitleScene> Take()
    {
        var made = Prepare();
        var scene = next!.Value.Scene;
        next = null;
        await made;
        return scene;
    }
}
