using System.Numerics;

namespace Vesk;

/// <summary>
/// Leads the user to the team they support: a part of the world, a country, a league, a team. It stays where it is after a
/// choice, so that a user who changes their mind goes on from there:
/// <code>
/// while (await Own(picker.Ask()) is { } team)
///     if (await Own(IsSure(team))) break;
/// await Own(picker.Close());
/// </code>
/// </summary>
public sealed class SupporterTeamPicker : Component
{
    const float SlideSeconds = 0.2f, Top = 36, Margin = 40;

    /// <summary>The size of an area beside its countries, and alone.</summary>
    static readonly Vector2 smallArea = new(392, 254), largeArea = new(456, 530);

    /// <summary>The height of a team's card, and of those in a long list.</summary>
    const float TeamHeight = 430, LowTeamHeight = 300;
    const int FewTeams = 3;

    TaskCompletionSource<MD_TeamMaster?>? answer;
    Action? back;
    Errand? steps;

    public required MenuFrame Frame { get; init; }
    public required TweenableUI Window { get; init; }

    /// <summary>Areas, and beside them the countries of the chosen one.</summary>
    public required TweenableUI AreaPage { get; init; }

    public required IReadOnlyList<AreaButton> AreaButtons { get; init; }
    public required TweenableUI CountryWindow { get; init; }
    public required DraggableScrollView Countries { get; init; }

    /// <summary>Leagues, then teams.</summary>
    public required TweenableUI ListPage { get; init; }

    public required Label HeaderText { get; init; }

    /// <summary>The flag of the teams' country.</summary>
    public required Image Flag { get; init; }
    public required Label LeagueName { get; init; }
    public required DraggableScrollView List { get; init; }
    public required Empty Nobody { get; init; }

    /// <summary>Whether a team is optional.</summary>
    public required bool CanLeave { get; init; }

    static MasterDataManager Tables => MasterDataManager.Instance!;

    /// <summary>Fills its parent. It opens with the first question.</summary>
    public static SupporterTeamPicker Build(bool canLeave, string title)
    {
        var root = Ui.Group(nameof(SupporterTeamPicker));
        var ground = Ui.Picture(Draw.MenuFrame(), takesTouches: true).Fill();
        var frame = Ui.MenuFrame(title).Upright();
        var window = Ui.Panel("Window", PanelMotion.Sheet, ground.Actor, frame.Actor).On(root);

        var areaPage = Ui.Panel("AreaPage", PanelMotion.Fade).On(frame.Sheet);
        areaPage.Actor.Add(new ArrowKeys());
        var areas = Tables.GetUseSupportAreaList().OrderBy(area => area.OrderNo).Select(AreaButton.Build).ToArray();
        foreach (var area in areas) area.On(areaPage);
        var countryWindow = Ui.Panel("CountryWindow", PanelMotion.FromRight).On(areaPage).Fill(Margin + smallArea.X + 36);
        countryWindow.OpenTime = SlideSeconds;
        var countries = Ui.List(14, 36).On(countryWindow);

        var listPage = Ui.Panel("ListPage", PanelMotion.Fade).On(frame.Sheet);
        var header = Ui.Section("").On(listPage).At(52, 44, 976);
        // Some flags are as white as the page.
        var edge = Ui.Picture(Draw.Flat(Palette.Chalk300, 5)).On(listPage).At(50, 134, 70, 48);
        var flag = Ui.Picture(null).On(edge).Fill(2, 2, 2, 2);
        var league = Ui.Text(TextStyles.Caption.InOneLine() with { Font = TextStyles.Bold, Size = 36 }, "", Palette.TextOnLightSecond).On(listPage).At(136, 132, 892, 52);
        var list = Ui.List(16, 36).On(listPage);
        return root.Add(new SupporterTeamPicker
        {
            Frame = frame,
            Window = window,
            AreaPage = areaPage,
            AreaButtons = areas,
            CountryWindow = countryWindow,
            Countries = countries,
            ListPage = listPage,
            HeaderText = header.Label,
            Flag = flag,
            LeagueName = league,
            List = list,
            Nobody = Ui.Empty("", "").On(listPage).Pin(Corner.Middle),
            CanLeave = canLeave
        });
    }

    /// <returns>Null if the user leaves.</returns>
    public async Task<MD_TeamMaster?> Ask()
    {
        answer = new();
        Stress(null);
        if (!Window.IsOpen())
        {
            Window.Open();
            ShowAreas();
        }
        return await Own(answer.Task);
    }

    public async Task Close()
    {
        Window.Close();
        await Own(Window.Ended);
    }

    protected override void Awake()
    {
        steps = new(this);
        Frame.Close.OnReactionComplete = _ => back?.Invoke();
        foreach (var button in AreaButtons) button.SelectButton.OnReactionComplete = _ => ShowCountry(button);
    }

    /// <summary>Spread over the whole page, until the countries need half of it.</summary>
    void ShowAreas()
    {
        foreach (var button in AreaButtons) button.IsChosen = false;
        CountryWindow.SetClose();
        PlaceAreas(0);
        AreaPage.Open();
        SetBack(CanLeave ? () => answer?.TrySetResult(null) : null, Icons.Close);
    }

