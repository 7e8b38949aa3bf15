/*
 * Lays out the weekly point history: three figures at the top, and a sheet with the list of
 * entries, the empty notice and a button for the ranking. Build makes the widgets first and then
 * hands them to a StadiumInfoPointHistoryController, which the list asks to fill its rows. The
 * layout itself loads nothing.
 */
namespace Vesk.Stadium;

/// <summary>What has brought the user points at the stadium this week.</summary>
sealed class ContributionPointScene : SceneRecipe
{
    const float SheetTop = 400;
    const string Points = "PT", Place = "NO";

    public override string Name => SceneNames.ContributionPoint;

    public override void Build(Scene scene)
    {
        var menu = Ui.MenuScreen(Name, GameText.GetText("Label_Contribution_History"));
        var frame = menu.Frame;
        var week = Ui.Stat(GameText.GetText("Label_Info_Week"), "", onDark: true, color: Palette.TextOnDarkAccent);
        var rank = Ui.Stat(GameText.GetText("Label_Contribution_Rank"), "", onDark: true);
        var total = Ui.Stat(GameText.GetText("Label_Contribution_Total"), "", onDark: true);
        Ui.Stats(week, rank, total).On(frame).At(54, 226, 972, 140);
        frame.Sheet.Fill(0, SheetTop);

        var ranking = Ui.Button(ButtonKind.Secondary, ButtonSize.Large, GameText.GetText("Label_Stadium_Ranking"), Icons.Podium);
        var foot = Ui.FootBar(ranking).On(frame.Sheet);
        // Declared before the list because the row callback captures it. It is assigned further
        // down, so the list must not ask for a row until Build has got there.
        StadiumInfoPointHistoryController? controller = null;
        var list = Ui.InfiniteList(CheckInHistoryObject.Build, (i, row) => controller!.Show(i, row), spacing: 14).On(frame.Sheet).Fill(0, 0, 0, foot.Rect.Height);
        (frame.Rows, frame.Foot) = (list.View, foot);
        var empty = Ui.Empty(GameText.GetText("Label_Contribution_Empty"), GameText.GetText("Label_Contribution_EmptyHint")).On(frame.Sheet).Pin(Corner.Middle, 0, 60);
        // Starts hidden, so that the notice doesn't show before the controller has the entries.
        empty.Actor.ActiveSelf = false;

        scene.Add(menu.Canvas.Actor);
        controller = scene.Add(new Actor(nameof(StadiumInfoPointHistoryController))).Add(new StadiumInfoPointHistoryController
        {
            Menu = menu,
            WeeklyPoint = NumberOf(week, behind: Points),
            ProvisionalRank = NumberOf(rank, before: Place),
            TotalPoint = NumberOf(total, behind: Points),
            List = list,
            NoHistory = empty,
            StadiumPointRankingButton = ranking
        });
    }

    /// <summary>Shows dashes until it is set.</summary>
    static StringNumberUI NumberOf(Stat stat, string before = "", string behind = "")
    {
        stat.Value.ReadsTags = true;
        var number = stat.Actor.Add(new StringNumberUI { Label = stat.Value, Behind = behind, String = before });
        // Written last and straight to the stat, past the component that holds the prefix and
        // suffix.
        stat.Text = "---";
        return number;
    }
}
