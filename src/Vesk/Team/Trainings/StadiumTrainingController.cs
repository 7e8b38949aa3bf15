namespace Vesk.Team;

/// <summary>A screen of what the visited stadium teaches. A training takes a ticket, and candies make it worth more.</summary>
abstract class StadiumTrainingController : MenuController
{
    public required DialogStage Stage { get; init; }

    protected static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    protected Ulid Stadium { get; private set; }

    /// <summary>The item that <see cref="AssistTrainingItem"/> offers.</summary>
    protected static int Candy => WorldManager.Instance!.ItemOf(ITEM_TYPE.MotivationCandy).ItemId;

    protected override void OnMenuStart()
    {
        Menu.Frame.Close.OnReactionComplete = _ => Errand.Leave(Finish);
        Errand.Begin(Open);
    }

    /// <summary>Shows all as it is now.</summary>
    /// <returns>False if there is nothing to show, and the screen goes.</returns>
    protected abstract Task<bool> Load();

    /// <summary>Asks for the trainings, and for what the user has to pay with.</summary>
    /// <returns>Null if the server says nothing: the user has been told, and the screen goes.</returns>
    protected async Task<T?> Fetch<T>(Task<T?> list) where T : APIResponse
    {
        await Own(Task.WhenAll(WorldManager.Instance!.FetchPurse(), list));
        if (list.Outcome() is { Ok: true } trainings) return trainings;
        await Own(Stage.Tell(GameText.GetText("Label_Common_Failed")));
        RemoveScene();
        return null;
    }

    async Task Open()
    {
        Stadium = WorldManager.GetCurrentStadiumInfo().StadiumKey;
        if (Stadium == default) Stadium = (await Own(SeededVisit.Enter()))?.StadiumKey ?? default;
        if (await Load()) Menu.Window.Open();
    }
}
