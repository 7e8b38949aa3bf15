namespace Vesk.Team;

/// <summary>
/// The special skill that the user's own footballer plays with, in each colour. <see cref="TabController.TabDefaultValue"/> opens it
/// with another colour than red.
/// </summary>
sealed class SpecialSkillSettingScene : SceneRecipe
{
    public override string Name => SceneNames.SpecialSkillSetting;

    public override void Build(Scene scene)
    {
        var canvas = Ui.Canvas("SpecialSkillSetting", CanvasOrder.Menu + 20, fillsScreen: true);
        var ground = Ui.Picture(Draw.MenuFrame(), takesTouches: true).Fill();
        var frame = Ui.MenuFrame(GameText.GetText("Word_SpecialSkill")).Pin(Corner.Middle, 0, 0, 1080, 1920);
        var window = Ui.Panel("Window", PanelMotion.Sheet, ground.Actor, frame.Actor).On(canvas);

        SkillColumn[] columns = [SkillColumn.Build(POWER_TYPE.Red), SkillColumn.Build(POWER_TYPE.Blue), SkillColumn.Build(POWER_TYPE.Yellow)];
        var tabs = Ui.TabPages(Ui.EnergyTabs(), [.. columns.Select(column => column.Actor)]).On(frame.Sheet);
        tabs.Bar.At(44, 36, 868, 104);
        var order = RankOrderButton.Build().On(frame.Sheet).At(932, 36);

        var stage = DialogStage.Build("Dialogs");
        scene.Add(canvas.Actor);
        scene.Add(stage.Actor);
        scene.Add(new Actor(nameof(SpecialSkillSettingController))).Add(new SpecialSkillSettingController
        {
            Window = window,
            CloseButton = frame.Close,
            Tabs = tabs,
            Columns = columns,
            Order = order,
            Stage = stage
        });
    }
}
