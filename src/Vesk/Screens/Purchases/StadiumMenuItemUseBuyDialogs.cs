namespace Vesk;

/// <summary>
/// Buys and uses things for all screens. Whatever the outcome, the user's coins, room and items are up to date in
/// <see cref="WorldManager"/> afterwards:
/// <code>var isBought = await Own(ItemBuyDialogs.OpenItemBuyDialog(shopItemID, BuyPlace.Global));</code>
/// The screen below takes no touches meanwhile.
/// </summary>
public sealed partial class StadiumMenuItemUseBuyDialogs : Component
{
    public required DialogStage Stage { get; init; }

    /// <summary>Blocks touches between two dialogs.</summary>
    public required Actor Cover { get; init; }

    /// <summary>True from the first call to the last answer.</summary>
    public bool IsOpen { get; private set; }

    static MasterDataManager Tables => MasterDataManager.Instance!;
    static WorldManager World => WorldManager.Instance!;

    /// <summary>Builds one for a scene; add its actor to the scene.</summary>
    public static StadiumMenuItemUseBuyDialogs Build()
    {
        var stage = DialogStage.Build(nameof(StadiumMenuItemUseBuyDialogs));
        var cover = Ui.Picture(null, takesTouches: true).On(stage).Fill().Actor;
        cover.ActiveSelf = false;
        return stage.Actor.Add(new StadiumMenuItemUseBuyDialogs { Stage = stage, Cover = cover });
    }

    /// <summary>A second call in the meantime ends at once, with nothing.</summary>
    async Task<T?> Serve<T>(Func<Task<T?>> talk)
    {
        if (IsOpen) return default;
        IsOpen = Cover.ActiveSelf = true;
        try
        {
            await Own(World.FetchPurse());
            return await talk();
        }
        finally
        {
            IsOpen = false;
            if (this.IsAlive())
            {
                Cover.ActiveSelf = false;
                Run(Stage.Close);
            }
        }
    }

    Task<T> Ask<T>(T leave, Func<Action<T>, Dialog> build) => Own(Stage.Ask(leave, build));

    Task Tell(string message, string title = "", string icon = Icons.Info) => Own(Stage.Tell(message, title, icon, UiSound.Back));

    static string NameOf(MD_ShopItemMaster offer) => offer.Names.ToLString();
}
