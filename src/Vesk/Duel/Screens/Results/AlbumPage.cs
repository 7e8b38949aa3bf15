using Vesk.Effects;

namespace Vesk.Duel;

/// <summary>A page of the album in which somebody new finds his place. It closes by itself, or with a tap.</summary>
static class AlbumPage
{
    const int Columns = 4, MostRows = 3;
    const float Line = 260;

    public static async Task Show(Actor page, UserPlayerDirectoryDetailValue album, FriendPlayer? won, Haste haste)
    {
        var players = album.PlayerInfoList ?? [];
        var masters = players.Select(static player => MasterDataManager.Instance?.GetPlayerMaster(player.MasterId)).ToArray();
        var cells = players.Select((player, i) => Cell(masters[i], player.IsCaptured && player.MasterId != won?.MasterId)).ToArray();
        var lines = (players.Length + Columns - 1) / Columns;
        var list = Ui.ScrollArea();
        Ui.Grid(192, 240, 20, Columns, cells).On(list.Content.Actor).Fill();
        list.Content.SizeDelta = list.Content.SizeDelta with { Y = lines * Line };
        list.Rect.Place(Corner.Middle, default, new(828, Math.Min(MostRows, lines) * Line));
        var dialog = Ui.Dialog(Icons.Album, album.ProgressInfo?.Name.ToLString() ?? "", "", list.Actor).On(page);
        dialog.Open();
        var target = cells.ElementAtOrDefault(Array.FindIndex(players, player => player.MasterId == won?.MasterId));
        var faces = Task.WhenAll(masters.Select(static master => Footballer.Of(master).Bust()));
        await dialog.Until(() => faces.IsCompleted || haste.IsHurried);
        if (target != null) await Reveal(target, list, haste);
        await haste.Pause(1.4);
        await dialog.Own(dialog.Close());
        dialog.Actor.Destroy();
    }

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
