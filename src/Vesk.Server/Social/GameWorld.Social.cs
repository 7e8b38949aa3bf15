namespace Vesk.Server;

sealed partial class GameWorld
{
    readonly ReadAhead<People> people = new(() => new People(options.Data));
    readonly ReadAhead<ServerTexts> serverTexts = new(() => new ServerTexts(options.Data));

    /// <summary>The computer-controlled users.</summary>
    public People People => people.Value;

    public ServerTexts ServerTexts => serverTexts.Value;
}
