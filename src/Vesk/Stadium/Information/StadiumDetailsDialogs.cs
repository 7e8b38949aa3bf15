/*
 * Builds and shows the dialogs that the stadium page opens over itself: the week's rewards, the
 * stadium's looks by grade, and the rewards just reached. The methods extend DialogStage, whose
 * Ask shows the content that the passed function builds. Rewards are drawn by Strip in both the
 * list and the celebration, and looks by Model. Titled puts the two card dialogs under a heading
 * and inside a list of fixed size. These two also close the stage after Ask, whereas the
 * celebration returns the task of Ask itself.
 */
namespace Vesk.Stadium;

/// <summary>The dialogs of the page about a stadium. Each ends when the user has closed it.</summary>
static class StadiumDetailsDialogs
{
    const float Width = 872, ListHeight = 1240, Gap = 16;

    /// <summary>Lists all rewards of the week by the points they need.</summary>
    public static async Task OpenRewardListDialog(this DialogStage stage, StadiumContributionLogResponse log)
    {
        // Each tier becomes a heading followed by its strips, all in one flat sequence. The
        // heading takes its points from the tier's first item, so a tier must not be empty.
        var rows = WeeklyRewards.TiersOf(log).SelectMany(tier => tier.Select(Strip).Prepend(Ui.Section($"{tier[0].StadiumPoint.Show()} {GameText.GetText("Label_Common_Sp")}")));
        await stage.Ask(true, (Action<bool> _) => Ui.CardsDialog(Titled("Label_Contribution_AllRewards", [.. rows])));
        await stage.Close();
    }

    /// <summary>How a stadium looks as it grows. What this one hasn't reached stays a secret.</summary>
    public static async Task OpenStadiumModelCheckDialog(this DialogStage stage, StadiumInfomation stadium)
    {
        var grades = MasterDataManager.Instance!.GetConfigDataValue()?.StadiumGradeList ?? [];
        // Skip(1) drops entry 0 of the list, so i + 1 is again the entry's own index and serves as
        // the grade. Entry 3 arrives with i = 2 and is locked if the stadium's grade is 2, but
        // open from grade 3 on.
        var models = Ui.Grid((Width - Gap) / 2, 440, Gap, 2, [.. grades.Skip(1).Select((grade, i) => Model(i + 1, isLocked: i + 1 > stadium.Grade, grade))]);
        await stage.Ask(true, (Action<bool> _) => Ui.CardsDialog(Titled("Label_Info_Models", models.Get<GridLayout>()!)));
        await stage.Close();
    }

    /// <summary>Celebrates what the points of the week have just brought.</summary>
    /// <param name="kept">How many found no room and wait in the present box.</param>
    public static Task OpenAchieveDialog(this DialogStage stage, IReadOnlyList<StadiumContributionBonusItemValue> tier, int kept = 0) => stage.Ask(true, answer =>
        Ui.Dialog(Icons.Present, GameText.GetText("Label_Contribution_Reached"), $"{tier[0].StadiumPoint.Show()} {GameText.GetText("Label_Common_Sp")}\n{Ui.KeptText(kept)}".Trim(),
            DialogParts.Stack(Gap, [.. tier.Select(item => Strip(item).Actor)]), DialogStage.Button(ButtonKind.Primary, SystemText.GetText("Close"), () => answer(true), sound: UiSound.Back)));

    static Component Strip(StadiumContributionBonusItemValue item) =>
        DialogParts.Strip(LoadAssetUtility.LoadItemIcon(item.ItemId), MasterDataManager.Instance?.GetItemMaster(item.ItemId)?.Names.ToLString() ?? "",
            value: GameText.GetText("Word_MultiplyValue", item.Number.Show())).Get<Row>()!;

    static Component Model(int grade, bool isLocked, StadiumGradeInfoValue levels)
    {
        var card = Ui.Picture(Draw.Strip());
        var picture = Ui.Picture(null).On(card).Pin(Corner.Top, 0, -12, 400, 310);
        picture.KeepsAspect = true;
        // The card is returned before its picture has loaded. A locked grade 3 loads
        // "Secret_Stadium_Lv3", an open one "Stadium_Lv3".
        picture.ShowLater(Assets.LoadAsync<Picture>($"StadiumInformation/{(isLocked ? "Secret_" : "")}Stadium_Lv{grade}"));
        Ui.Text(TextStyles.Row.Centered().InOneLine(), GameText.GetText("StadiumInformation_StadiumModelGrade", grade)).On(card).Pin(Corner.Bottom, 0, 62, 400, 52);
        // A grade that covers a single level shows just that number: 5 to 5 gives "5", while 1 to
        // 4 gives "1 ～ 4".
        var range = levels.StartLevel == levels.EndLevel ? $"{levels.StartLevel}" : $"{levels.StartLevel} ～ {levels.EndLevel}";
        Ui.Text(TextStyles.Body.Centered().InOneLine(), GameText.GetText("Word_Level") + range, Palette.TextOnLightSecond).On(card).Pin(Corner.Bottom, 0, 16, 400, 46);
        return card;
    }

    static Actor Titled(string title, params ReadOnlySpan<Component> rows)
    {
        var room = Actor.WithRect("List", rect => rect.SizeDelta = new(Width, ListHeight));
        Ui.List(Gap, 0, rows).On(room);
        return DialogParts.Stack(28, Ui.Text(TextStyles.Heading.Left(), GameText.GetText(title)).Actor, room);
    }
}
