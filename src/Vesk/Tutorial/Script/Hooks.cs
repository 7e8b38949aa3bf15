/*
 * Holds the keys that connect rows of the script with code: ScriptPlayer looks up a row's Hook in
 * its Actions and, on a tap, runs what it finds there. A hook without an action holds the script
 * until other code continues it, so a key has to match the text in the row.
 */
namespace Vesk.Tutorial;

/// <summary>What a tap on a row of the script can begin.</summary>
static class Hooks
{
    public const string Start = "Start";
    public const string CreateName = "CreateName";
    public const string CreateAvatar = "CreateAvatar";
    public const string CreatePosition = "CreatePosition";
    public const string CreateSupporterTeam = "CreateSupporterTeam";
    public const string Stadium = "Stadium";
    public const string StadiumMenu = "StadiumMenu";
    public const string EnergyBall = "EnergyBall";
    public const string CPExplanation = "CPExplanation";
    public const string InGameStart = "InGameStart";
    public const string Example = "Example";
    public const string HomeStadium = "HomeStadium";
    public const string SearchStadium = "SearchStadium";
    public const string NotStadium = "NotStadium";
    public const string Finish = "Finish";
    public const string Title = "Title";
}
