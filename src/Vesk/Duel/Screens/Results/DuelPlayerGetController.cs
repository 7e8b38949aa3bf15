using Vesk.Content.People;

namespace Vesk.Duel;

/// <summary>Shows a new teammate, and each album page on which he fills a place.</summary>
sealed class DuelPlayerGetController : ResultScreen
{
    /// <summary>Time to read about the newcomer before the album covers the text.</summary>
    const double ReadingTime = 1.4;

    protected override async Task Show()
    {
        var (card, player) = (ResultPeople.WonCard, ResultPeople.Newcomer);
        var pages = ChangedPages();
        ResultPages.Background(Page, isWon: true, y: 640);
        Ui.Moving("Confetti", 1080, seconds => Draw.Confetti(seconds)).On(Page).Fill();
        var column = ResultPages.Column(Page);
        var person = Ui.Group("Person").Add(new CanvasGroup { Alpha = 0 }).On(column);
        var painted = player.WaistUp(Mood.Proud);
        ResultPages.Person(person.Actor, painted, 540, 270, 1.13f);
        var plate = NewTeammateCard.Build(player, card?.BondsLevel ?? 0, pages.FirstOrDefault()?.ProgressInfo);
        plate.On(column).Pin(Corner.Top, 0, plate.Rect.Height - 1690);
        // Ends behind the plate.
        person.At(0, 0, 1080, 1740 - plate.Rect.Height).Actor.Add(new Mask());
        var word = ResultPages.Title(column, GameText.GetText("Label_Won_Title"), isWon: true, 150, 54);
        Ui.Tag(GameText.GetText("Label_Won_Text"), Palette.Ink800, height: 62).On(column).Pin(Corner.Top, 0, -222);

        var place = plate.Rect.AnchoredPosition;
        plate.Rect.AnchoredPosition = place with { Y = -2400 };
        person.Transform.LocalScale = new(0.6f);
        await Own(word.Over);
        await Own(painted);
        // Paints the album meanwhile.
        var faces = pages.Select(AlbumPage.PaintFaces).ToArray();
        // The plate comes first, to hide where the figure ends.
        UiSound.Play("Present");
        await Own(plate.Rect.AnchoredMoveTo(place, 0.35).Ease(Ease.OutCubic).Over);
        UiSound.Play("Battle_Cheer");
        _ = person.FadeTo(1, 0.15);
        await Own(person.Transform.ScaleTo(1, 0.4).Ease(Ease.OutBack).Over);
        if (pages.Length > 0) await Seconds(ReadingTime);
        foreach (var (page, painting) in pages.Zip(faces)) await Own(AlbumPage.Show(Page, page, card, painting));
        await Press(GameText.GetText("Label_Common_Continue"), UiSound.Back);
    }

    /// <summary>Album pages on which the user has made progress. During the tutorial there is no album yet.</summary>
    static UserPlayerDirectoryDetailValue[] ChangedPages()
    {
        if (WorldManager.CheckTutorial) return [];
        var known = WorldManager.Instance?.UserInfomation.PlayerDirectoryList?.ProgressList;
        return
        [
            .. Duel.UserPlayerDirectoryDetailValue.Where(page =>
                page.ProgressInfo is { } info && known?.FirstOrDefault(other => other.DirectoryId == info.DirectoryId)?.Progress != info.Progress)
        ];
    }
}
