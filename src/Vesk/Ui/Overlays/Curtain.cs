namespace Vesk;

/// <summary>
/// Covers the switch between two scenes with a cloth that is striped like a mown pitch, the ball on its spot. It comes in from the
/// left and leaves to the right; the ball rolls if the player has to wait.
/// </summary>
public sealed class Curtain : Component
{
    /// <summary>Room for the slanted edges beside the screen; a whole number of stripes.</summary>
    const float Edge = 480;

    bool isLeaving;

    public required Image Cloth { get; init; }

    /// <summary>What moves while it stays closed.</summary>
    public required LateCover Waiting { get; init; }

    /// <summary>How much of the screen it covers.</summary>
    public float Alpha
    {
        get;
        set
        {
            if (value is 0 or 1) isLeaving = value == 1;
            field = value;
            Place();
        }
    }

    public bool IsClosed => Alpha == 1;

    internal static Curtain Build()
    {
        var canvas = Ui.Canvas("FlickeringGuard", CanvasOrder.FlickerGuard, fillsScreen: true);
        var cloth = Ui.Picture(Draw.Curtain(Edge)).On(canvas).Fill(-Edge, 0, -Edge);
        cloth.TakesTouches = false;
        var waiting = Ui.LateCover("Waiting");
        // As large as the ball on the cloth.
        Ui.Connecting().On(waiting).Pin(Corner.Middle, 0, 60, 330, 330);
        Ui.Text(TextStyles.Heading.Centered(), GameText.GetText("Label_Overlay_Loading"), Palette.TextOnDark).On(waiting).Pin(Corner.Middle, 0, -330, 900, 90);
        waiting.On(cloth);
        var curtain = canvas.Actor.Add(new Curtain { Cloth = cloth, Waiting = waiting });
        canvas.HidesOthers = () => curtain.IsClosed;
        return curtain;
    }

    protected override void Awake() => Place();

    void Place()
    {
        Cloth.Actor.ActiveSelf = Alpha > 0;
        if (IsClosed) Waiting.Open();
        else Waiting.Close();
        var way = (1 - Alpha) * (Rect.Width + Edge);
        Cloth.Rect.AnchoredPosition = new(isLeaving ? way : -way, 0);
    }
}
