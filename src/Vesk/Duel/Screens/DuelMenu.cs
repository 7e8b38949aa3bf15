namespace Vesk.Duel;

/// <summary>Menus around a duel are dark all over.</summary>
static class DuelMenu
{
    public static MenuScreen Build(string name, string title)
    {
        var menu = Ui.MenuScreen(name, title);
        Darken(menu.Frame);
        return menu;
    }

    /// <summary>What lies on its sheet lies on the ground of the menu.</summary>
    public static void Darken(MenuFrame frame) => frame.Sheet.Get<Image>()!.Picture = null;
}
