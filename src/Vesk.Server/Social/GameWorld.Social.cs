namespace Vesk.Server;

sealed partial class GameWorld
{
    readonly Task<People> people = Task.Run(() => new People(options.Data));
    readonly Task<ServerTexts> serverTexts = Task.Run(() => new ServerTexts(options.Data));

    /// <summary>The users whom the server plays.</summary>
    public People People => people.Result;

    public ServerTexts ServerTexts => serverTexts.Result;
}
