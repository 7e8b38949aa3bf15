namespace Vesk.Cutscene;

/// <summary>A star for each of three matches: golden where it was won.</summary>
sealed class StarsPanel : DemoPanel
{
    const float Size = 200;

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
            Stars[i].Picture = i >= wins.Count ? Draw.Disc("star", Palette.Ink800, Palette.Ink600, ringColor: Palette.Ink600)
                : wins[i] ? Draw.Disc("star", Palette.Gold400, Palette.Chalk0) : Draw.Disc("star", Palette.Rival600, Palette.Rival200, ringColor: Palette.Rival200);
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
