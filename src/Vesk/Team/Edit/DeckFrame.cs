using System.Numerics;

namespace Vesk.Team;

/// <summary>An eleven on its pitch. When the bench opens below it, the pitch shrinks, so that both fit.</summary>
sealed class DeckFrame : Component
{
    public const float Width = 1000, PitchHeight = 1196;
    const float BenchGap = 24, BenchHeight = 276, BenchWidth = 1120, OpenScale = 0.9f, OpenSeconds = 0.2f;

    DeckPlayerIcon[] icons = [];
    Vector2[] places = [];

    /// <summary>The icons lie on it.</summary>
    public required Image Board { get; init; }

    public required Image Bench { get; init; }

    /// <summary>The visible icons, in the order of their places.</summary>
    public ReadOnlySpan<DeckPlayerIcon> Icons => icons.AsSpan(0, IsBenchOpen ? icons.Length : icons.Length - TeamDraft.Substitutes);

    public bool IsBenchOpen { get; private set; }

    public static DeckFrame Build()
    {
        var board = Ui.Picture(Draw.Pitch(), takesTouches: true);
        board.Rect.SizeDelta = new(Width, PitchHeight);
        // Grows and shrinks from its upper edge.
        board.Rect.Pivot = Corner.Top;
        var bench = Ui.Picture(Draw.Pane(), takesTouches: true).On(board).Pin(Corner.Bottom, 0, -BenchGap - BenchHeight, BenchWidth, BenchHeight);
        bench.Actor.ActiveSelf = false;
        return board.Actor.Add(new DeckFrame { Board = board, Bench = bench });
    }

    /// <summary>Shows another team.</summary>
    /// <param name="onPress">Called with the place.</param>
    public void Setup(TeamDraft team, Action<int>? onPress = null)
    {
        foreach (var icon in icons) icon.Actor.Destroy();
        icons = new DeckPlayerIcon[team.Count];
        places = [.. Enumerable.Range(0, team.Count).Select(place => PlaceOf(team, place))];
        for (var i = 0; i < icons.Length; i++)
        {
            var icon = icons[i] = DeckPlayerIcon.Build().On(Board);
            icon.Rect.Anchor = Corner.TopLeft;
            icon.Rect.AnchoredPosition = places[i];
            // Otherwise the pitch is pressed as a whole.
            icon.Button.Actor.ActiveSelf = onPress != null;
            icon.Button.OnReactionComplete = _ => onPress?.Invoke(Array.IndexOf(icons, icon));
        }
        ShowBench(false);
        Show(team);
    }

    /// <summary>The same team after a change.</summary>
    /// <param name="chosen">The place that is marked.</param>
    /// <param name="isChanging">Whether it is about to swap with another place.</param>
    public void Show(TeamDraft team, int chosen = -1, bool isChanging = false)
    {
        for (var i = 0; i < icons.Length; i++)
        {
            icons[i].Setup(team[i], team.PositionAt(i));
            icons[i].SetGrayOut(isChanging && i != chosen && !team.CanSwap(chosen, i));
        }
        Mark(chosen);
    }

    public void Mark(int chosen)
    {
        for (var i = 0; i < icons.Length; i++) icons[i].SetSelectMode(i == chosen);
    }

    /// <summary>Records a swap of two icons that have moved already.</summary>
    public void Swap(int one, int other) => (icons[one], icons[other]) = (icons[other], icons[one]);

    public void ShowBench(bool isOpen, float scale = 1)
    {
        IsBenchOpen = isOpen;
        Bench.Actor.ActiveSelf = isOpen;
        for (var i = 0; i < icons.Length; i++)
        {
            icons[i].Actor.ActiveSelf = isOpen || i < icons.Length - TeamDraft.Substitutes;
            // Somebody may still be gliding there.
            icons[i].Rect.AnchoredPosition = places[i];
        }
        Tweens.Kill(Board.Rect);
        _ = Board.Rect.ScaleTo(scale * (isOpen ? OpenScale : 1), OpenSeconds).Ease(Ease.OutCubic);
    }

    static Vector2 PlaceOf(TeamDraft team, int place)
    {
        if (place >= team.PitchPlaces) return new(Width / 2 + BenchWidth / TeamDraft.Substitutes * (place - team.PitchPlaces - 3), -PitchHeight - BenchGap - BenchHeight / 2);
        var position = team.Formation!.Positions![place];
        return new((float)position.UiXPos * Width, (float)-position.UiYPos * PitchHeight);
    }
}