    void ShowCountry(AreaButton chosen)
    {
        foreach (var button in AreaButtons) button.IsChosen = button == chosen;
        Fill(Countries, Tables.GetUseSupportCountryList(chosen.Area).Select(country =>
            Entry(LoadAssetUtility.LoadCountryIconNew(country.CountryId), country.Names.ToLString(), 118, () => Choose(country, chosen.Area == ASSOCIATION_AREA.SPECIAL))));
        if (!CountryWindow.IsClose()) return;
        CountryWindow.Open();
        Tweens.Play(AreaPage, SlideSeconds, PlaceAreas).Ease(Ease.OutCubic);
    }

    /// <param name="aside">0: two in a row; 1: one below the other at the left edge.</param>
    void PlaceAreas(float aside)
    {
        for (var i = 0; i < AreaButtons.Count; i++)
        {
            var among = new Vector2(66 + i % 2 * (largeArea.X + 36), Top + i / 2 * (largeArea.Y + 28));
            var below = new Vector2(Margin, Top + i * (smallArea.Y + 22));
            AreaButtons[i].Place(Vector2.Lerp(among, below, aside), Vector2.Lerp(largeArea, smallArea, aside));
        }
    }

    /// <summary>Special countries lead straight to their teams.</summary>
    void Choose(MD_CountryMaster country, bool isSpecial) => steps!.Begin(() => isSpecial
        ? ShowTeam(Tables.GetUseSupportLeagueList(country.CountryId).FirstOrDefault(), AreaPage, ShowAreasAgain)
        : ShowLeague(country.CountryId, AreaPage));

    Task ShowLeague(int countryId, TweenableUI last) =>
        ShowList(last, "SupporterTeam_LeagueSelectMessage", ShowAreasAgain, null, Tables.GetUseSupportLeagueList(countryId).Select(league =>
            Entry(LoadAssetUtility.LoadCountryIconNew(countryId), league.ToLString(), 152, () =>
                steps!.Begin(() => ShowTeam(league, ListPage, () => ShowLeague(countryId, ListPage))))));

    Task ShowTeam(MD_LeagueMaster? league, TweenableUI last, Func<Task> goBack)
    {
        var teams = Tables.GetUseSupportTeamList(league?.LeagueId ?? 0);
        return ShowList(last, "SupporterTeam_TeamSelectMessage", goBack, league, teams.Select(team =>
        {
            var card = TeamChoice.Build(team, teams.Count > FewTeams ? LowTeamHeight : TeamHeight);
            card.Button.OnReactionComplete = _ =>
            {
                Stress(card);
                answer?.TrySetResult(team);
            };
            return card;
        }));
    }

    /// <param name="league">The league whose teams are listed.</param>
    async Task ShowList(TweenableUI last, string heading, Func<Task> goBack, MD_LeagueMaster? league, IEnumerable<Component> entries)
    {
        last.Close();
        await Own(last.Ended);
        HeaderText.Text = GameText.GetText(heading);
        Flag.Actor.Parent!.ActiveSelf = league != null;
        Flag.Picture = LoadAssetUtility.LoadCountryIconNew(league?.CountryId ?? 0);
        LeagueName.Text = league?.ToLString() ?? "";
        List.Fill(0, league == null ? 100 : 190);
        List.Content.Actor.Get<VerticalLayout>()!.Spacing = league == null ? 16 : 28;
        Fill(List, entries);
        Nobody.Actor.ActiveSelf = List.Content.Actor.Children.Count == 0;
        ListPage.Open();
        SetBack(() => steps!.Begin(goBack), Icons.Back);
    }

    /// <summary>Fades all teams but the chosen one; null brings them back.</summary>
    void Stress(TeamChoice? chosen)
    {
        foreach (var card in List.Content.Actor.AllInChildren<TeamChoice>()) card.Group.FadeTo(chosen == null || card == chosen ? 1 : 0.4f, SlideSeconds);
    }

    async Task ShowAreasAgain()
    {
        ListPage.Close();
        await Own(ListPage.Ended);
        ShowAreas();
    }

    void SetBack(Action? action, string icon)
    {
        back = action;
        Frame.Close.Actor.ActiveSelf = action != null;
        Frame.Close.RoundButtonFace().Icon = icon;
    }

    static Row Entry(Picture? picture, string name, float height, Action choose)
    {
        var row = Ui.Row(picture, name, opens: true);
        row.Rect.Height = height;
        row.Arrange();
        row.Button!.OnReactionComplete = _ => choose();
        return row;
    }

    static void Fill(DraggableScrollView list, IEnumerable<Component> entries)
    {
        list.Stop();
        list.Content.AnchoredPosition = default;
        foreach (var old in list.Content.Actor.Children.ToArray()) old.Destroy();
        foreach (var entry in entries) entry.On(list.Content.Actor);
    }
}
