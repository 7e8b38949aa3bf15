namespace Vesk.Server;

sealed partial class GameWorld
{
    readonly Task<PlayRules> rules = Task.Run(() => options.Data.ReadRows<PlayRules>("rules/play.json"));

    public StadiumPlan Stadiums { get; } = new(options.Data);

    public PlayRules Rules => rules.Result;

    public Programme Programme => field ??= new(Master, Growth);

    public Onlookers Onlookers { get; } = new();
}
