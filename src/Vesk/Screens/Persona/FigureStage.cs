using System.Numerics;
using Vesk.Content.People;

namespace Vesk;

/// <summary>Live figures on a page, which the user can turn with a finger and see up close.</summary>
public sealed class FigureStage : Component
{
    /// <summary>Far below the world, and below the figures on other pages.</summary>
    const float Depth = -3400;

    const float Width = 1080, SpotWidth = 860;

    readonly List<StandingFigure> figures = [];
    RenderTexture? texture;

    public required RawImage View { get; init; }
    public required Camera CharacterCamera { get; init; }

    /// <summary>False while the page is hidden, to save the drawing.</summary>
    public bool IsShown
    {
        get => CharacterCamera.Enabled;
        set => CharacterCamera.Enabled = value;
    }

    /// <summary>The ground they stand on.</summary>
    public required Actor Spots { get; init; }

    public required OriginalSwipeGesture Swipe { get; init; }

    /// <summary>The figure the finger turns.</summary>
    public StandingFigure? Chosen { get; set; }

    public FigureView Shown { get; private set; }

    /// <summary>In canvas units, like all lengths of the page.</summary>
    public required float Height { get; init; }

    public required Detail Detail { get; init; }

    /// <summary>Far enough away to see everybody in a large group from the front.</summary>
    float Distance => MathF.Max(9, 3 * Shown.Height);

    /// <param name="width">If it is wider than a phone, a wide window also shows the shoulders of a figure seen up close.</param>
    /// <param name="detail">How finely the figures are modelled; small ones need less.</param>
    public static FigureStage Build(float height = 1460, float width = 1700, Detail detail = Detail.Full)
    {
        var actor = Actor.WithRect(nameof(FigureStage), rect => rect.SizeDelta = new(width, height));
        var spots = Ui.Group("Spots").On(actor);
        var view = Ui.Group("View").On(actor).Add(new RawImage());
        var eye = new Actor("CharacterCamera");
        actor.With(eye);
        var camera = eye.Add(new Camera
        {
            Layers = LayerMask.Of(Layers.Person),
            Clear = CameraClear.Color,
            Background = Color.Clear,
            Far = 100,
            Lighting = new() { TowardsSun = new(-0.5f, 0.78f, -0.38f) }
        });
        return actor.Add(new FigureStage { Height = height, Detail = detail, View = view, CharacterCamera = camera, Spots = spots, Swipe = view.Actor.Add(new OriginalSwipeGesture()) });
    }

    /// <param name="place">From the middle of the ground, in metres.</param>
    /// <param name="spot">What the figure stands on, drawn as wide as the piece of pitch that is the default.</param>
    public StandingFigure Add(AvatarValue avatar, Vector2 place = default, POSITION_ID position = POSITION_ID.None, Actor? spot = null, float lean = 0)
    {
        var model = SoccerPlayer.Create(detail: Detail, hasShadow: false);
        var actor = new Actor("Figure").With(model.Actor);
        actor.Transform.LocalPosition = new(place.X, Depth + place.Y, 0);
        var figure = actor.Add(new StandingFigure { Model = model, Lean = lean, Spot = (spot ?? BuildSpot()).On(Spots) });
        figure.Turn = 0;
        figures.Add(figure);
        actor.SetParent(Actor);
        figure.Dress(avatar, position);
        return figure;
    }

    public void Look(FigureView view)
    {
        Tweens.Kill(this);
        Show(view);
    }

    /// <summary>Moves the camera to a view. The chosen figure turns back to face us, or as far as the view asks.</summary>
    public void LookTo(FigureView view, double seconds = 1)
    {
        Tweens.Kill(this);
        var (from, turn) = (Shown, Chosen is { } figure ? Nearest(figure.Turn, view.Turn) : 0);
        Tweens.Play(this, seconds, share =>
        {
            Show(FigureView.Between(from, view, share));
            Chosen?.Turn = turn + (view.Turn - turn) * share;
        }).Ease(Ease.InOutCubic);
    }

    protected override void Awake()
    {
        View.Texture = CharacterCamera.Target = texture = FigureTexture.Build(Rect.Size);
        Swipe.OnSwipe = () => Chosen?.Turn -= Swipe.DeltaPosition.X / Width * 360;
    }

    /// <summary>The spots are drawn on the page, so they have to follow the camera.</summary>
    protected override void LateUpdate()
    {
        var metre = Shown.Room / Shown.Height;
        foreach (var figure in figures)
        {
            if (!figure.IsShown) continue;
            var spot = figure.Spot.Rect;
            // Nearer figures are larger.
            var scale = metre * Distance / (Distance - figure.Step);
            spot.AnchoredPosition = new(figure.Place * scale, (figure.Transform.LocalPosition.Y - CharacterCamera.Transform.LocalPosition.Y) * scale);
            spot.LocalScale = new Vector3(figure.SpotSize * scale / SpotWidth);
        }
    }

    protected override void OnDestroy() => texture?.Dispose();

    void Show(FigureView view)
    {
        Shown = view;
        var metres = view.Height / view.Room;
        CharacterCamera.Transform.LocalPosition = new(0, Depth + view.Middle - (Height - view.Room) / 2 * metres, -Distance);
        CharacterCamera.FieldOfView = 2 * MathF.Atan(Height * metres / 2 / Distance) * 180 / MathF.PI;
    }

    /// <summary>The same direction, at most half a turn away from the target.</summary>
    static float Nearest(float turn, float to) => to + MathF.IEEERemainder(turn - to, 360);

    /// <summary>A piece of the pitch, seen from a little above.</summary>
    static Actor BuildSpot()
    {
        const float flat = 0.215f;
        var spot = Actor.WithRect("Spot");
        foreach (var (width, color) in new[] { (SpotWidth, Color.Hex("2FAE73")), (SpotWidth - 66, Palette.Chalk0), (SpotWidth - 84, Color.Hex("36BC7E")), (300, Palette.Ink900.WithAlpha(0.4f)) })
        {
            var disc = Ui.Picture(Draw.Flat(color, width / 2)).On(spot).Pin(Corner.Middle, 0, 0, width, width);
            disc.TakesTouches = false;
            disc.Rect.LocalScale = new(1, flat, 1);
        }
        return spot;
    }
}
