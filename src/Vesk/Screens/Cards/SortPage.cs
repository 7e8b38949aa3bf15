/*
 * Lets the user edit a draft of the sorting and filter, and reports it through the answer
 * callback. The constructor builds the page, and each choice registers itself as it is made. A
 * press makes a new record with SortFiltering.With and hands it to Take, which marks the buttons
 * to match. The list behind changes only after Apply, which answers with the draft; the close
 * button answers null.
 */
namespace Vesk;

using static SortFiltering;

/// <summary>The page of <see cref="SortController"/>, with what the user has chosen on it so far.</summary>
sealed class SortPage
{
    const float Width = 956, Gap = 14;

    /// <summary>
    /// The place in this array is also the number of the tab, so the two directions of the lookup
    /// below depend on its order.
    /// </summary>
    static readonly (SortType Type, string TextID)[] types =
    [
        (SortType.CP, "Label_Common_Cp"), (SortType.Use, "Label_Sort_InUse"), (SortType.Favorite, "Label_Sort_Favourites"), (SortType.Date, "Label_Sort_Newest")
    ];

    /// <summary>
    /// Filled by Choose while the windows are built, and read by Take.
    /// </summary>
    readonly Dictionary<FilterType, Choice> choices = [];
    SortFiltering chosen;

    public SortPage(SortFiltering now, Action<SortFiltering?> answer)
    {
        chosen = now;
        var frame = Ui.MenuFrame(GameText.GetText("Label_Sort_Button")).Upright();
        Actor = Ui.Group(nameof(SortPage), Ui.Picture(Draw.MenuFrame(), takesTouches: true).Fill().Actor, frame.Actor);
        frame.Close.OnReactionComplete = _ => answer(null);

        var tabs = Ui.TabBar([.. types.Select(type => GameText.GetText(type.Type == SortType.Use && now.CountsUses ? "Label_Sort_MostUsed" : type.TextID))]);
        // A type without a tab, such as Rank, is not found and gives -1, which Math.Max turns into
        // the first tab.
        tabs.Chosen = Math.Max(0, Array.FindIndex(types, type => type.Type == now.Type));
        tabs.Changed = tab => chosen = chosen with { Type = types[tab].Type };
        tabs.On(frame.Sheet).Across(36, 104, 36);
        // Building these windows fills the dictionary of choices, so it has to happen before Take
        // at the end of the constructor.
        Ui.List(18, 36, Positions(), Countries(),
            Window("Label_Sort_Teams", 2, Choose(FilterType.Use, "Label_Sort_InUse"), Choose(FilterType.UnUsed, "Label_Sort_Free")),
            Window("Label_Sort_Favourites", 2, Choose(FilterType.Favorite, "Label_Sort_Favourites"), Choose(FilterType.NonFavorite, "Label_Sort_Others")),
            Window("Label_Common_Cp", 3, From(FilterType.HighCP, 3000), From(FilterType.MiddleCP, 1500), From(FilterType.LowCP, 500))).On(frame.Sheet).Fill(0, 140, 0, 190);

        var (reset, apply) = Foot(frame);
        // Clears the filter in the draft but keeps the type and the order. The page stays open,
        // and nothing is answered until Apply.
        reset.OnReactionComplete = _ => Take(chosen.WithoutFilter());
        apply.OnReactionComplete = _ => answer(chosen);
        Take(now);
    }

    public Actor Actor { get; }

    /// <summary>
    /// Only places the buttons and sets their sounds; the caller gives them their actions.
    /// </summary>
    public static (SimplePressButtonPane Reset, SimplePressButtonPane Apply) Foot(MenuFrame frame)
    {
        var reset = Ui.Button(ButtonKind.Secondary, ButtonSize.Large, GameText.GetText("Label_Sort_Reset")).On(frame.Sheet).Pin(Corner.BottomLeft, 52, 40, 360, 124);
        var apply = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Sort_Apply"), Icons.Check).On(frame.Sheet).Pin(Corner.BottomRight, -52, 40, 590, 124);
        (reset.SEName, apply.SEName) = (UiSound.Back, UiSound.Confirm);
        return (reset, apply);
    }

