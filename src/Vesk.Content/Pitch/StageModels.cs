using Kiln;

namespace Vesk.Content;

/// <summary>
/// Battle fields and goals by their names in the tables: "BF_…_Day", "Goal_…_Night". What comes before the last word may differ from
/// field to field; so far all look the same.
/// </summary>
static class StageModels
{
    static readonly Dictionary<Daytime, Mold> stages = Enum.GetValues<Daytime>().ToDictionary(time => time, time => new Mold(() => BuildStage(new(time))));
    static readonly Dictionary<Daytime, Mold> goals = Enum.GetValues<Daytime>().ToDictionary(time => time, time => new Mold(() => GoalModel.Build(new(time))));

    public static void Register()
    {
        Assets.Provide("BattleField/", name => stages[TimeOf(name)]);
        Assets.Provide("SoccerGoalModel/", name => goals[TimeOf(name)]);
    }

    static Daytime TimeOf(string name) => Enum.TryParse<Daytime>(name[(name.LastIndexOf('_') + 1)..], out var time) && Enum.IsDefined(time) ? time : Daytime.Day;

    static Actor BuildStage(StageLook look)
    {
        var (building, audience) = StandModel.Build(look);
        var (left, right) = (new Actor("GoalLeft"), new Actor("GoalRight"));
        left.Transform.LocalPosition = new(0, 0, StageLook.Pitch("halfLength"));
        (right.Transform.LocalPosition, right.Transform.LocalRotation) = (new(0, 0, -StageLook.Pitch("halfLength")), Angles.ToRotation(new(0, 180, 0)));
        var stage = new Actor("BattleField").With(PitchModel.Build(look), building, new Actor("Stage").With(audience), left, right);
        var colors = look.Colors("sky");
        var sky = new Material(Shaders.Sky);
        (string, int)[] bands = [("_Top", 0), ("_Middle", 1), ("_Horizon", 2)];
        foreach (var (band, color) in bands) sky.Set(band, colors[color]);
        stage.Add(new SoccerStage { Sky = sky, Tint = look.Color("tint"), Audience = audience });
        return stage;
    }
}
