using Vesk.Effects;

namespace Vesk.Duel;

/// <summary>Shows the album page on which a new footballer takes his place. It closes by itself.</summary>
static class AlbumPage
{
    const int Columns = 4, MostRows = 3;
    const float CellHeight = 240, Gap = 20;
    const double Rest = 1, RayTime = 0.6;

    /// <summary>How much wider the list is than its faces, so that popping faces aren't clipped and the scroll bar lies beside them.</summary>
    const float Edge = 40;

    /// <summary>The space above and below the visible rows; the neighbouring rows end just outside it.</summary>
    const float Air = Gap - 2;

    /// <summary>Slow on a weak processor, so begin early.</summary>
    public static Task PaintFaces(UserPlayerDirectoryDetailValue album) => Task.WhenAll((album.PlayerInfoList ?? []).Select(static player => Footballer.Of(MasterOf(player)).Bust()));

    /// <param name="painted">Ends when the faces are painted.</param>
    public static async Task Show(Actor page, UserPlayerDirectoryDetailValue album, FriendPlayer? won, Task painted)
    {
        var players = album.PlayerInfoList ?? [];
        var cells = players.Select(player => Cell(MasterOf(player), player.IsCaptured && player.MasterId != won?.MasterId)).ToArray();
        var rows = (players.Length + Columns - 1) / Columns;
        var list = Ui.ScrollArea(margin: Edge);
        Ui.Grid(192, CellHeight, Gap, Columns, cells).On(list.Content.Actor).Fill(0, Air, 0, Air);
        list.Content.SizeDelta = list.Content.SizeDelta with { Y = HeightOf(rows) + 2 * Air };
        var faces = Ui.Group("Faces", list.Fill(-Edge, -Air, -Edge, -Air).Actor);
        faces.Rect.Place(Corner.Middle, default, new(828, HeightOf(Math.Min(MostRows, rows))));
        var dialog = Ui.Dialog(Icons.Album, album.ProgressInfo?.Name.ToLString() ?? "", "", faces).On(page);
        var place = Array.FindIndex(players, player => player.MasterId == won?.MasterId);
        // Whole rows, the newcomer's among them.
        list.Content.AnchoredPosition = new(0, Math.Max(0, place / Columns + 1 - MostRows) * (CellHeight + Gap));
        dialog.Open();
        await dialog.Until(() => painted.IsCompleted && dialog.Panel.IsOpen());
        await dialog.Seconds(Rest);
        if (place >= 0) await Reveal(cells[place], faces);
        await dialog.Seconds(Rest);
        await dialog.Own(dialog.Close());
        dialog.Actor.Destroy();
    }

    static MD_PlayerMaster? MasterOf(PlayerDirectoryPlayerInfoValue player) => MasterDataManager.Instance?.GetPlayerMaster(player.MasterId);

    static float HeightOf(int rows) => rows * (CellHeight + Gap) - Gap;

    /// <summary>He steps out of the shadow.</summary>
    /// <param name="stage">Holds the rays, which the list would clip.</param>
    static async Task Reveal(PlayerDirectoryFirendMold target, Actor stage)
    {
        var rays = Ui.Group("Rays").On(stage).Pin(Corner.Middle, 0, 0, 0, 0);
        rays.Rect.AnchoredPosition = stage.Rect.FromScreen(target.Rect.ScreenCenter());
        EffectManager.Instance?.EffectPlay("Eff_Achievement", rays);
        await target.Seconds(RayTime);
        UiSound.Play("Battle_LvUp");
        target.SetEnable(true);
        var face = target.Transform;
        _ = Tweens.Sequence(face).Append(face.ScaleTo(1.2f, 0.1)).Append(face.ScaleTo(1, 0.2).Ease(Ease.OutBack));
    }

    static PlayerDirectoryFirendMold Cell(MD_PlayerMaster? player, bool isWon)
    {
        var cell = Ui.AlbumPlayer();
        cell.Setup(player, isWon);
        return cell;
    }
}
