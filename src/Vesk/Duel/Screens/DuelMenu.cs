namespace Vesk.Duel;

/// <summary>The menus around a duel, dark all over.</summary>
static class DuelMenu
{
    public static MenuScreen Build(string name, string title)
    {
        var menu = Ui.MenuScreen(name, title);
        Darken(menu.Frame);
        return menu;
    }

    /// <summary>Removes the sheet, so that its contents lie on the menu's background.</summary>
    public static void Darken(MenuFrame frame) => frame.Sheet.Get<Image>()!.Picture = null;
}
