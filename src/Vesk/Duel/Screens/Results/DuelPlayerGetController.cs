namespace Vesk.Duel;

/// <summary>Somebody new joins the user: he himself, and each page of the album that he completes further.</summary>
sealed class DuelPlayerGetController : ResultScreen
{
    protected override async Task Show()
    {
        var card = Duel.GameResultValue?.BonusItems?.FirstOrDefault(item => item.Type == PRESENT_TYPE.FriendPlayer)?.GetFriendPlayer();
        var player = card != null ? Footballer.Of(card) : Footballer.Of(Duel.EnemyTeamData.Members[0]);
        ResultPages.Background(Page, isWon: true);
        Ui.Moving("Confetti", 1080, seconds => Draw.Confetti(seconds)).On(Page).Fill();
        var word = ResultPages.Title(Page, GameText.GetText("Label_Won_Title"), isWon: true, 170, 70);
        Ui.Tag(GameText.GetText("Label_Won_Text"), Palette.Ink800, height: 66).On(Page).Pin(Corner.Top, 0, -250);
        var body = Ui.Picture(null).On(Page).Pin(Corner.Top, 0, -340, 520, 1040);
        body.ShowLater(player.Body());
        body.Transform.LocalScale = new(0.6f);
        _ = body.Transform.ScaleTo(1, 0.4).Ease(Ease.OutBack);
        PlayerCard(player, card).On(Page).Pin(Corner.Bottom, 0, 240, 1008, 260);
        await Haste.Play(word);
        // While one learns there is no album yet.
        if (!WorldManager.CheckTutorial) await ShowAlbum(card);
        await Press(GameText.GetText("Label_Common_Continue"));
    }

    static Image PlayerCard(Footballer player, FriendPlayer? card)
    {
        var plate = Ui.Card(1008, 260);
        if (player.Master is { } master) Ui.Picture(Draw.Rank(master.Ability, 88)).On(plate).Pin(Corner.TopLeft, 48, 40);
        Ui.Text(TextStyles.Heading.Left().InOneLine(), "").On(plate).At(48, 70, 560, 90).SetText(player.Name);
        Ui.Picture(LoadAssetUtility.LoadCountryIconNew(player.CountryId)).On(plate).At(48, 178, 72, 48);
        Ui.Text(TextStyles.Body.Left().InOneLine(), LocalPositionUtility.GetPositionName(player.Position), Palette.TextOnLightSecond).On(plate).At(140, 176, 460, 52);
        Ui.Text(TextStyles.Caption.Right(), GameText.GetText("Label_Common_Cp"), Palette.TextOnLightSecond).On(plate).Pin(Corner.TopRight, -48, -34, 200, 40);
        Ui.Text(TextStyles.NumberL.Right() with { Size = 100, Wraps = false }, player.Cp.Show(), Palette.TextOnLightAccent).On(plate).Pin(Corner.TopRight, -48, -66, 380, 110);
        if (card is { BondsLevel: > 0 })
        {
            var hearts = Ui.IconText(Draw.Icon(Icons.Heart, 52, Palette.Flare500, Palette.Flare500), card.BondsLevel.Show(), TextStyles.Chip with { Size = 44 }, Palette.TextOnLightDanger);
            hearts.On(plate).Pin(Corner.BottomRight, -48, 22);
        }
        return plate;
    }

    /// <summary>Only pages on which the user has come further than before.</summary>
    async Task ShowAlbum(FriendPlayer? won)
    {
        var known = WorldManager.Instance?.UserInfomation.PlayerDirectoryList?.ProgressList;
        foreach (var page in Duel.UserPlayerDirectoryDetailValue)
        {
            var before = known?.FirstOrDefault(other => other.DirectoryId == page.ProgressInfo?.DirectoryId)?.Progress;
            if (page.ProgressInfo != null && before != page.ProgressInfo.Progress) await ShowPage(page, won);
        }
    }

    async Task ShowPage(UserPlayerDirectoryDetailValue page, FriendPlayer? won)
    {
        const int columns = 4;
        var players = page.PlayerInfoList ?? [];
        var cells = players.Select(player => Cell(player, player.MasterId != won?.MasterId)).ToArray();
        var grid = Ui.Grid(192, 240, 20, columns, cells);
        var rows = Math.Min(3, (players.Length + columns - 1) / columns);
        var list = Ui.ScrollArea();
        grid.SetParent(list.Content.Actor);
        grid.Rect.Fill();
        list.Content.SizeDelta = list.Content.SizeDelta with { Y = (players.Length + columns - 1) / columns * 260 };
        list.Rect.Place(Corner.Middle, default, new(828, rows * 260));
        var dialog = Ui.Dialog(Icons.Album, page.ProgressInfo?.Name.ToLString() ?? "", "", list.Actor).On(Page);
        dialog.Open();
        await Haste.Pause(1);
        if (cells.ElementAtOrDefault(Array.FindIndex(players, player => player.MasterId == won?.MasterId)) is { } target)
        {
            UiSound.Play("Battle_LvUp");
            target.SetEnable(true);
            await Haste.Play(target.Transform.ScaleTo(1.2f, 0.15));
            await Haste.Play(target.Transform.ScaleTo(1, 0.25).Ease(Ease.OutBack));
        }
        await Haste.Pause(1);
        await Own(dialog.Close());
        dialog.Actor.Destroy();
    }

    static PlayerDirectoryFirendMold Cell(PlayerDirectoryPlayerInfoValue player, bool isKnown)
    {
        var cell = Ui.AlbumPlayer();
        cell.Setup(MasterDataManager.Instance?.GetPlayerMaster(player.MasterId), player.IsCaptured && isKnown);
        return cell;
    }
}
