/*
 * Runs three endless animations around a button: a light that flashes, an arrow that slides and a
 * circle that swells. Build puts them all under Content, Start sets them going, and Update shows
 * or hides Content by whether the tutorial missions are finished.
 */
using Vesk.Content.Scenery;

namespace Vesk.Map;

/// <summary>Draws the eye to the missions as long as those of the tutorial aren't done. Stands behind their button.</summary>
sealed class MissionAppeal : Component
{
    const float HalfSeconds = 0.6f;

    public required Actor Content { get; init; }
    public required CanvasGroup Highlight { get; init; }
    public required Image Arrow { get; init; }
    public required Image Circle { get; init; }

    /// <param name="size">Of the button.</param>
    public static MissionAppeal Build(float size)
    {
        var root = Actor.WithRect("MissionAppeal", rect => rect.SizeDelta = new(size));
        var content = Ui.Group("Content").On(root);
        var circle = Ui.Picture(Draw.Flat(Palette.Chalk0.WithAlpha(0.5f), size / 2)).On(content).Fill();
        var light = Ui.Picture(Draw.Flat(Palette.Chalk0, size / 2 + 10)).On(content).Fill(-10, -10, -10, -10);
        var arrow = Ui.Picture(PlateArt.Arrow(270, hasRim: false)).On(content).Pin(Corner.Right, 68, 0, 64, 64);
        return root.Add(new MissionAppeal { Content = content, Highlight = light.Actor.Add(new CanvasGroup { Alpha = 0 }), Arrow = arrow, Circle = circle });
    }

    protected override void Start()
    {
        // The light rises from 0.5 to 0.7 seconds, stays until 1.45 and is gone at 1.65; then the
        // sequence starts over.
        Tweens.Sequence(this)
            .Insert(0.5, Highlight.FadeTo(1, 0.2).Ease(Ease.Linear))
            .Insert(1.45, Highlight.FadeTo(0, 0.2).Ease(Ease.Linear))
            .Loop();
        Arrow.Rect.AnchoredMoveTo(Arrow.Rect.AnchoredPosition with { X = Arrow.Rect.AnchoredPosition.X + 16 }, HalfSeconds).Loop(kind: LoopKind.BackAndForth);
        Circle.Transform.ScaleTo(1.4f, HalfSeconds).Loop(kind: LoopKind.BackAndForth);
    }

    /// <summary>
    /// Switches the child and not its own actor, which stays active so that this check goes on
    /// running.
    /// </summary>
    protected override void Update() => Content.ActiveSelf = !WorldManager.Instance!.FinishedTutorialMission;
}
