/*
 * Registers the makers of battle fields and goals, which read the time of day, and for fields the
 * area, from the asset's name. A field's parts are made in the provider itself, and the mold's
 * function only sorts them under actors in BuildStage; a goal is built entirely in its mold's
 * function. BuildStage also leaves two empty actors on the goal lines as places for goals.
 */
using Kiln;
using Vesk.Content.Arena;
using Vesk.Contract;

namespace Vesk.Content;

/// <summary>
/// Battle fields and goals by their names: "BF_UEFA_Day", "Goal_Night". A field is a stadium in the style of its part of the world;
/// unknown names get daylight and a neutral skyline.
/// </summary>
static class StageModels
{
    public static void Register()
    {
        // Made where nobody waits for it: crowd and boards take some time.
        Assets.Provide("BattleField/", static name =>
        {
            var (area, level) = PlaceOf(AreaOf(name));
            var look = new ArenaLook(level, area, TimeOf(name)) { IsPlayedIn = true };
            ArenaPart[] parts = [.. ArenaStands.Parts(look), .. ArenaSurroundings.Parts(look)];
            return new Mold(() => BuildStage(look, parts));
        });
        Assets.Provide("SoccerGoalModel/", static name => new Mold(() => GoalModel.Build(new(TimeOf(name)))));
    }

    /// <summary>
    /// Only the last piece counts: "Goal_Night" gives Night. TryParse accepts numbers too, so
    /// IsDefined turns away those that stand for no time.
    /// </summary>
    static TimeOfDay TimeOf(string name) => Enum.TryParse<TimeOfDay>(name.Split('_')[^1], out var time) && Enum.IsDefined(time) ? time : TimeOfDay.Day;

    /// <summary>
    /// Cuts at the first and the last underscore, because an area can contain one itself:
    /// "BF_AFC_OFC_Day" gives AFC_OFC. "BF_Day" has no area left and gives None, which PlaceOf maps
    /// to the neutral place.
    /// </summary>
    static ASSOCIATION_AREA AreaOf(string name) =>
        name.Split('_', 2)[^1] is var rest && rest.LastIndexOf('_') is > 0 and var end && Enum.TryParse<ASSOCIATION_AREA>(rest[..end], out var area) ? area : ASSOCIATION_AREA.None;

    static (string Area, string Level) PlaceOf(ASSOCIATION_AREA area) => area switch
    {
        ASSOCIATION_AREA.AFC_OFC => ("Asia", "Lv3"),
        ASSOCIATION_AREA.UEFA => ("Europe", "Lv4"),
        ASSOCIATION_AREA.CONMEBOL => ("SouthAmerica", "Lv5"),
        ASSOCIATION_AREA.CONCACAF => ("NorthAmerica", "Lv4"),
        ASSOCIATION_AREA.CAF => ("Africa", "Lv2"),
        _ => ("Neutral", "Lv2")
    };

    static Actor BuildStage(ArenaLook look, ArenaPart[] parts)
    {
        var (ground, building, audience, seats) = (new Actor("Ground"), new Actor("Building"), new Actor("Audience"), new Actor("Seats"));
        foreach (var part in parts) part.Show(part.Name switch { "Grass" or "Chalk" => ground, "Crowd" => audience, "Seats" => seats, _ => building });
        var (left, right) = (new Actor("GoalLeft"), new Actor("GoalRight"));
        left.Transform.LocalPosition = new(0, 0, StageLook.Pitch("halfLength"));
        (right.Transform.LocalPosition, right.Transform.LocalRotation) = (new(0, 0, -StageLook.Pitch("halfLength")), Angles.ToRotation(new(0, 180, 0)));
        var stage = new Actor("BattleField").With(ground, building, new Actor("Stage").With(audience, seats), left, right);
        var sky = new Material(Shaders.Sky);
        (string, int)[] bands = [("_Top", 0), ("_Middle", 1), ("_Horizon", 2)];
        foreach (var (band, color) in bands) sky.Set(band, look.Sky[color]);
        // Initializers run in the order written. IsFull has to stay last, because its setter
        // switches Audience and EmptySeats, which are null until then.
        stage.Add(new SoccerStage { Sky = sky, Tint = look.PeopleTint, Audience = audience, EmptySeats = seats, IsFull = true });
        return stage;
    }
}
