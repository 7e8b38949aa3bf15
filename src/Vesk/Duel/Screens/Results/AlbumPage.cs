using Vesk.Effects;

namespace Vesk.Duel;

/// <summary>A page of the album in which somebody new finds his place. It closes by itself, or with a tap.</summary>
static class AlbumPage
{
    const int Columns = 4, MostRows = 3;
    const float CellHeight = 240, Gap = 20;

    /// <summary>The list is so much wider than its faces: nobody is cut when he pops up, and the scroll bar lies beside them.</summary>
    const float Edge = 40;

    public static async Task Show(Actor page, UserPlayerDirectoryDetailValue album, FriendPlayer? won, Haste haste)
    {
        var players = album.PlayerInfoList ?? [];
        var masters = players.Select(static player => MasterDataManager.Instance?.GetPlayerMaster(player.MasterId)).ToArray();
        var cells = players.Select((player, i) => Cell(masters[i], player.IsCaptured && player.MasterId != won?.MasterId)).ToArray();
        var rows = (players.Length + Columns - 1) / Columns;
        var list = Ui.ScrollArea(margin: Edge);
        Ui.Grid(192, CellHeight, Gap, Columns, cells).On(list.Content.Actor).Fill(0, Gap);
        list.Content.SizeDelta = list.Content.SizeDelta with { Y = HeightOf(rows) + 2 * Gap };
        var faces = Ui.Group("Faces", list.Fill(-Edge, -Gap, -Edge, -Gap).Actor);
        faces.Rect.Place(Corner.Middle, default, new(828, HeightOf(Math.Min(MostRows, rows))));
        var dialog = Ui.Dialog(Icons.Album, album.ProgressInfo?.Name.ToLString() ?? "", "", faces).On(page);
        dialog.Open();
        var target = cells.ElementAtOrDefault(Array.FindIndex(players, player => player.MasterId == won?.MasterId));
        var painted = Task.WhenAll(masters.Select(static master => Footballer.Of(master).Bust()));
        await dialog.Until(() => painted.IsCompleted || haste.IsHurried);
        if (target != null) await Reveal(target, list, haste);
        await haste.Pause(1.4);
        await dialog.Own(dialog.Close());
        dialog.Actor.Destroy();
    }

    static float HeightOf(int rows) => rows * (CellHeight + Gap) - Gap;

    /// <summary>He steps out of the shadow, wherever on the page that is.</summary>
    static async Task Reveal(PlayerDirectoryFirendMold target, ScrollView list, Haste haste)
    {
        list.Reveal(target.Rect);
        if (!haste.IsHurried) EffectManager.Instance?.EffectPlay("Eff_Achievement", target.Actor);
        await haste.Pause(0.3);
        UiSound.Play("Battle_LvUp");
        target.SetEnable(true);
        await haste.Play(target.Transform.ScaleTo(1.2f, 0.1));
        await haste.Play(target.Transform.ScaleTo(1, 0.2).Ease(Ease.OutBack));
    }

    static PlayerDirectoryFirendMold Cell(MD_PlayerMaster? player, bool isWon)
    {
        var cell = Ui.AlbumPlayer();
        cell.Setup(player, isWon);
        return cell;
    }
}
