/*
 * Drives the chat form as a user would and compares it with what the server answers to the same
 * question. The constructor signs in, puts the chat on a canvas with a small host, notes each
 * notice that pops up and opens the form on the home tab. Time passes by moving the clock ahead
 * and then stepping frames, so an hour takes little real time. Told is the measure for Shown: it
 * asks for the chosen tab and the current place, and leaves out the muted.
 */
using System.Numerics;
using Kiln;
using Vesk.Contract;
using Vesk.Social;

namespace Vesk.Tests.Social;

/// <summary>The open chat at a real server, while the user writes, walks, mutes others and changes clubs.</summary>
public sealed class ChatTests : UserTest
{
    readonly ChatController chat;
    /// <summary>
    /// The fixed seed gives the same run of choices each time, so a failure can be repeated.
    /// </summary>
    readonly Random random = new(7);

    /// <summary>What has popped up, and which key was stored by then.</summary>
    readonly List<(string Message, string Told)> seen = [];

    public ChatTests()
    {
        SignIn();
        // What was told while the clock was ahead holds nothing back.
        LocalSaveDataManager.SaveValue("ChatInformation", Ulid.NewUlid(Clock.GetUtcNow().AddYears(1)).ToString());
        var canvas = Ui.Canvas("Host", CanvasOrder.FrontUi);
        chat = ChatController.Build().On(canvas);
        var host = canvas.Actor.Add(new Host());
        Scenes.Open[0].Add(canvas.Actor);
        // This is hooked up before Begin, or the first notice could pop up unseen.
        chat.Information.Tween.OnOpen = () => seen.Add((chat.Information.Message.Text, LocalSaveDataManager.LoadString("ChatInformation")));
        VuiUIManager.Instance!.OpenFlickeringPrevention(0, false);
        chat.Begin(host);
        Trigger(chat.Bar.OpenButton);
        StepUntil(() => chat.Form.Window.IsOpen());
        chat.Form.Tabs.Chosen = (int)ChatController.Category.Home;
    }

    static WorldManager World => WorldManager.Instance!;

    IReadOnlyList<Ulid> Shown => chat.Form.List.Shown;

    [Fact]
    public void For_an_hour_nothing_is_doubled_and_all_is_in_order()
    {
        var most = 0;
        for (var minute = 0; minute < 60; minute++)
        {
            // Five of the eight numbers do something; 5 to 7 let the minute pass quietly.
            switch (random.Next(8))
            {
                case 0:
                    Write($"Minute {minute}");
                    break;
                case 1:
                    Mute(random.Next(2) == 0);
                    break;
                case 2:
                    // Jumps between two places five degrees of latitude apart, which can change
                    // the lines within reach.
                    World.CurrentUserLocation = new(random.Next(2) * 5, 7);
                    break;
                case 3:
                    chat.Form.Tabs.Chosen = random.Next(2);
                    break;
                case 4:
                    ChangeClub();
                    break;
            }
            Pass(TimeSpan.FromSeconds(60));
            Judge();
            most = Math.Max(most, Shown.Count);
        }
        // Two quiet minutes let the last change be answered before both lists are compared in
        // full. Within the loop only Judge's weaker rules hold, as an answer may still be on its
        // way.
        Pass(TimeSpan.FromMinutes(1));
        Pass(TimeSpan.FromMinutes(1));
        Assert.Equal(Told(), Shown);
        // The lower bound makes sure that there was something to judge, the upper one that the
        // list doesn't grow without end.
        Assert.InRange(most, 10, 105);
        Assert.Empty(Errors);
        Assert.Empty(Server.Errors);
    }

    [Fact]
    public void What_is_refused_stays_in_the_field()
    {
        chat.Form.MessageInput.Text = new('a', 300);
        Trigger(chat.Form.SendMessageButton);
        StepUntil(() => Scenes.All<Dialog>().Any(dialog => dialog.Text.Text == GameText.GetText("SendChatTooLong", TextLengths.ChatLine) && dialog.Panel.IsOpen()));
        // Sending empties the field when it succeeds, so 300 letters still there mean that nothing
        // was lost.
        Assert.Equal(300, chat.Form.MessageInput.Text.Length);
    }

