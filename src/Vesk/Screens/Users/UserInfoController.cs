namespace Vesk;

/// <summary>
/// Who a user is: figure, level, strength, skills, award, club and home. <see cref="Ui.UserInfo"/> builds it; the user's own page
/// and those about others put their buttons on it, and any further content on <see cref="ScrollRect"/>:
/// <code>
/// var info = Ui.UserInfo(UserInfoKind.Other).On(canvas);
/// good.On(info.Facts);
/// </code>
/// </summary>
public sealed class UserInfoController : Component
{
    bool otherUser;

    /// <summary>The pose of the user's own figure.</summary>
    OwnMotion? pose;

    public required TweenableUI BaseWindow { get; init; }
    public required PersonPage Page { get; init; }
    public required UserFigure Figure { get; init; }

    /// <summary>The part below the figure. At its top, a flick downwards may close the page.</summary>
    public required DraggableScrollView ScrollRect { get; init; }

    public required Image PositionMark { get; init; }

    /// <summary>Whatever is put on it follows the name.</summary>
    public required Actor NameLine { get; init; }

    public required AutoScrollText NameText { get; init; }
    public required float NameSize { get; init; }

    /// <summary>The width up to the figure.</summary>
    public required float NameRoom { get; init; }
    public required LevelProgressBarUI LevelProgress { get; init; }
    public required Label CharacterPower { get; init; }
    public required Chip DominantFoot { get; init; }

    /// <summary>Red, blue and yellow.</summary>
    public required SkillRows Skills { get; init; }

    /// <summary>On the user's own page, in the same order.</summary>
    public required IReadOnlyList<SimplePressButtonPane> SkillButtons { get; init; }

    public required CircleParameterUI CircleParameter { get; init; }
    public required AwardFact Award { get; init; }
    public required Fact Team { get; init; }
    public required Fact Stadium { get; init; }

    /// <summary>The cards of award, team and stadium. On pages without a list there is room for a fourth.</summary>
    public required Actor Facts { get; init; }

    public UserDetail? UserDetail { get; private set; }

    public void MyPageSetUp(UserDetail user) => Init(user, isOther: false);

    public void OtherUserPageSetUp(UserDetail user) => Init(user, isOther: true);

    public void FollowerDetailSetUp(UserDetail user) => Init(user, isOther: true);

    /// <summary>Closes the window; completes when it is closed.</summary>
    public async Task FinishMenu()
    {
        if (!BaseWindow.IsClose())
        {
            BaseWindow.Close();
            await Own(BaseWindow.Ended);
        }
        Figure.IsShown = false;
    }

    /// <summary>
    /// Shows the user's own page again, from the top, after another screen that lay over it was closed. The figure stays unless
    /// it looks different now.
    /// </summary>
    /// <param name="update">Whether to ask the server for changes.</param>
    public async Task ReturnMyPageTop(bool update)
    {
        if (update && await Own(ZRConnectionManager.Instance!.GetUserDetail()) is { } user)
        {
            if (!Equals(user.Avatar, UserDetail?.Avatar) || pose != OwnMotions.Poses.Chosen) ShowFigure(user);
            UserDetail = user;
            WorldManager.Instance?.UserDetail = user;
        }
        ScrollRect.Stop();
        ScrollRect.VerticalPosition = 1;
        Actor.ActiveSelf = Figure.IsShown = true;
        Fill();
    }

    void Init(UserDetail user, bool isOther)
    {
        (UserDetail, otherUser) = (user, isOther);
        Fill();
        ShowFigure(user);
        Actor.ActiveSelf = Figure.IsShown = true;
        Run(Open);
    }

    void ShowFigure(UserDetail user)
    {
        pose = otherUser ? null : OwnMotions.Poses.Chosen;
        Figure.Show(user.Avatar, user.Position, pose);
    }

    async Task Open()
    {
        // The window may still be closing.
        if (!BaseWindow.IsClose()) await Until(BaseWindow.IsClose);
        BaseWindow.Open();
    }

    void Fill()
    {
        if (UserDetail is not { } user) return;
        NameText.Label.SetText(user.Name);
        FitName();
        LevelProgress.Level = user.Level;
        LevelProgress.SetExpGauge((otherUser ? user.OtherUserState?.Exp : user.UserState?.Exp) ?? new());
        ShowPosition(LocalPositionUtility.ConvertPositionID(user.Position));
        DominantFoot.Label.Text = GameText.GetText(user.Dominant == DOMINANT_ID.Right ? "Label_MyPage_RightFoot" : "Label_MyPage_LeftFoot");

        var strength = user.DuelParameter ?? new();
        CharacterPower.Text = strength.Cp.Show();
        Skills.Show(strength.SpecialSkills);
        CircleParameter.Setup((int)strength.RateRed, (int)strength.RateYellow, (int)strength.RateBlue);

        Award.SimpleAwardSetUp(user.Emblem, user.EmblemRank);
        var team = MasterDataManager.Instance?.GetTeamMaster(user.SupportTeamId);
        Team.Value.Text = team?.Names.ToLString() ?? "";
        Team.Picture.Picture = team == null ? Draw.Icon(Icons.Club) : LoadAssetUtility.LoadTeamEmblem(team.TeamId);
        Stadium.Value.SetText(user.HomeStadium?.Name);
    }

    /// <summary>The buttons behind a long name keep their room: the name gets smaller, then it scrolls.</summary>
    void FitName()
    {
        // Slanted text needs a little more than its width.
        const float lean = 14, smaller = 0.8f;
        var room = NameRoom;
        foreach (var other in NameLine.Children)
            if (other != NameText.Actor) room -= other.Rect.Width + NameLine.Get<HorizontalLayout>()!.Spacing;
        var label = NameText.Label;
        label.Style = label.Style with { Size = NameSize };
        if (label.PreferredWidth + lean > room) label.Style = label.Style with { Size = NameSize * smaller };
        NameText.Rect.Width = MathF.Min(room, MathF.Ceiling(label.PreferredWidth) + lean);
        NameText.ScrollStart();
    }

    void ShowPosition(POSITION_ID position)
    {
        PositionMark.Actor.ActiveSelf = position != POSITION_ID.None;
        if (position == POSITION_ID.None) return;
        var mark = Draw.Position(position, LocalPositionUtility.GetPositionName(position), LevelProgress.LevelPlate.Rect.Height);
        (PositionMark.Picture, PositionMark.Rect.SizeDelta) = (mark, mark.Size);
    }
}
