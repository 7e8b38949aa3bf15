namespace Vesk.Start;

/// <summary>What the movies of the title show. It takes a moment to make, so the boot starts on it early.</summary>
static class TitlePicture
{
    static (Content.TitleScene Scene, Task<Picture> Made)? next;

    /// <summary>Completes when it has been made. If that fails, the movie fails as well, and says why.</summary>
    public static Task Prepare()
    {
        if (next is not { } begun)
        {
            var scene = new Content.TitleScene();
            next = begun = (scene, Task.Run(() => MakeFirst(new(scene))));
        }
        return Task.WhenAny(begun.Made);
    }

    /// <summary>Returns the scene with the movie's first picture, to be shown until the movie begins.</summary>
    public static async Task<(Content.TitleScene Scene, Picture? First)> Take()
    {
        var ready = Prepare();
        var (scene, made) = next!.Value;
        next = null;
        await ready;
        return (scene, made.IsCompletedSuccessfully ? made.Outcome() : null);
    }

    static Picture MakeFirst(TitleMovie movie)
    {
        movie.Prepare();
        return movie.At(0);
    }
}
