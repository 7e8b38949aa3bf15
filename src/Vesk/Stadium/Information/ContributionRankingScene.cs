/*
 * Builds the ranking page and hands its widgets to a ContributionRankingController, which loads
 * the data and fills them. The podium steps are handed over in order of place, and the controller
 * relies on that order when it matches users to sheets.
 */
namespace Vesk.Stadium;

/// <summary>Shows who does most for the stadium this week: three on a podium, the others in a list.</summary>
sealed class ContributionRankingScene : SceneRecipe
{
    const float SheetTop = 808;

    public override string Name => SceneNames.ContributionRanking;

    public override void Build(Scene scene)
    {
        var menu = Ui.MenuScreen(Name, "");
        var frame = menu.Frame;
        StadiumInformationScene.StageLight(frame, SheetTop - 204);
        var name = Ui.Marquee(TextStyles.Title with { Wraps = false }, "", Palette.TextOnDark).On(frame).At(54, 36, 840, 104);
        var end = Ui.Text(TextStyles.Body.InOneLine(), "", Palette.TextOnDarkSecond).On(frame).At(56, 136, 840, 52);

        RankingUserSheet[] steps = [.. Enumerable.Range(1, 3).Select(RankingUserSheet.BuildStep)];
        // Left edges by place, not from left to right: the first step is 372 wide and starts at
        // 354, so its middle lies at 540.
        float[] places = [354, 48, 724];
        for (var i = 0; i < steps.Length; i++) steps[i].On(frame).At(places[i], SheetTop + 40 - steps[i].Rect.Height);
        frame.Sheet.Fill(0, SheetTop);
        // The steps joined the frame after the sheet. Moved to the end, the sheet covers their
        // lowest 40 units.
        frame.Sheet.SiblingIndex = frame.Actor.Children.Count - 1;
        var list = Ui.List(14, 36).On(frame.Sheet);

        scene.Add(menu.Canvas.Actor);
        scene.Add(new Actor(nameof(ContributionRankingController))).Add(new ContributionRankingController
        {
            Menu = menu,
            StadiumName = name,
            PointAggregate = end,
            RankingTop3UserInfo = steps,
            List = list
        });
    }
}
