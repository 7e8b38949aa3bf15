namespace Vesk;

public static class LatePictures
{
    /// <summary>
    /// Shows a picture as soon as it is made. In lists the cell may show somebody else by then: only the last call counts.
    /// </summary>
    /// <param name="meanwhile">Stands there until then.</param>
    public static void ShowLater(this Image image, Task<Picture?> picture, Picture? meanwhile = null)
    {
        var late = image.Actor.GetOrAdd<LatePicture>();
        late.Coming = picture;
        image.Picture = picture.IsCompletedSuccessfully ? picture.Result : meanwhile;
        if (!picture.IsCompleted) late.Run(() => late.Show(image, picture));
    }

    sealed class LatePicture : Component
    {
        public Task<Picture?>? Coming { get; set; }

        public async Task Show(Image image, Task<Picture?> picture)
        {
            var made = await Own(picture);
            if (Coming == picture) image.Picture = made;
        }
    }
}
