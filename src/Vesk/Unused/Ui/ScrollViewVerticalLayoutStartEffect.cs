/*
 * Moves the rows that are in view at the start out to the right, then lets them slide back one by
 * one while the layout is switched off.
 */
namespace Vesk;

/// <summary>On the content of a list: slides the rows in from the side, one after another, when the list appears.</summary>
public sealed class ScrollViewVerticalLayoutStartEffect : Component
{
    const float Outside = 2000, SlideSeconds = 0.3f, StepSeconds = 0.1f;

    protected override void Start() => Run(async () =>
    {
        LayoutPart.ArrangeNow();
        var layout = Get<VerticalLayout>()!;
        var height = Actor.Parent!.Rect.Height;
        // Rows are taken until the first whose top edge is at or below the parent's height. The
        // array fixes each X before anything moves.
        var rows = Actor.Children.Select(row => row.Rect).TakeWhile(row => row.OffsetMax.Y > -height).Select(row => (Row: row, row.LocalPosition.X)).ToArray();
        layout.Enabled = false;
        try
        {
            foreach (var (row, x) in rows) row.LocalPosition = row.LocalPosition with { X = x + Outside };
            foreach (var (row, x) in rows)
            {
                _ = row.LocalMoveXTo(x, SlideSeconds).Ease(Ease.InOutQuad);
                await Seconds(StepSeconds);
            }
            // Waits for the last row, so three rows take 3 x 0.1 + 0.3 = 0.6 seconds.
            await Seconds(SlideSeconds);
        }
        finally
        {
            layout.Enabled = true;
        }
    });
}
