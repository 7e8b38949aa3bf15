namespace Vesk.Tutorial;

/// <content>Where he plays.</content>
public sealed partial class ProfileCreation
{
    public async Task CreatePosition()
    {
        var page = PositionPage.Build().On(this);
        page.Actor.SiblingIndex = 0;
        page.Show(User?.Avatar);
        while (true)
        {
            var position = await Own(page.Ask());
            if (!await IsSure(Icons.Ball, GameText.GetText("ApplyPosition", GameText.GetText("Label_PositionName_" + position)))) continue;
            if (await Send(() => Server.CreatePosition(position)) == null) continue;
            User?.Position = position;
            break;
        }
        await Own(page.Close());
        page.Actor.Destroy();
    }
}
