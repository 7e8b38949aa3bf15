namespace Vesk.Stadium;

/// <summary>
/// The dialogs for items that users place in a stadium for everybody: elite supporters, a booster for check-ins, and flags. Each ends
/// when the user closes it, and reappears after something was used or bought.
/// </summary>
public sealed partial class StadiumItemDialogs : Component
{
    const float Width = 872;

    public required StadiumMenuItemUseBuyDialogs Purchases { get; init; }

    /// <summary>
    /// Called after every attempt, before the user sees the result, so that the screen can refresh and show what was placed. Null after
    /// a refusal.
    /// </summary>
    public Func<ITEM_TYPE?, Task>? Placed { get; set; }

    static StadiumInfomation Stadium => WorldManager.GetCurrentStadiumInfo();
    static WorldManager World => WorldManager.Instance!;
    static MasterDataManager Tables => MasterDataManager.Instance!;
    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    /// <summary>It sells flags as well.</summary>
    static BuyPlace Shop => BuyPlace.Stadium(Stadium.StadiumKey);

    DialogStage Stage => Purchases.Stage;

    /// <returns>False if the user has thought better of it.</returns>
    async Task<bool> Place(int itemID, string? question, int count = 1)
    {
        var isTried = false;
        await Own(Purchases.OpenItemUseDialog(itemID, question, async item =>
        {
            isTried = true;
            var type = Tables.GetItemMaster(itemID)!.ItemType;
            var answer = await Own(type == ITEM_TYPE.CheckinBooster ? Server.UseItemOnHomeStadium(Stadium.StadiumKey, item) : Server.UseItemOnStadium(Stadium.StadiumKey, item));
            if (Placed != null) await Own(Placed(answer is { Ok: true } ? type : null));
            return answer;
        }, count: count));
        return isTried;
    }

    /// <summary>Leaves room for the close button.</summary>
    static Actor Heading(string text)
    {
        var room = Actor.WithRect("Heading", rect => rect.SizeDelta = new(Width, 72));
        Ui.Text(TextStyles.Heading.Left().InOneLine(), text).On(room).Fill(right: 110);
        return room;
    }

    /// <summary>As high as its text needs.</summary>
    static Label Line(string text)
    {
        var line = Ui.Text(TextStyles.BodyL.Left() with { Wraps = true }, text);
        line.Rect.Width = Width;
        line.Rect.Height = MathF.Ceiling(line.PreferredHeight);
        return line;
    }
}
