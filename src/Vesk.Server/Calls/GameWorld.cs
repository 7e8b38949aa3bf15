namespace Vesk.Server;

/// <summary>Everything that all calls share while the server runs. The game data are read in the background while it starts.</summary>
sealed partial class GameWorld(ServerOptions options) : IDisposable
{
    readonly ReadAhead<Growth> growth = new(() => options.Data.ReadRows<Growth>("rules/growth.json"));
    readonly ReadAhead<Awards> awards = new(() => new Awards(options.Data));
    readonly ReadAhead<News[]> news = new(() => options.Data.Read<News[]>("pages/news.json"));
    readonly ReadAhead<TextRules> texts = new(() => new TextRules(options.Data));

    public ServerOptions Options { get; } = options;
    public MasterData Master { get; } = new(options.Data);
    public DocumentStore Store { get; } = new(Path.Combine(options.DataFolder, "game.db"), options.Clock);
    public AvatarMaker Avatars => field ??= new(Master);
    public Growth Growth => growth.Value;
    public Awards Awards => awards.Value;
    public TextRules TextRules => texts.Value;

    public Calendar Calendar { get; } = new(options.Clock);

    /// <summary>Latest first.</summary>
    public News[] News => news.Value;

    /// <summary>This server's address for clients, without a trailing slash.</summary>
    public string Address { get; set; } = "";

    public Operator Operator => field ??= new(this);

    /// <summary>Reaches users who are connected.</summary>
    public IClients Clients { get; set; } = new NoClients();

    /// <summary>
    /// Does something as a user, in one transaction. Also for computer-controlled users. The work may run more than once, see
    /// <see cref="DocumentStore"/>.
    /// </summary>
    public T Do<T>(Ulid user, Func<GameCall, T> work) => Store.Run(documents => work(new GameCall(this, documents, user)));

    /// <inheritdoc cref="Do{T}"/>
    public void Do(Ulid user, Action<GameCall> work) => Store.Run(documents => work(new GameCall(this, documents, user)));

    public void Dispose() => Store.Dispose();
}
