/*
 * Holds a sort type and direction, sorts users by them and lets the user pick another type in a
 * dialog. Being immutable, it answers each change with a new record, which the caller has to keep.
 */
namespace Vesk.Map;

using static SortFiltering;

/// <summary>The order in which followed users are listed. Equal ones are ordered by the age of their accounts.</summary>
sealed record WarpToSortFilter(SortType Type = SortType.warpCount, SortOrder Order = SortOrder.Descending)
{
    static readonly (SortType Type, string TextID)[] types =
    [
        (SortType.warpCount, "Label_Sort_WarpCount"), (SortType.Date, "Label_Sort_Newest"), (SortType.playerLv, "Label_Sort_PlayerLevel"), (SortType.stadiumLv, "Label_Sort_StadiumLevel")
    ];

    public WarpToSortFilter Flipped() => this with { Order = Order == SortOrder.Ascend ? SortOrder.Descending : SortOrder.Ascend };

    public UserFollowInfo[] Apply(IEnumerable<UserFollowInfo> users)
    {
        // Sorts descending first, whatever the direction. A user without a home stadium counts as
        // level 0.
        var sorted = (Type switch
        {
            SortType.Date => users.OrderByDescending(user => user.FollowDateTime),
            SortType.playerLv => users.OrderByDescending(user => user.Level),
            SortType.stadiumLv => users.OrderByDescending(user => user.HomeStadium?.Level ?? 0),
            _ => users.OrderByDescending(user => user.WarpCount)
        }).ThenByDescending(user => user.Id);
        // Reversing the finished order turns the ties round too: levels 5, 3, 3 with IDs 1, 9, 4
        // come out ascending as IDs 4, 9, 1.
        return [.. Order == SortOrder.Ascend ? sorted.Reverse() : sorted];
    }

    /// <returns>This one if the user leaves without deciding.</returns>
    public Task<WarpToSortFilter> Ask(DialogStage stage) => stage.Ask(this, answer =>
    {
        var chosen = Type;
        var choices = new Choice[types.Length];
        for (var i = 0; i < types.Length; i++)
        {
            // Copied for the handler below: by the time it runs, the shared i has reached
            // types.Length.
            var type = types[i].Type;
            choices[i] = Ui.Choice(GameText.GetText(types[i].TextID), type == Type);
            choices[i].Changed = _ =>
            {
                chosen = type;
                // Sets all choices anew, so exactly one stays chosen, even when the chosen one is
                // pressed again.
                for (var other = 0; other < types.Length; other++) choices[other].IsChosen = types[other].Type == type;
            };
        }
        return Ui.Dialog(Icons.Filter, GameText.GetText("Label_Sort_Sort"), "", Ui.Grid(404, 96, 20, 2, choices),
            DialogStage.Button(ButtonKind.Secondary, GameText.GetText("Word_Return"), () => answer(this)),
            DialogStage.Button(ButtonKind.Primary, GameText.GetText("Label_Sort_Apply"), () => answer(this with { Type = chosen }), Icons.Check));
    });
}
