/*
 * Shows one stadium over the map canvas and can ask whether it becomes the home. Build lays out
 * the page once with empty texts and pictures, Open fills it and slides it in, Ask waits for one
 * of the two buttons, and Close slides it out. Ask leaves the page open, so the caller has to
 * close it whatever the answer. The buttons and Ask meet in the answer field.
 */
namespace Vesk.Tutorial;

/// <summary>The stadium that can become the player's home: how many people visit it, and how many are at home there already.</summary>
sealed class TutorialStadiumDetail : Component
{
    /// <summary>
    /// Height of the head and top edge of the sheet at once, so the two meet without a gap.
    /// </summary>
    const float SheetTop = 760;

    /// <summary>
    /// Null until the first Ask, which is why the buttons use ?. and a press before it does
    /// nothing.
    /// </summary>
    TaskCompletionSource<bool>? answer;

    public required TweenableUI InfoTween { get; init; }
    public required Image StadiumIcon { get; init; }
    public required AutoScrollText StadiumName { get; init; }
    public required Image StadiumType { get; init; }
    public required Label LevelText { get; init; }
    public required Label NextLevelText { get; init; }
    public required CheckinCountGaugeUI TotalCheckin { get; init; }
    public required CheckinCountGaugeUI WeekCheckin { get; init; }
    public required Label KeepCountText { get; init; }
    public required Fact Subscribers { get; init; }
    public required SimplePressButtonPane HomeStadiumRegistrationButton { get; init; }
    public required SimplePressButtonPane CloseButton { get; init; }
    public required Emphasis Emphasis { get; init; }

    public static TutorialStadiumDetail Build(Canvas canvas)
    {
        var page = Ui.Group("StadiumDetail", Ui.Picture(Draw.PersonPage(), takesTouches: true).Fill().Actor);
        var panel = Ui.Panel(page, PanelMotion.Sheet).On(canvas);
        // In a wide window its name stands over its picture, not in the corner.
        var head = Actor.WithRect("Head").On(page).Pin(Corner.Top, 0, 0, Canvas.Reference.X, SheetTop);
        // The plate stays without a picture until Open knows the energies. The level and its
        // caption are its children, and SetStadiumPower relies on that to recolour them.
        var type = Ui.Picture(null).On(head).At(52, 56, 176, 150);
        var level = Ui.Text(TextStyles.NumberM with { Size = 92, Wraps = false }, "", Palette.TextOnDark).On(type).Fill(0, 30, 0, 0);
        Ui.Text(TextStyles.Caption.Centered(), GameText.GetText("Word_Level").Trim(), Palette.TextOnDark).On(type).Across(10, 40, 0);
        var name = Ui.Marquee(TextStyles.Title with { Size = 72 }, "", Palette.TextOnDark).On(head).At(262, 76, 620, 110);
        var close = Ui.CloseButton().On(head).Pin(Corner.TopRight, -44, -48);
        var icon = Ui.Picture(null).On(page).Pin(Corner.Top, 0, -150, 980, 660);
        icon.KeepsAspect = true;

        var sheet = Ui.Picture(Draw.Sheet(), takesTouches: true).On(page).Fill(0, SheetTop);
        var card = Ui.Card(1008, 520).On(sheet).Pin(Corner.Top, 0, -60);
        Ui.Text(TextStyles.Heading.Left().InOneLine(), GameText.GetText("Label_Info_Attendance")).On(card).At(44, 34, 520, 80);
        var next = Ui.Chip(Icons.Up, "").On(card).Pin(Corner.TopRight, -40, -42);
        var total = Ui.CheckinCountGauge(GameText.GetText("Label_Info_Total")).On(card).At(44, 150, 920);
        var week = Ui.CheckinCountGauge(GameText.GetText("Label_Info_Week")).On(card).At(44, 290, 920);
        var keep = Ui.Text(TextStyles.Caption.Centered().InOneLine(), "", Palette.TextOnLightSecond).On(card).Across(410, 50, 44);
        var fans = Ui.Fact(Icons.Home, GameText.GetText("Label_Info_HomeOf"), "");
        // The card above starts at 60 and is 520 high, so it ends at 580; 606 leaves 26 between
        // them.
        var fansCard = Ui.Card(1008, 150).On(sheet).Pin(Corner.Top, 0, -606);
        fans.On(fansCard).Pin(Corner.Left, 44, 0, 900, 100);

        // The emphasis surrounds the button below. It is 1008 wide against 984, so 12 stick out at
        // each side; it reaches from 64 to 214 above the bottom edge and the button from 76 to
        // 200. Move or resize both together.
        var mark = Emphasis.Build(1008, 150);
        mark.On(page).Pin(Corner.Bottom, 0, 64, 1008, 150);
        var home = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Home_Choose"), Icons.Home).On(page).Pin(Corner.Bottom, 0, 76, 984, 124);
        home.SEName = UiSound.Confirm;
        return page.Add(new TutorialStadiumDetail
        {
            InfoTween = panel,
            StadiumIcon = icon,
            StadiumName = name,
            StadiumType = type,
            LevelText = level,
            NextLevelText = next.Label,
            TotalCheckin = total,
            WeekCheckin = week,
            KeepCountText = keep,
            Subscribers = fans,
            HomeStadiumRegistrationButton = home,
            CloseButton = close,
            Emphasis = mark
        });
    }