    [Fact]
    public void A_press_outside_it_does_nothing_and_closing_keeps_what_is_written()
    {
        chat.Form.MessageInput.Text = "Half a";
        // The pointer goes through the real way of input, which a lock would hold up.
        StepUntil(() => Locks == 0);
        var finger = new TestPointer(() => Step());
        finger.Click(chat.Form.Tabs.Tabs[0]);
        Step(60);
        Assert.True(chat.IsOpen);
        // The press lands 200 above the centre of the close button, and the chat must stay open.
        finger.Press(chat.Form.CloseButton.Rect.ScreenCenter() + new Vector2(0, 200));
        finger.Release();
        Step(60);
        Assert.True(chat.IsOpen);
        finger.Click(chat.Form.CloseButton);
        StepUntil(() => !chat.IsOpen);
        Assert.Equal("Half a", chat.Form.MessageInput.Text);
    }

    [Fact]
    public void A_server_that_is_away_for_a_moment_is_asked_again()
    {
        StepUntil(() => Shown.Count > 0);
        // Ten minutes make the next question due, and three frames give it time to set out before
        // the server restarts.
        Clock.Ahead += TimeSpan.FromMinutes(10);
        Step(3);
        Server.Restart();
        StepUntil(() => Shown.SequenceEqual(Told()));
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_newest_five_notices_come_newest_first_and_all_are_in_the_list()
    {
        StepUntil(() => seen.Count > 0);
        var newest = seen[0].Told;
        var told = Await(Connection.GetChatInformation(new()))!.NotificationList!;
        // Notices newer than the stored key may have arrived since and are left out. The rest is
        // turned round to newest first. All five are paired with the same key, as the newest one
        // is stored before the first pops up and stays while the others follow.
        var first = told.Where(notice => string.CompareOrdinal($"{notice.MessageKey}", newest) <= 0).Reverse().Take(5).Select(notice => (notice.Message!, newest)).ToArray();
        StepUntil(() => seen.Count >= first.Length);
        Assert.Equal(first, seen.Take(first.Length));
        Pass(TimeSpan.FromMinutes(1));
        Rest();
        // After another minute no message may have come up a second time.
        Assert.Equal(seen.DistinctBy(notice => notice.Message), seen);

        chat.Form.Tabs.Chosen = (int)ChatController.Category.Notification;
        // The tab shows the notices in the reverse of the order in which the server sends them.
        StepUntil(() => Shown.SequenceEqual(Await(Connection.SearchChatMessages(CHAT_TYPE.SystemNotification, CHAT_FIND_DISTANCE.KM_100, 0, 0))!.ChatMessageList!.Select(notice => notice.MessageKey).Reverse()));
    }

    [Fact]
    public void Several_presents_are_told_once_when_no_dialog_is_open()
    {
        chat.Form.Tabs.Chosen = (int)ChatController.Category.Notification;
        StepUntil(() => seen.Count > 0);
        Rest();
        // The task isn't awaited, as the dialog has to stay open until CloseDialog below.
        Dialogs.Instance!.Tell("Read me first.").Forget();
        seen.Clear();
        // Whoever was asked to follow has answered by then: five later notices would keep the presents' from popping up.
        Pass(TimeSpan.FromMinutes(10));
        foreach (var coins in (int[])[1, 2, 3])
            Await(Connection.TestAddPresentBox(Connection.GetUserKey(), new() { Type = PRESENT_TYPE.FreeCoin, Number = coins }, Clock.GetUtcNow().UtcDateTime, Clock.GetUtcNow().UtcDateTime.AddDays(coins)));
        var told = Await(Connection.GetChatInformation(new()))!.NotificationList!;
        // Three presents make a single notice at the server, and that one is what should pop up.
        var present = Assert.Single(told, notice => notice.NotificationValue!.NotificationType == NOTIFICATION_TYPE.NewUserPresentBox);
        Pass(TimeSpan.FromSeconds(31));
        StepUntil(() => Shown.Contains(present.MessageKey));
        Rest();
        // The notice is in the list by now, but the open dialog keeps it from popping up. Closing
        // the dialog lets it through, once.
        Assert.Empty(seen);
        Dialogs.Instance.CloseDialog();
        StepUntil(() => seen.Any(notice => notice.Message == present.Message));
        Rest();
        Assert.Single(seen, notice => notice.Message == present.Message);
    }

    /// <summary>As long as five notices take.</summary>
    void Rest() => Step(1200);

    void Write(string text)
    {
        chat.Form.MessageInput.Text = text;
        Trigger(chat.Form.SendMessageButton);
        // The emptied field is the sign that the line was accepted. One step later it must be the
        // last bubble, without waiting for the next answer.
        StepUntil(() => chat.Form.MessageInput.Text.Length == 0);
        Step();
        Assert.Equal(text, chat.Form.List.Actor.AllInChildren<Bubble>().Last().Text);
    }

    /// <summary>Somebody in the chat, or whoever is muted.</summary>
    void Mute(bool isOn)
    {
        var talkers = Await(Ask())!.UserSimpleInfoList!.Select(user => user.Key).Where(key => key != Connection.GetUserKey()).ToArray();
        var user = isOn ? talkers.FirstOrDefault() : World.MuteUserKeyCache.FirstOrDefault();
        // With nobody to mute or to bring back, nothing happens. The local cache changes only
        // after the server has agreed, so that both know the same names.
        if (user == default || Await(Connection.SetMute(user, isOn)) is not { Ok: true }) return;
        if (isOn) World.AddMuteUserKey(user);
        else World.RemoveMuteUserKey(user);
    }

    void ChangeClub()
    {
        var teams = MasterDataManager.Instance!.TeamMasterList;
        // The choice is among the first three teams and may be the club he already has. The
        // details are fetched again so that World knows the new one.
        Await(Connection.ChangeSupportTeam(teams[random.Next(3)].TeamId));
        World.UserDetail = Await(Connection.GetUserDetail());
    }

    void Pass(TimeSpan time)
    {
        // The clock jumps at once, but the server answers in real time. The 25 short sleeps give
        // it at least 50 milliseconds.
        Clock.Ahead += time;
        for (var frame = 0; frame < 25; frame++)
        {
            Step();
            Thread.Sleep(2);
        }
    }

    void Judge()
    {
        // One comparison finds both faults: 1 3 3 would differ from 1 3, and 3 1 from 1 3.
        Assert.Equal(Shown.Distinct().Order(), Shown);
        Assert.DoesNotContain(Await(Ask())!.ChatMessageList!, line => World.MuteUserKeyCache.Contains(line.UserKey) && Shown.Contains(line.MessageKey));
    }

    /// <summary>What the server has to say, without those whom the user doesn't want to read.</summary>
    IEnumerable<Ulid> Told() => Await(Ask())!.ChatMessageList!.Where(line => !World.MuteUserKeyCache.Contains(line.UserKey)).Select(line => line.MessageKey);

    /// <summary>
    /// The first tab asks for the chat of the club, the other one for that of the home stadium.
    /// </summary>
    Task<ChatMessage2Response?> Ask() => Connection.SearchChatMessages(
        chat.Form.Tabs.Chosen == 0 ? CHAT_TYPE.SupportTeamChat : CHAT_TYPE.HomeStadiumChat, CHAT_FIND_DISTANCE.KM_100, World.CurrentUserLocation.Latitude, World.CurrentUserLocation.Longitude);

    /// <summary>
    /// Runs pages as errands and lets everything else succeed at once, as the tests stay within the
    /// chat.
    /// </summary>
    sealed class Host : Component, IChatHost
    {
        Errand Errand => field ??= new(this);
        public bool IsCovered => false;

        public void Open(Func<Task> page) => Errand.Begin(page);

        public Task Visit(string sceneName) => Task.CompletedTask;

        public Task StadiumFocus(Ulid stadiumKey) => Task.CompletedTask;

        public void ChatOpened(bool isOpen)
        {
        }
    }
}
