namespace Vesk.Server;

internal sealed partial class GameWorld
{
    public StadiumPlan Stadiums => field ??= new(Options.Data);

    public PlayRules Rules => field ??= Options.Data.ReadRows<PlayRules>("rules/play.json");

    public Programme Programme => field ??= new(Master, Growth);

    public Onlookers Onlookers { get; } = new();
}
