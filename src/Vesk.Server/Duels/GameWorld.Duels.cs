/*
 * Builds the album pages from the master data on first use, then keeps them.
 */
namespace Vesk.Server;

sealed partial class GameWorld
{
    public AlbumPage[] AlbumPages => field ??= AlbumPage.Make(Master);
}
