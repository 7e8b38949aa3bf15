/*
 * Puts the option screen together from the switches, the entries and their dialogs, then hands
 * everything to one OptionController, which connects it when it starts. Build itself attaches no
 * actions for the entries.
 */
namespace Vesk.Profile;

/// <summary>Switches for this device, and everything about the account, the language and the rules. The title opens it as well.</summary>
sealed class OptionScene : SceneRecipe
{
    public override string Name => SceneNames.Option;

    public override void Build(Scene scene)
    {
        var menu = Ui.MenuScreen(Name, Text("Title"));
        var dialogs = Ui.Canvas("Dialogs", CanvasOrder.Dialog, fillsScreen: true);
        // One step above the dialogs, because a page can be opened from the rules window and has
        // to lie over it.
        var pages = Ui.Canvas("Pages", CanvasOrder.Dialog + 1, fillsScreen: true);

        var switches = OptionSwitches.Build();
        var entries = OptionEntries.Build();
        var list = Ui.List(16, 36, Ui.Section(Text("Game")), switches, Ui.Section(Text("Account")), entries).On(menu.Frame.Sheet);
        list.Content.Actor.Get<VerticalLayout>()!.Padding = new(36, 28, 36, 36);

        scene.Add(menu.Canvas.Actor);
        scene.Add(dialogs.Actor);
        scene.Add(pages.Actor);
        scene.Add(new Actor(nameof(OptionController))).Add(new OptionController
        {
            Menu = menu,
            List = list,
            Switches = switches,
            Entries = entries,
            Languages = LanguageDialogs.Build().On(dialogs),
            Rules = RuleWindow.Build().On(dialogs),
            ParentCanvas = pages
        });
    }

    /// <summary>
    /// Shared by the rows and windows of this screen: "Title" looks up "Label_Options_Title".
    /// </summary>
    internal static string Text(string name) => GameText.GetText("Label_Options_" + name);
}
