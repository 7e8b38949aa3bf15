/*
 * Builds the skill setting screen from a column per colour behind tabs, an order button beside the
 * tab bar and a dialog stage. The controller is created last, because it has to be given all of
 * these.
 */
namespace Vesk.Team;

/// <summary>The special skill that the user's own footballer plays with, in each colour.</summary>
sealed class SpecialSkillSettingScene : SceneRecipe
{
    public override string Name => SceneNames.SpecialSkillSetting;

    public override void Build(Scene scene)
    {
        var menu = Ui.MenuScreen(Name, GameText.GetText("Word_SpecialSkill"));

        // The order must match the tabs, since the controller uses the tab's number as an index
        // into the columns.
        OwnSkills[] columns = [.. new[] { POWER_TYPE.Red, POWER_TYPE.Blue, POWER_TYPE.Yellow }.Select(OwnSkills.Build)];
        var tabs = Ui.TabPages(Ui.EnergyTabs(), [.. columns.Select(column => column.Actor)]).On(menu.Frame.Sheet);
        tabs.Bar.At(44, 36, 868, 104);
        var order = RankOrderButton.Build().On(menu.Frame.Sheet).At(932, 36);

        var stage = DialogStage.Build("Dialogs");
        scene.Add(menu.Canvas.Actor);
        scene.Add(stage.Actor);
        scene.Add(new Actor(nameof(SpecialSkillSettingController))).Add(new SpecialSkillSettingController
        {
            Menu = menu,
            Tabs = tabs,
            Columns = columns,
            Order = order,
            Stage = stage
        });
    }
}
