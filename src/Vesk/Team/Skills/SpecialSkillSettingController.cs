/*
 * Fetches the user's skills, gives those already begun to the colour columns and then opens the
 * window. A press on a skill runs Choose, which asks, tells the server, stores the equipped ids
 * from its answer and redraws the columns. SkillData.IsEquipped reads those stored ids, so they
 * must be written before a column is redrawn.
 */
namespace Vesk.Team;

/// <summary>Shows the user's skills, and changes which of them are in use. The skills are fetched only once.</summary>
sealed class SpecialSkillSettingController : MenuController
{
    public required TabController Tabs { get; init; }

    /// <summary>Red, blue and yellow.</summary>
    public required IReadOnlyList<OwnSkills> Columns { get; init; }

    public required RankOrderButton Order { get; init; }
    public required DialogStage Stage { get; init; }

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    protected override void OnMenuStart()
    {
        Menu.Frame.Close.OnReactionComplete = _ => Errand.Leave(Finish);
        Order.Button.OnReactionComplete = _ => FlipOrder();
        Tabs.TabChangeAction = tab => Columns[tab].List.VerticalPosition = 1;
        foreach (var column in Columns) column.Chosen = skill => Errand.Begin(() => Choose(column, skill));
        // Just before a duel there is no time for training.
        if (Doors.About<POWER_TYPE>(SceneNames.SpecialSkillSetting) is var colour and not POWER_TYPE.None) ShowWayToTraining(colour);
        Errand.Begin(Setup);
    }

    void ShowWayToTraining(POWER_TYPE colour)
    {
        var isAtStadium = Scenes.IsLoaded(SceneNames.StadiumMenu);
        foreach (var column in Columns)
        {
            if (isAtStadium) column.Nothing.Offer(GameText.GetText("Label_Training_Title"), () => Errand.Begin(() => Doors.Visit(SceneNames.SpecialSkillAcquire, column.PowerType)));
            else column.Nothing.Offer(GameText.GetText("Label_Skill_ToMap"), () => Errand.Begin(BackToMap));
        }
        // The distance from Red serves as the tab's index, so the tabs must keep the order of the
        // enum.
        Tabs.Sim(colour - POWER_TYPE.Red);
    }

    /// <summary>Closes whatever lies over the map.</summary>
    async Task BackToMap()
    {
        VuiUIManager.Instance?.OpenFlickeringPrevention(VuiUIManager.CoverTime, true);
        WorldManager.Instance!.RequestLoadScene(SceneNames.Map);
        // The condition never comes true, so the errand doesn't finish normally while the map
        // loads.
        await Until(() => false);
    }

    async Task Setup()
    {
        // Without a list there is nothing to show, so the scene goes away before its window has
        // opened.
        if (await this.Accept(Server.GetSpecialSkillTrainingList()) is not { } trainings)
        {
            RemoveScene();
            return;
        }
        // Turned into an array because every column is given the same skills; otherwise each would
        // run the query and the table lookups again.
        var skills = SkillData.Of(trainings).Where(skill => skill.IsBegun).ToArray();
        foreach (var column in Columns) column.Add(skills);
        Menu.Window.Open();
    }

    void FlipOrder()
    {
        Order.IsDescending = !Order.IsDescending;
        foreach (var column in Columns) column.FlipOrder();
    }

    async Task Choose(OwnSkills column, SkillData skill)
    {
        if (await Own(Stage.AskForSkill(column.Equipped, skill)))
        {
            if (await this.Accept(Server.SetSpecialSkill(skill.BaseMaster.SkillBaseId, skill.PowerType), Stage) is { } answer)
            {
                Take(answer.SpecialSkills ?? []);
                await Own(Stage.Tell(GameText.GetText("SpecialSkillSetting_ChangedSpecialSkill", skill.BaseMaster.Names.ToLString()), icon: Icons.Check, sound: UiSound.Back));
            }
        }
        // Reached after going back and after a failed request too, so the dialog doesn't stay
        // open.
        await Own(Stage.Close());
        // Looks at the stored ids, not at the answer to the question. It is therefore also true if
        // the user went back from the skill that they already play with.
        if (skill.IsEquipped) column.Celebrate(skill);
    }

    void Take(PlayerSpecialSkillValue[] equipped)
    {
        foreach (var column in Columns)
        {
            // A colour that the answer leaves out is set to 0, so that its former skill doesn't
            // stay equipped.
            WorldManager.Instance!.UserInfomation.GameAdd.SetSpecialSkill(column.PowerType, equipped.FirstOrDefault(skill => skill.Type == column.PowerType)?.Id ?? 0);
            column.Reload();
        }
    }
}
