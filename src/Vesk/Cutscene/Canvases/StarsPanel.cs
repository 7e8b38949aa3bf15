namespace Vesk.Cutscene;

/// <summary>A star for each of three matches: golden where it was won.</summary>
sealed class StarsPanel : DemoPanel
{
    const float Size = 230;

    public required IReadOnlyList<Image> Stars { get; init; }

    public static StarsPanel Build()
    {
        var (panel, group) = Begin("ThreeStar");
        Image[] stars = [.. Enumerable.Range(0, 3).Select(i => Ui.Picture(null).On(panel).Pin(Corner.Top, (i - 1) * (Size + 40), i == 1 ? -330 : -380, Size, Size))];
        return panel.Add(new StarsPanel { Group = group, Stars = stars });
    }

    protected override bool Fill(object? parameter)
    {
        if (parameter is not ThreeStarParameter { isWin: var wins }) return false;
        for (var i = 0; i < Stars.Count; i++)
        {
            var (line, fill) = i >= wins.Count ? (Palette.Chalk300.WithAlpha(0.6f), Palette.Ink800.WithAlpha(0.5f)) : wins[i] ? (Palette.Gold200, Palette.Gold400) : (Palette.Rival200, Palette.Ink700);
            Stars[i].Picture = Draw.Icon("star", Size, line, fill);
        }
        return true;
    }

    protected override void Enter()
    {
        for (var i = 0; i < Stars.Count; i++)
        {
            Tweens.Kill(Stars[i].Transform);
            Stars[i].Transform.LocalScale = default;
            Stars[i].Transform.ScaleTo(1, 0.35).Ease(Ease.OutBack).Delay(0.2 * i);
        }
    }
}
