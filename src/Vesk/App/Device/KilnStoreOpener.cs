using Kiln;

namespace Vesk.App;

/// <summary>Where newer versions of the game are. The program fills in the page.</summary>
public static class KilnStoreOpener
{
    public static string Page { get; set; } = "";

    public static void OpenStore()
    {
        if (Page.Length > 0) WebAddress.Open(Page);
        else Log.Warn("Nobody said where newer versions of the game are.");
    }
}
