namespace Vesk.Server;

internal sealed partial class GameWorld
{
    public AlbumPage[] AlbumPages => field ??= AlbumPage.Make(Master);
}
