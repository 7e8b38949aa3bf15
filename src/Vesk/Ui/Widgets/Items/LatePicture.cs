namespace Vesk;

public static class LatePictures
{
    const double FadeSeconds = 0.2;

    /// <summary>Whether nothing visible is still waiting for its picture.</summary>
    public static bool AreThere => Scenes.All<LatePicture>().All(late => late.Coming is not { IsCompleted: false });

    /// <summary>
    /// Shows a picture as soon as it is made. In lists the cell may show somebody else by then: only the last call counts.
    /// </summary>
    /// <param name="meanwhile">Shown until then; the picture fades in over it.</param>
    public static void ShowLater(this Image image, Task<Picture?> picture, Picture? meanwhile = null)
    {
        var late = image.Actor.GetOrAdd<LatePicture>();
        late.Coming = picture;
        late.Rest();
        image.Picture = picture.IsCompletedSuccessfully ? picture.Outcome() : meanwhile;
        if (!picture.IsCompleted) late.Run(() => late.Show(image, picture));
    }

    /// <summary>Shows somebody's head and shoulders, and a grey head until they are ready.</summary>
    public static void ShowBust(this Image image, Task<Picture?> bust) => image.ShowLater(bust, Draw.HeadOutline());

    /// <summary>The same from head to foot.</summary>
    public static void ShowBody(this Image image, Task<Picture?> body) => image.ShowLater(body, Draw.BodyOutline());

    /// <summary>Head and shoulders in a circle, as <see cref="Draw.Face"/> paints it.</summary>
    /// <param name="bust">Null for a place that nobody has taken: it stays empty.</param>
    public static void ShowFace(this Image image, Task<Picture?>? bust, Fill? ring = null, Fill? ground = null)
    {
        image.ShowLater(InCircle(), Draw.Face(Draw.HeadOutline(), ring, ground));

        async Task<Picture?> InCircle() => Draw.Face(bust == null ? null : await bust, ring, ground);
    }

    sealed class LatePicture : Component
    {
        /// <summary>The picture that fades in over what was shown meanwhile.</summary>
        Image? arriving;

        public Task<Picture?>? Coming { get; set; }

        public async Task Show(Image image, Task<Picture?> picture)
        {
            var made = await Own(picture);
            if (Coming != picture) return;
            if (made != null && image.Picture != null)
            {
                arriving ??= Layer();
                (arriving.Picture, arriving.KeepsAspect, arriving.Actor.ActiveSelf) = (made, image.KeepsAspect, true);
                await Own(Tweens.Play(arriving, FadeSeconds, share => arriving.Color = image.Color.WithAlpha(image.Color.A * share)).Over);
                if (Coming != picture) return;
                Rest();
            }
            image.Picture = made;
        }

        public void Rest()
        {
            if (arriving == null) return;
            Tweens.Kill(arriving);
            arriving.Actor.ActiveSelf = false;
        }

        Image Layer()
        {
            var layer = Ui.Picture(null).On(Actor).Fill();
            layer.Actor.Add(new LayoutElement { IsIgnored = true });
            layer.Actor.SiblingIndex = 0;
            return layer;
        }
    }
}
