/*
 * Checks that an unknown head and a country number of -1 still give a picture instead of null.
 */
using Kiln;
using Vesk.Contract;

namespace Vesk.Tests;

public sealed class PictureTests : UiTest
{
    [Fact]
    public void Nobody_and_nowhere_have_pictures_too()
    {
        Picture? portrait = null;
        // The loading goes on only while frames are stepped, so the test can't simply block on it.
        var loading = GameRun.Waits.Run(async () =>
            portrait = await LoadAssetUtility.LoadSoccerPlayerImageFront(new MD_PlayerMaster { Avatar = new() { HeadModel = "Head_Nobody" } }));
        while (!loading.IsOver) Step();
        Assert.NotNull(portrait);
        Assert.NotNull(LoadAssetUtility.LoadCountryIconNew(-1));
    }
}
