namespace Vesk.Tutorial;

/// <content>Where he plays.</content>
public sealed partial class ProfileCreation
{
    public async Task CreatePosition()
    {
        while (true)
        {
            var position = await Own(Choose("Label_Tutorial_PositionTitle", Icons.Ball,
                [.. new[] { POSITION_ID.ST, POSITION_ID.CM, POSITION_ID.CB, POSITION_ID.GK }.Select(place => (LocalPositionUtility.GetPositionName(place), place))]));
            if (!await IsSure(Icons.Ball, GameText.GetText("ApplyPosition", GameText.GetText("Label_PositionName_" + position)))) continue;
            if (await Send(() => Server.CreatePosition(position)) == null) continue;
            User?.Position = position;
            return;
        }
    }
}
