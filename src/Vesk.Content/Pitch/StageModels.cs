using Kiln;
using Vesk.Contract;

namespace Vesk.Content;

/// <summary>
/// Battle fields and goals by their names: "BF_UEFA_Day", "Goal_Night". A field has the colours of its part of the world; what nobody
/// knows is a green stadium by day.
/// </summary>
static class StageModels
{
    public static void Register()
    {
        // Made where nobody waits for it: crowd and boards take some time.
        Assets.Provide("BattleField/", static name =>
        {
            var look = new StageLook(TimeOf(name), AreaOf(name));
            StandModel.Prepare(look);
            return new Mold(() => BuildStage(look));
        });
        Assets.Provide("SoccerGoalModel/", static name => new Mold(() => GoalModel.Build(new(TimeOf(name)))));
    }

    static Daytime TimeOf(string name) => Enum.TryParse<Daytime>(name.Split('_')[^1], out var time) && Enum.IsDefined(time) ? time : Daytime.Day;

    static ASSOCIATION_AREA AreaOf(string name) =>
        name.Split('_', 2)[^1] is var rest && rest.LastIndexOf('_') is > 0 and var end && Enum.TryParse<ASSOCIATION_AREA>(rest[..end], out var area) ? area : ASSOCIATION_AREA.None;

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
