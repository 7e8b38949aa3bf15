namespace Vesk.Cutscene;

/// <summary>A huge word that lands on the screen.</summary>
sealed class BannerPanel : DemoPanel
{
    const float Width = 980;

    public required Image Word { get; init; }

    /// <param name="y">Distance from the top edge, so that no word covers a face.</param>
    public static BannerPanel Build(string word, float y)
    {
        var (panel, group) = Begin(word);
        var image = Ui.Picture(Assets.Load<Picture>($"TextImage/{Language.GetLanguagePrefix()}/{word}")).On(panel);
        var size = image.Rect.Size;
        if (size.X > Width) size *= Width / size.X;
        image.Pin(Corner.Top, 0, -y, size.X, size.Y);
        return panel.Add(new BannerPanel { Group = group, Word = image });
    }

    protected override bool Fill(object? parameter) => Word.Picture != null;

    protected override void Enter()
    {
        Tweens.Kill(Word.Transform);
        Word.Transform.LocalScale = new(1.7f);
        Tweens.Sequence(Word.Transform).Append(Word.Transform.ScaleTo(1, 0.3).Ease(Ease.OutBack)).AppendCall(() => Word.Transform.PunchPosition(new(6, 4, 0), 0.25));
    }
}
