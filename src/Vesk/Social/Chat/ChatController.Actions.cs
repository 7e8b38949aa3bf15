namespace Vesk.Social;

/// <content>Writing, and what a press on a line does.</content>
sealed partial class ChatController
{
    ChatMessage BuildRow(ChatLine line)
    {
        var row = ChatMessage.Build(line, isOwn: line.User == Server.GetUserKey());
        row.Button?.OnReactionComplete = _ => Errand.Begin(() => line.Author == null ? GetChatAction(line.Notice) : UserPage(line.User));
        return row;
    }

    /// <summary>A refused message stays in the field.</summary>
    async Task SendMessage()
    {
        var (chat, type) = CurrentCategory == Category.Team ? (team, CHAT_TYPE.SupportTeamChat) : (home, CHAT_TYPE.HomeStadiumChat);
        var place = World.CurrentUserLocation;
        var answer = await Own(Server.ChatSendMessage(type, place.Latitude, place.Longitude, Form.MessageInput.Text));
        if (answer is not { Ok: true })
        {
            await Own(Dialogs.Instance!.Tell(Refusal.Of(answer, "SendChatError"), icon: Icons.Chat));
            return;
        }
        Form.MessageInput.Text = "";
        chat.Add(new(answer.MessageKey, World.UserDetail, answer.Message ?? ""));
        Show();
        Form.List.ScrollDown();
    }

    Task UserPage(Ulid user) => Own(user == Server.GetUserKey() ? Host.Visit(SceneNames.MyPage) : Doors.Visit(SceneNames.OtherUserPage, user));

    /// <summary>Opens a screen over the chat, or closes the chat to show a stadium.</summary>
    async Task GetChatAction(ChatNotification2Value? notice)
    {
        if (NoticeDoors.SceneOf(notice) is { } scene)
        {
            // Follow requests are on the second page.
            if (notice!.NotificationType == NOTIFICATION_TYPE.NewFollower) TabController.TabDefaultValue(1);
            await Own(Host.Visit(scene));
        }
        else if (NoticeDoors.StadiumOf(notice) is not { } stadium) return;
        else if (IsOpen) await Close(stadium);
        else await Own(Host.StadiumFocus(stadium));
    }
}
