/*
 * Turns a list of won and lost matches into three star pictures and one word, then brings them in
 * one after another. Build lays out images without pictures, Fill chooses the pictures and keeps
 * the place of the newest result in last, and Enter reads last to give that star its own entrance,
 * so Fill has to come first.
 */
namespace Vesk.Cutscene;

/// <summary>Shows how the match ended, with a star for each of three matches, golden if it was won. The last star drops into place.</summary>
sealed class StarsPanel : DemoPanel
{
    const float Size = 200, WordHeight = 190;
    const double Landing = 0.35, LastAfter = 0.55;

    int last;

    public required Image Word { get; init; }
    public required IReadOnlyList<Image> Stars { get; init; }

    public static StarsPanel Build()
    {
        var (panel, group) = Begin("ThreeStar");
        Image[] stars = [.. Enumerable.Range(0, 3).Select(i => Ui.Picture(null).On(panel).Pin(Corner.Top, (i - 1) * (Size + 40), i == 1 ? -330 : -380, Size, Size))];
        return panel.Add(new StarsPanel { Group = group, Word = Ui.Picture(null).On(panel), Stars = stars });
    }

    protected override double Unfolding => LastAfter + Landing;

    protected override bool Fill(object? parameter)
    {
        // Null, another type or an empty list ends here, so wins[last] below has an entry to read.
        if (parameter is not ThreeStarParameter { isWin: { Count: > 0 } wins }) return false;
        // Two results give last = 1: the third star stays dark and wins[1] picks the word. Results
        // after the third are ignored.
        last = Math.Min(wins.Count, Stars.Count) - 1;
        for (var i = 0; i < Stars.Count; i++)
            Stars[i].Picture = i > last ? Draw.Disc(Icons.Star, Palette.Ink800, Palette.Ink600, ringColor: Palette.Ink600)
                : wins[i] ? Draw.Disc(Icons.Star, Palette.Gold400, Palette.Chalk0) : Draw.Disc(Icons.Star, Palette.Rival600, Palette.Rival200, ringColor: Palette.Rival200);
        Word.Picture = Assets.Load<Picture>($"TextImage/{Language.GetLanguagePrefix()}/{(wins[last] ? "Text_Win" : "Text_Lose")}");
        if (Word.Picture is { } word) Word.Pin(Corner.Top, 0, -130, WordHeight * word.Size.X / word.Size.Y, WordHeight);
        return true;
    }

    protected override void Enter()
    {
        Grow(Word, 1.6f, 0);
        // The other stars grow from nothing, 0.1 apart; the last shrinks from 2.4, starting at
        // 0.55 and landing at 0.9, which is what Unfolding returns.
        for (var i = 0; i < Stars.Count; i++) Grow(Stars[i], i == last ? 2.4f : 0, i == last ? LastAfter : 0.1 * i);
    }

    static void Grow(Image image, float from, double delay)
    {
        var place = image.Transform;
        // Scale is tweened on the transform and alpha on the image, so both are cleared, or an old
        // tween could overwrite the start values.
        Tweens.Kill(place);
        Tweens.Kill(image);
        (place.LocalScale, image.Alpha) = (new(from), 0);
        Tweens.Play(image, 0.12, share => image.Alpha = share).Delay(delay);
        place.ScaleTo(1, Landing).Ease(Ease.OutBack).Delay(delay);
    }
}
