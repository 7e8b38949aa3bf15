namespace Vesk.Server;

/// <summary>What all calls share for as long as the server runs.</summary>
internal sealed class GameWorld(ServerOptions options) : IDisposable
{
    public ServerOptions Options { get; } = options;
    public MasterData Master { get; } = new(options.Data);
    public Growth Growth { get; } = options.Data.ReadRows<Growth>("rules/growth.json");
    public Awards Awards { get; } = new(options.Data);

    /// <summary>The latest first.</summary>
    public News[] News { get; } = options.Data.Read<News[]>("pages/news.json");

    public TextRules Texts { get; } = new(options.Data);
    public AvatarMaker Avatars => field ??= new(Master);
    public DocumentStore Store { get; } = new(Path.Combine(options.DataFolder, "game.db"));

    /// <summary>Where clients find this server, without a slash at the end.</summary>
    public string Address { get; set; } = "";

    /// <summary>Reaches users who are connected.</summary>
    public IClients Clients { get; set; } = new NoClients();

    /// <summary>
    /// Lets a user do something, in one transaction. Also for users whom the server plays itself. The work may run more
    /// than once, see <see cref="DocumentStore"/>.
    /// </summary>
    public T Do<T>(Ulid user, Func<GameCall, T> work) => Store.Run(documents => work(new GameCall(this, documents, user)));

    /// <inheritdoc cref="Do{T}"/>
    public void Do(Ulid user, Action<GameCall> work) => Store.Run(documents => work(new GameCall(this, documents, user)));

    public void Dispose() => Store.Dispose();
}
