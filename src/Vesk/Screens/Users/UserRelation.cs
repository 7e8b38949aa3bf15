/*
 * Sends a like or a change of muting to the server and carries the answer over into the other
 * user's state, the shared WorldManager and the two buttons. Setup has to come first, as it brings
 * the user and connects the buttons, whose presses then run through the screen's errand. Both
 * tasks write only after the server has accepted, and end by drawing the buttons anew from the
 * state.
 */
namespace Vesk;

/// <summary>
/// What the user thinks of another one: a like, and whether to mute them in the chat. It shows what the server says; a refusal
/// changes nothing.
/// </summary>
public sealed class UserRelation : Component
{
    UserDetail user = new();
    int remainNice;

    public required NiceButton NiceButton { get; init; }
    public required SimplePressButtonPane MuteButton { get; init; }

    /// <summary>Where the message about muting appears.</summary>
    public required Canvas Canvas { get; init; }

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;
    static WorldManager World => WorldManager.Instance!;

    /// <summary>
    /// A missing state is created on the user itself, so what is written to it is still there at
    /// the next read.
    /// </summary>
    OtherUserState State => user.OtherUserState ??= new();

    /// <param name="errand">The screen's: one thing at a time.</param>
    public void Setup(UserDetail other, int remain, Errand errand)
    {
        (user, remainNice) = (other, remain);
        NiceButton.Button.SEName = UiSound.Confirm;
        NiceButton.Button.OnReactionComplete = _ => errand.Begin(SendNice);
        MuteButton.OnReactionComplete = _ => errand.Begin(UpdateMuteStatus);
        Show();
    }

    async Task SendNice()
    {
        if (await this.Accept(Server.SendNice(user.Key)) is not { } answer) return;
        (State.IsNiced, State.TotalNice, remainNice) = (true, answer.TotalNice, answer.RemainNice);
        World.SendNiceUserList.Add(user.Key);
        World.UserDetail?.UserState?.NiceRemain = remainNice;
        Show();
    }

    async Task UpdateMuteStatus()
    {
        var mutes = !State.IsMute;
        // Only muting needs a yes; unmuting goes straight to the server.
        if (mutes && !await Own(Dialogs.Instance!.Ask(GameText.GetText("Label_Chat_MuteQuestion", user.Name), icon: Icons.Mute, asker: this))) return;
        if (await this.Accept(Server.SetMute(user.Key, mutes)) is not { } answer) return;
        // From here on the answer counts, not the request: state, list of muted users, icon and
        // message all follow it.
        State.IsMute = answer.IsMute;
        if (answer.IsMute) World.AddMuteUserKey(user.Key);
        else World.RemoveMuteUserKey(user.Key);
        Show();
        Canvas.Actor.Find("Toast")?.Destroy();
        var toast = GameText.GetText(answer.IsMute ? "Label_Chat_Muted" : "MuteList_FinishRemove", user.Name);
        Ui.Toast(toast, answer.IsMute ? Icons.Mute : Icons.Sound, readsTags: true).On(Canvas);
    }

    void Show()
    {
        NiceButton.Show(State.TotalNice, State.IsNiced, remainNice);
        MuteButton.RoundButtonFace().Icon = State.IsMute ? Icons.Mute : Icons.Sound;
    }
}
