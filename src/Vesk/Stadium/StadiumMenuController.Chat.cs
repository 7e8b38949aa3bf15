using Vesk.Social;

namespace Vesk.Stadium;

/// <content>What the chat asks of the screen below it.</content>
public sealed partial class StadiumMenuController
{
    internal ChatController? Chat { get; init; }

    /// <summary>News would pass unseen behind a film, and stand in the way to a duel. The supporters' song has the same place.</summary>
    bool IChatGround.HasRoomForNews => !IsCovered && trip == Trip.Home && !Staging.Cover.Actor.ActiveSelf && Bar.EliteSong.Alpha == 0 && Chat is not { IsOpen: true };

    Canvas IChatGround.MainCanvas => Canvas;

    async Task IChatGround.Visit(string sceneName)
    {
        await Meet(sceneName);
        Run(LoadUser);
    }

    /// <summary>The map isn't there.</summary>
    Task IChatGround.StadiumFocus(Ulid stadiumKey) => stadiumKey == Stadium.StadiumKey ? Task.CompletedTask : Own(Vesk.Dialogs.Instance!.Tell(GameText.GetText("StadiumOutOfRange")));

    void IChatGround.ChatOpened(bool isOpen)
    {
    }
}
