/*
 * Has AskPerson show the pitch until a position is confirmed and stored by the server, then copies
 * it into the local profile, if there is one.
 */
namespace Vesk.Tutorial;

/// <content>The choice of a position.</content>
public sealed partial class ProfileCreation
{
    public async Task CreatePosition()
    {
        var position = await AskPerson(PositionPage.Build(), Icons.Ball,
            position => GameText.GetText("ApplyPosition", LocalPositionUtility.GetPositionWord(position)), position => Server.CreatePosition(position));
        User?.Position = position;
    }
}
