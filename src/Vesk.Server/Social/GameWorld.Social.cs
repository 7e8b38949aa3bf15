/*
 * Gives the world its Bots and ServerTexts, each built from options.Data through a ReadAhead.
 */
namespace Vesk.Server;

sealed partial class GameWorld
{
    readonly ReadAhead<Bots> bots = new(() => new Bots(options.Data));
    readonly ReadAhead<ServerTexts> serverTexts = new(() => new ServerTexts(options.Data));

    /// <summary>The computer-controlled users.</summary>
    public Bots Bots => bots.Value;

    public ServerTexts ServerTexts => serverTexts.Value;
}
