using System.Numerics;
using Vesk.Content.People;

namespace Vesk;

/// <summary>People in person on a page, whom the user can turn with a finger and look at from near.</summary>
public sealed class FigureStage : Component
{
    /// <summary>Far below the world, and below those who stand on other pages.</summary>
    const float Depth = -3400;

    const float Width = 1080, SpotWidth = 860;

    readonly List<StandingFigure> figures = [];
    RenderTexture? texture;

    public required RawImage View { get; init; }
    public required Camera CharacterCamera { get; init; }

    /// <summary>Nothing is drawn for a page that isn't seen.</summary>
    public bool IsShown
    {
        get => CharacterCamera.Enabled;
        set => CharacterCamera.Enabled = value;
    }

    /// <summary>Behind the people.</summary>
    public required Actor Spots { get; init; }

    public required OriginalSwipeGesture Swipe { get; init; }

    /// <summary>Whom the finger turns.</summary>
    public StandingFigure? Chosen { get; set; }

    public FigureView Shown { get; private set; }

    /// <summary>In canvas units, like all lengths of the page.</summary>
    public required float Height { get; init; }

    public required Detail Detail { get; init; }

    /// <summary>Far enough from many people that all are seen from the front.</summary>
    float Distance => MathF.Max(9, 3 * Shown.Height);

    /// <param name="width">More than a phone's shows also in a wide window the shoulders of who is looked at from near.</param>
    /// <param name="detail">How finely people are made: less is enough for small ones.</param>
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
    /// <param name="spot">What he stands on: as wide as a spot of the pitch, which is there if nobody says otherwise.</param>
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

    /// <summary>Flies there. Whoever is chosen turns to us again, or as far as the view wants.</summary>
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

    /// <summary>The spots lie on the page, so they follow what the camera sees.</summary>
    protected override void LateUpdate()
    {
        var metre = Shown.Room / Shown.Height;
        foreach (var figure in figures)
        {
            if (!figure.IsShown) continue;
            var spot = figure.Spot.Rect;
            // Who stands nearer is larger.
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

    /// <summary>The same way to stand, not more than half a turn away.</summary>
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
