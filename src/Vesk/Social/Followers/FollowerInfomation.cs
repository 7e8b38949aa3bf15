/*
 * Shows a person in one of two forms: somebody followed, with a button for a practice game, or
 * somebody who asks to follow, with buttons for yes and no. InfomationSetUp and RequestSetup
 * choose the form; both go through the private SetUp for what the forms share, then connect the
 * buttons they show. What a press does is left to the actions of the caller.
 */
namespace Vesk.Social;

/// <summary>
/// Somebody in a list: who they are, what is new about them, and what to do with them. The cell may have shown somebody else
/// before.
/// </summary>
sealed class FollowerInfomation : Component
{
    /// <summary>
    /// Where the texts begin: the portrait ends at 28 + 136 = 164, and a gap of 32 follows.
    /// </summary>
    const float Left = 196;

    public required Portrait FollowerIcon { get; init; }
    public required SimplePressButtonPane FollowerIconButton { get; init; }
    public required AwardLine Award { get; init; }
    public required AutoScrollText FollowerName { get; init; }
    public required AutoScrollText History { get; init; }
    public required TopicSubject Param { get; init; }
    public required LoginStatus LoginStatus { get; init; }
    public required SimplePressButtonPane PracticeGameButton { get; init; }
    public required SimplePressButtonPane RequestYesButton { get; init; }
    public required SimplePressButtonPane RequestNoButton { get; init; }

    public static FollowerInfomation Build()
    {
        var card = Ui.Card(1008, 230);
        var face = Ui.Portrait(136).On(card).At(28, 28);
        // Low enough to show the mouth.
        face.Plate.Pin(Corner.Bottom, 0, -38);
        var award = AwardLine.Build(482).On(card).At(Left, 16);
        var name = Ui.Marquee(TextStyles.Row with { Size = 46 }, " ").On(card).At(Left, 56, 500, 62);
        var history = Ui.Marquee(TextStyles.Caption, " ", Palette.TextOnLightSecond).On(card).At(Left, 122, 500, 42);
        var param = TopicSubject.Build().On(card).At(Left, 164, 500, 46);
        var status = LoginStatus.Build().On(card).Pin(Corner.TopRight, -26, -16);
        // Shares its corner with the two round buttons below, which works because SetUp shows
        // either this one or those two. Between yes, which reaches from 24 to 128 from the right
        // edge, and no, which begins at 150, there is a gap of 22.
        var practice = Ui.Button(ButtonKind.Secondary, ButtonSize.Small, GameText.GetText("Label_Follower_Practice"), Icons.Ball).On(card).Pin(Corner.BottomRight, -22, 22, 240, 90);
        var yes = Ui.RoundButton(Icons.Check, RoundButtonKind.Turf, 104).On(card).Pin(Corner.BottomRight, -24, 20);
        var no = Ui.RoundButton(Icons.Close, size: 104).On(card).Pin(Corner.BottomRight, -150, 20);
        no.RoundButtonFace().IconImage.Color = Palette.Flare500;
        practice.SEName = UiSound.Confirm;
        return card.Actor.Add(new FollowerInfomation
        {
            FollowerIcon = face,
            FollowerIconButton = face.Actor.Add(new SimplePressButtonPane { SEName = UiSound.Confirm }),
            Award = award,
            FollowerName = name,
            History = history,
            Param = param,
            LoginStatus = status,
            PracticeGameButton = practice,
            RequestYesButton = yes,
            RequestNoButton = no
        });
    }

    /// <summary>
    /// The handlers are assigned, not added, so a press can't act on the person the cell showed
    /// before. The yes and no buttons keep their old handlers, but they are hidden.
    /// </summary>
    public void InfomationSetUp(UserFollowInfo user, Action open, Action practice)
    {
        SetUp(user, isRequest: false);
        FollowerIconButton.OnReactionComplete = _ => open();
        PracticeGameButton.OnReactionComplete = _ => practice();
    }

    public void RequestSetup(FollowApplyingUserInfo user, Action open, Action yes, Action no)
    {
        SetUp(user, isRequest: true);
        FollowerIconButton.OnReactionComplete = _ => open();
        RequestYesButton.OnReactionComplete = _ => yes();
        RequestNoButton.OnReactionComplete = _ => no();
    }

    void SetUp(UserFollowBase user, bool isRequest)
    {
        // Each button is switched in both directions, because the cell may have had the other form
        // before.
        PracticeGameButton.Actor.ActiveSelf = !isRequest;
        RequestYesButton.Actor.ActiveSelf = RequestNoButton.Actor.ActiveSelf = isRequest;
        FollowerIcon.Show(LoadAssetUtility.LoadUserBust(user), GameText.GetText("Word_Level") + user.Level);
        Award.Show(user);
        FollowerName.Label.SetText(user.Name);
        // The sentence and its subject come from the same TopicNews, so they always belong
        // together.
        var news = TopicNews.Of(user.TopicInfo);
        History.Text = news.Sentence;
        Param.Show(news);
        LoginStatus.Show(user);
        // Both scroll from the start again once their new texts are set; a reused cell may have
        // been in the middle of an earlier one.
        foreach (var line in (ReadOnlySpan<AutoScrollText>)[FollowerName, History]) line.ScrollStart();
    }
}
