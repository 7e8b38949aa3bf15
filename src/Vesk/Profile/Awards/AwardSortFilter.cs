/*
 * Shows a sheet with the sort types and one toggle for each rank, and waits for the user's
 * decision. Ask copies the list's present settings into the controls, opens the sheet and awaits a
 * task that the buttons complete. Only the decision button leads to Apply; closing returns false
 * and leaves the list untouched.
 */
namespace Vesk.Profile;

using static SortFiltering;

/// <summary>Asks how to sort the awards and which ranks to show. Choices that aren't applied are discarded.</summary>
sealed class AwardSortFilter : Component
{
    const float ChoiceWidth = 956, ChoiceGap = 14;

    /// <summary>
    /// In the order of the tabs that Build makes, newest first and then rank, because the index of
    /// the chosen tab picks the type.
    /// </summary>
    static readonly SortType[] types = [SortType.Date, SortType.Rank];

    /// <summary>
    /// Made anew by each Ask, since a task can be completed only once.
    /// </summary>
    TaskCompletionSource<bool>? answer;

    public required TweenableUI BaseWindow { get; init; }
    public required TabBar SortButtons { get; init; }

    /// <summary>In the order of <see cref="AwardFilterType"/>.</summary>
    public required IReadOnlyList<Choice> FilterToggles { get; init; }

    public required SimplePressButtonPane CloseButton { get; init; }
    public required SimplePressButtonPane ResetButton { get; init; }
    public required SimplePressButtonPane DecisionButton { get; init; }

    public static AwardSortFilter Build()
    {
        var ground = Ui.Picture(Draw.MenuFrame(), takesTouches: true).Fill();
        var frame = Ui.MenuFrame(GameText.GetText("Label_Sort_Button")).Upright();
        var tabs = Ui.TabBar(GameText.GetText("Label_Sort_Newest"), GameText.GetText("Label_Sort_Rank")).On(frame.Sheet);
        tabs.Across(36, 104, 36);
        // Labels count from one: the filter type with value 0 reads 1. Ask uses the same values as
        // indices into the toggles, so they must run from 0 without gaps.
        Choice[] ranks = [.. Enum.GetValues<AwardFilterType>().Select(type => Ui.Choice(((int)type + 1).Show()))];
        // Shares the width left by the gaps: five ranks would get (956 - 14 * 4) / 5 = 180 each.
        var grid = Ui.Grid((ChoiceWidth - ChoiceGap * (ranks.Length - 1)) / ranks.Length, 88, ChoiceGap, ranks.Length, ranks);
        grid.Rect.Height = 88;
        Ui.List(18, 36, Ui.FoldingCard(GameText.GetText("Label_Sort_Rank"), grid)).On(frame.Sheet).Fill(0, 140, 0, 190);
        var (reset, apply) = SortPage.Foot(frame);
        var window = Ui.Panel("SortFilter", PanelMotion.Sheet, ground.Actor, frame.Actor);
        return window.Actor.Add(new AwardSortFilter
        {
            BaseWindow = window,
            SortButtons = tabs,
            FilterToggles = ranks,
            CloseButton = frame.Close,
            ResetButton = reset,
            DecisionButton = apply
        });
    }

    /// <returns>Whether the list has changed.</returns>
    public async Task<bool> Ask(AwardList awards)
    {
        SortButtons.Chosen = Array.IndexOf(types, awards.Type);
        for (var i = 0; i < FilterToggles.Count; i++) FilterToggles[i].IsChosen = awards.Filter.Contains((AwardFilterType)i);
        answer = new();
        BaseWindow.Open();
        var isApplied = await Own(answer.Task);
        if (isApplied)
            awards.Apply(types[SortButtons.Chosen], [.. Enum.GetValues<AwardFilterType>().Where(type => FilterToggles[(int)type].IsChosen)]);
        BaseWindow.Close();
        return isApplied;
    }

    protected override void Awake()
    {
        // A press before the first Ask finds no task, and TrySetResult ignores a second press
        // after the first has decided.
        CloseButton.OnReactionComplete = _ => answer?.TrySetResult(false);
        DecisionButton.OnReactionComplete = _ => answer?.TrySetResult(true);
        ResetButton.OnReactionComplete = _ =>
        {
            // Clears the marks alone. The sort type stays, and the list changes only once the user
            // applies this.
            foreach (var toggle in FilterToggles) toggle.IsChosen = false;
        };
    }
}
