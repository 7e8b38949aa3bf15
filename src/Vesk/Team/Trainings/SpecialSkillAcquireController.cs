namespace Vesk.Team;

/// <summary>Shows what the stadium teaches and begins the training. Its exercise is a duel, after which the stadium opens this screen again.</summary>
sealed class SpecialSkillAcquireController : StadiumTrainingController
{
    IReadOnlyList<SkillData> skills = [];
    int limit;

    /// <summary>One tab for each colour taught here; null until there are any.</summary>
    public TabController? Tabs { get; private set; }

    public IReadOnlyList<TaughtSkills> Columns { get; private set; } = [];

    /// <summary>After a training, scrolls back to the skill that was trained.</summary>
    protected override async Task<bool> Load()
    {
        var last = Doors.About<SkillTraining>(SceneNames.SpecialSkillAcquire);
        if (!await Load(last?.PowerType ?? Doors.About<POWER_TYPE>(SceneNames.SpecialSkillAcquire))) return false;
        if (last == null) return true;
        // By then the columns have their size.
        await NextFrame();
        Columns.FirstOrDefault(column => column.PowerType == last.PowerType)?.Reveal(last.Skill);
        return true;
    }

    async Task<bool> Load(POWER_TYPE colour)
    {
        if (await Fetch(Server.GetSpecialSkillTrainingList(Stadium)) is not { } trainings) return false;
        limit = trainings.MaxMotivationCount - trainings.StadiumBaseMotivationCount;
        skills = [.. SkillData.Of(trainings)];
        Show(colour, new(skills, trainings.PositionStatusList ?? []));
        return true;
    }

    void Show(POWER_TYPE colour, MissingRequirements missing)
    {
        foreach (var old in Menu.Frame.Sheet.Children.ToArray()) old.Destroy();
        var offered = skills.Where(skill => skill.Training.Status != CAN_TRAINING_STATUS.StadiumNoSupport).ToArray();
        POWER_TYPE[] colours = [.. offered.Select(skill => skill.PowerType).Distinct().Order()];
        Columns = [.. colours.Select(power => TaughtSkills.Build(power, missing))];
        if (colours.Length == 0)
        {
            Ui.Empty("", GameText.GetText("Stadium_CantTrainingDialog", 2)).On(Menu.Frame.Sheet).Pin(Corner.Middle);
            return;
        }
        Tabs = Ui.TabPages(Ui.EnergyTabs(colours), [.. Columns.Select(column => column.Actor)]).On(Menu.Frame.Sheet);
        Tabs.TabChangeAction = tab => Columns[tab].List.VerticalPosition = 1;
        foreach (var column in Columns)
        {
            column.Add(offered);
            column.Chosen = skill => Errand.Begin(() => Choose(skill));
        }
        Tabs.Sim(Array.IndexOf(colours, colour));
    }

    async Task Choose(SkillData skill)
    {
        if (skill.IsLearned) return;
        if (await Own(Stage.AskForTraining(skill, skills, limit)) is { } candies && !await Train(skill, candies)) await Load(skill.PowerType);
        await Own(Stage.Close());
    }

    /// <returns>Whether it has begun. Otherwise the user knows why not.</returns>
    async Task<bool> Train(SkillData skill, int candies)
    {
        var start = await Own(Server.StartSpecialSkillTraining(Stadium, skill.Id, candies, Candy));
        if (start is not { Ok: true })
        {
            await Own(Stage.Tell(Refusal.Of(start, "Label_Training_Refused")));
            return false;
        }
        var here = WorldManager.GetCurrentStadiumInfo();
        var duel = WorldManager.BeginDuel(skill.BaseMaster.SkillType == SPECIAL_SKILL_TYPE.Shoot ? DuelMode.Training2 : DuelMode.Training1);
        duel.DuelDayNight = here.DayNight;
        duel.Training = new(start.TrainingKey, skill.PowerType, skill.BaseMaster, start.TrainingPoint?.TrainingPoint ?? skill.Training.TrainingPoint)
        {
            UseCandyCount = candies,
            StadiumLevel = here.Level
        };
        VuiUIManager.Instance?.OpenFlickeringPrevention(0.2f, true);
        WorldManager.StopBGM();
        WorldManager.Instance!.RequestLoadScene(SceneNames.DuelTraining);
        // This unloads the scene; until then nothing else can be started.
        await Until(() => false);
        return true;
    }
}