    /// <param name="canLeave">False for a player who has just founded it.</param>
    public void Open(StadiumInfomation stadium, StadiumCheckinInfo visits, int fans, bool canLeave)
    {
        // The same object can be opened for another stadium, so everything that depends on the
        // stadium has to be set here; a value left out would still show the one before.
        StadiumName.Text = stadium.Name;
        StadiumName.ScrollStart();
        LevelText.Text = stadium.Level.Show();
        NextLevelText.Text = GameText.GetText("Label_Home_NextLevel", stadium.Level + 1);
        SetStadiumPower(stadium.PowerFlag);
        // The picture goes by the grade, not by the level shown above. It is loaded while the page
        // already opens, so it may appear later than the texts.
        StadiumIcon.ShowLater(Assets.LoadAsync<Picture>("StadiumInformation/Stadium_Lv" + stadium.Grade));
        (TotalCheckin.NextCheckinCount, TotalCheckin.NowCheckinCount) = (visits.NextLevelCount, visits.TotalCount);
        (WeekCheckin.NextCheckinCount, WeekCheckin.NowCheckinCount, WeekCheckin.KeepCount) = (visits.NeedWeeklyCount, visits.WeeklyCount, visits.LevelDownWeeklyCount);
        // With a weekly minimum of 0 there is nothing to keep up, and the line is hidden, although
        // its text is still written.
        KeepCountText.Actor.ActiveSelf = visits.LevelDownWeeklyCount > 0;
        KeepCountText.Text = GameText.GetText("Label_Info_Keep", visits.LevelDownWeeklyCount, stadium.Level);
        Subscribers.Value.Text = fans.Show();
        // Without the close button the only answer left on this page is yes, so Ask then can't
        // return false by a press.
        CloseButton.Actor.ActiveSelf = canLeave;
        InfoTween.Open();
    }

    /// <summary>Asks whether to make this the player's home.</summary>
    public async Task<bool> Ask()
    {
        // Each question needs a fresh source, because a completed one would answer at once with
        // the last choice. Calling Ask again while one is waiting would leave the first without an
        // answer.
        answer = new();
        Emphasis.Panel.Open();
        // True comes from the home button, false from the close button. The emphasis is shown only
        // for the time of this wait.
        var isWanted = await Own(answer.Task);
        Emphasis.Panel.Close();
        return isWanted;
    }

    /// <summary>
    /// Returns when the closing motion has ended, so the caller may remove the page or open
    /// something else after awaiting it.
    /// </summary>
    public async Task Close()
    {
        InfoTween.Close();
        await Own(InfoTween.Ended);
    }

    /// <summary>
    /// The handlers read the field at the time of the press, so setting them once serves each later
    /// Ask. A second press on the same question has no effect, as TrySetResult keeps the first.
    /// </summary>
    protected override void Awake()
    {
        HomeStadiumRegistrationButton.OnReactionComplete = _ => answer?.TrySetResult(true);
        CloseButton.OnReactionComplete = _ => answer?.TrySetResult(false);
    }

    /// <summary>Its plate has the colour of its energies.</summary>
    void SetStadiumPower(POWER_TYPE_FLAG powers)
    {
        StadiumType.Picture = Draw.Plate(Palette.Stadium(powers), 24, 6);
        // Goes through all labels under the plate, since the caption beside the level has no
        // property of its own and would otherwise keep its old colour.
        foreach (var text in StadiumType.Actor.AllInChildren<Label>()) text.Color = Palette.TextOnStadium(powers);
    }
}
