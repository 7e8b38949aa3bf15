namespace Vesk.Social;

/// <summary>
/// The chat over a screen: a bar with the last line, the panel with three lists, and notices that pop up for a moment. It starts
/// when the screen is ready and ends with it.
/// </summary>
sealed partial class ChatController : Component
{
    /// <summary>How far voices reach, in kilometres.</summary>
    public const int Reach = 100;

    const CHAT_FIND_DISTANCE Distance = CHAT_FIND_DISTANCE.KM_100;

    static readonly string[] categoryIcons = [Icons.Shirt, Icons.Home, Icons.News];

    TaskCompletionSource<Ulid?>? closed;

    public enum Category
    {
        Team,
        Home,
        Notification
    }

    public required ChatBar Bar { get; init; }
    public required ChatPanel Form { get; init; }
    public required ChatInformation Information { get; init; }

    public bool IsOpen => closed != null;

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;
    static WorldManager World => WorldManager.Instance!;

    /// <summary>Set by <see cref="Begin"/>.</summary>
    IChatHost Host { get; set; } = null!;

    /// <summary>For what happens in the open panel, since the panel itself occupies the screen's errand.</summary>
    Errand Errand => field ??= new(this);

    Category CurrentCategory => (Category)Form.Tabs.Chosen;

    public static ChatController Build()
    {
        var (bar, form, information) = (ChatBar.Build(), ChatPanel.Build(), ChatInformation.Build());
        return Ui.Group("Chat", bar.Actor, form.Actor, information.Actor).Add(new ChatController { Bar = bar, Form = form, Information = information });
    }

    public void Begin(IChatHost host)
    {
        Host = host;
        Bar.OpenButton.OnReactionComplete = _ => Host.Open(Visit);
        Form.CloseButton.OnReactionComplete = _ => Errand.Leave(Close);
        Form.Tabs.Changed = _ => ChangeTab();
        Form.ScrollDownButton.OnReactionComplete = _ => Form.List.ScrollDown();
        Form.SendMessageButton.OnReactionComplete = _ => Errand.Begin(SendMessage);
        Form.MessageInput.Submitted = _ => Errand.Begin(async () =>
        {
            await SendMessage();
            // Keyboard users go on typing.
            Form.MessageInput.Focus();
        });
        Form.MessageInput.FocusChanged += static isFocused =>
        {
            if (isFocused) SoundManager.Instance?.PlaySe(UiSound.Press);
        };
        Form.List.BuildRow = BuildRow;
        Form.List.View.Scrolled = _ => ShowScrollDown();
        Bar.Panel.Open();
        Run(Listen);
        Run(TellNews);
    }

    /// <summary>Opens the panel. Completes when it is closed, after showing a stadium if a notice led there.</summary>
    async Task Visit()
    {
        closed = new();
        Host.ChatOpened(true);
        Bar.Panel.Close();
        ChangeTab();
        Form.Window.Open();
        // Keyboard users can type at once.
        if (KeyFocus.Last != null && CurrentCategory != Category.Notification) Form.MessageInput.Focus();
        var stadium = await Own(closed.Task);
        if (stadium is { } key) await Own(Host.StadiumFocus(key));
    }

    Task Close() => Close(null);

    async Task Close(Ulid? stadium)
    {
        Form.MessageInput.Unfocus();
        Form.Window.Close();
        await Own(Form.Window.Ended);
        Form.List.Clear();
        Bar.Panel.Open();
        Host.ChatOpened(false);
        var waiting = closed;
        closed = null;
        waiting?.TrySetResult(stadium);
    }

    void ChangeTab()
    {
        Form.List.Clear();
        Form.Arrange(CurrentCategory == Category.Team, CurrentCategory == Category.Notification);
        Show();
        if (CurrentCategory == Category.Notification) Form.List.ScrollUp();
        else Form.List.ScrollDown();
    }

    void Show()
    {
        var lines = ShownLines();
        var newest = CurrentCategory == Category.Notification ? lines.FirstOrDefault() : lines.LastOrDefault();
        Bar.Show(newest, categoryIcons[(int)CurrentCategory]);
        if (!IsOpen) return;
        if (CurrentCategory == Category.Notification && news is [.., var last]) seenNews = last.Key;
        Form.Tabs.Tabs[(int)Category.Notification].SetDot(news is [.., var latest] && latest.Key.CompareTo(seenNews) > 0);
        Form.ShowTeam(team.Team);
        Form.ChatLoading.Actor.ActiveSelf = !IsHeard;
        Form.Nothing.Actor.ActiveSelf = IsHeard && lines.Length == 0;
        Form.List.Show(lines);
        ShowScrollDown();
    }

    void ShowScrollDown() => Form.ScrollDownButton.Actor.ActiveSelf = CurrentCategory != Category.Notification && !Form.List.IsAtEnd;
}