    FoldingCard Positions()
    {
        var lines = Grid(3,
            Choose(FilterType.Front, "Label_Sort_Forwards", POSITION_ID.ST), Choose(FilterType.Center, "Label_Sort_Midfield", POSITION_ID.CM),
            Choose(FilterType.Defence, "Label_Sort_Defence", POSITION_ID.CB));
        // GetValues returns the types by rising value, so this takes St to Gk, 0 to 14: fifteen
        // choices in three rows of five.
        var single = Grid(5, [.. Enum.GetValues<FilterType>().TakeWhile(type => type <= FilterType.Gk).Select(Choose)]);
        const float gap = 30;
        var both = DialogParts.Stack(gap, lines, single);
        // The stack gets its height by hand: one row of 88, the gap of 30 and three rows of 292 in
        // all make 410.
        both.Rect.Height = lines.Rect.Height + gap + single.Rect.Height;
        return Ui.FoldingCard(GameText.GetText("Label_Common_Position"), both);
    }

    FoldingCard Countries() => Window("Label_Common_Country", 2,
        Choose(FilterType.Asia, "Label_Area_Asia"), Choose(FilterType.Europe, "Label_Area_Europe"), Choose(FilterType.Africa, "Label_Area_Africa"),
        Choose(FilterType.NorthAmerica, "Label_Area_NorthAmerica"), Choose(FilterType.SouthAmerica, "Label_Area_SouthAmerica"), Choose(FilterType.Zantor, "Label_Area_Guests"));

    static FoldingCard Window(string titleID, int columns, params Choice[] options) => Ui.FoldingCard(GameText.GetText(titleID), Grid(columns, options));

    static Actor Grid(int columns, params Choice[] options)
    {
        // The gaps are taken off before the width is shared out: five columns leave 956 - 56 =
        // 900, so 180 each.
        var grid = Ui.Grid((Width - Gap * (columns - 1)) / columns, 88, Gap, columns, options);
        // The whole-number division rounds the rows up, and the last row has no gap below it. Six
        // countries in two columns make 7 / 2 = 3 rows, and 3 * 102 - 14 = 292.
        grid.Rect.Height = (options.Length + columns - 1) / columns * (88 + Gap) - Gap;
        return grid;
    }

    /// <summary>A single position, in its own colour.</summary>
    Choice Choose(FilterType type)
    {
        // Parse throws if no position has this name, so only the types from St to Gk may come
        // here.
        var position = Enum.Parse<POSITION_ID>(type.ToString(), ignoreCase: true);
        return Choose(type, Ui.Choice(LocalPositionUtility.GetPositionName(position), fill: Palette.Position(position)));
    }

    Choice Choose(FilterType type, string textID, POSITION_ID line = POSITION_ID.None) =>
        Choose(type, Ui.Choice(GameText.GetText(textID), fill: line == POSITION_ID.None ? null : Palette.Position(line)));

    /// <summary>
    /// The number is only the label; which cards match is decided by the limits in FitsOf.
    /// </summary>
    Choice From(FilterType type, int cp) => Choose(type, Ui.Choice(cp.Show() + "+"));

    Choice Choose(FilterType type, Choice choice)
    {
        choices[type] = choice;
        // Reads the draft at the press, so each choice builds on the ones before it.
        choice.Changed = isOn => Take(chosen.With(type, isOn));
        return choice;
    }

    /// <summary>One choice may clear others.</summary>
    void Take(SortFiltering next)
    {
        chosen = next;
        // All buttons are set again, not just the pressed one. Choosing Front while St is on
        // removes the bits of St to Rw from the record, and this loop then takes the mark off St.
        foreach (var (type, choice) in choices) choice.IsChosen = next.Has(type);
    }
}
