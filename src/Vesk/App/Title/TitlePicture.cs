using Vesk.Content;

namespace Vesk.App;

/// <summary>What the movies of the title show. It takes a moment to be made, so the boot begins with it.</summary>
static class TitlePicture
{
    static (Content.TitleScene Scene, Task Made)? next;

    public static void Prepare()
    {
        if (next != null) return;
        var scene = new Content.TitleScene();
        next = (scene, Task.Run(new TitleMovie(scene).Prepare));
    }

    public static async Task<Content.TitleScene> Take()
    {
        Prepare();
        var (scene, made) = next!.Value;
        next = null;
        // If it failed, the movie fails as well, and tells why.
        await Task.WhenAny(made);
        return scene;
    }
}
