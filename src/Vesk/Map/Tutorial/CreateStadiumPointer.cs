using System.Numerics;
using Vesk.Content.Scenery;

namespace Vesk.Map;

/// <summary>The stadium in the user's hand, to be dragged over the ground to where it will be built.</summary>
sealed class CreateStadiumPointer : Component
{
    const int Grade = 5;
    const float Height = 11, CourtRadius = 29, Scale = 0.75f;

    /// <summary>Speed with the walking keys, in metres per second.</summary>
    const float Pace = 40;

    readonly Actor model = new("Model");
    readonly MeshRenderer modelRenderer = new(StadiumModels.Mesh(Grade, isFar: false), StadiumModels.Material("Neutral"));
    readonly MeshRenderer site = GroundRings.Zone(Color.White);

    /// <summary>Whether drags and arrow keys move it.</summary>
    public bool IsHeld { get; set; }

    /// <summary>Whether it has been dragged and no finger lifted since.</summary>
    public bool IsMoveCreateStadiumPointer { get; private set; }

    public Vector3 Place
    {
        get => Transform.Position;
        set => Transform.Position = value;
    }

    public static CreateStadiumPointer Build()
    {
        var actor = new Actor("CreateStadiumPointer") { ActiveSelf = false };
        var pointer = actor.Add(new CreateStadiumPointer());
        var site = new Actor("Site");
        site.Add(pointer.site);
        site.Transform.LocalScale = new(CourtRadius, 1, CourtRadius);
        pointer.model.Add(pointer.modelRenderer);
        pointer.model.Transform.LocalPosition = new(0, Height, 0);
        pointer.model.Transform.LocalScale = new(Scale);
        pointer.model.Transform.LocalRotation = Angles.ToRotation(new(0, 20, 0));
        actor.With(site, pointer.model);
        for (var side = 0; side < 4; side++)
        {
            var arrow = Plate.Build("Arrow");
            var turn = side * 90;
            arrow.Show(() => PlateArt.Arrow(turn));
            var (sin, cos) = MathF.SinCos(side * MathF.PI / 2);
            arrow.Transform.LocalPosition = new Vector3(sin, 0, cos) * CourtRadius * 1.35f;
            arrow.On(actor);
        }
        return pointer;
    }

    /// <summary>White where it may stand, else red.</summary>
    public void Show(bool isAllowed) => modelRenderer.Tint = site.Tint = isAllowed ? Color.White : Palette.Red.Base;

    /// <summary>Moves as the finger does over the ground. Places are pixels.</summary>
    public void Drag(Camera camera, Vector2 from, Vector2 to)
    {
        if (!IsHeld || camera.GroundAt(from) is not { } start || camera.GroundAt(to) is not { } end) return;
        IsMoveCreateStadiumPointer = true;
        Place += end - start;
    }

    /// <summary>Moves it by keys, and flattens the houses below, so that no roof sticks through it.</summary>
    protected override void Update()
    {
        if (Input.Touches.Any(touch => touch.Phase == TouchPhase.Ended)) IsMoveCreateStadiumPointer = false;
        var walker = DeviceLocation.Walker;
        (walker.TakesKeys, walker.MovesDevice) = (IsHeld && Dialogs.Instance is not { IsOpen: true }, false);
        Place += new Vector3(walker.Direction.X, 0, walker.Direction.Y) * Pace * Time.Delta;
        model.Transform.LocalPosition = new(0, Height + 1.5f * MathF.Sin((float)Time.Now * 2.5f), 0);
        MaterialValues.Everywhere.Set("_TownSite", new Vector4(Place, CourtRadius + 14));
    }

    protected override void OnDisable() => MaterialValues.Everywhere.Set("_TownSite", Vector4.Zero);
}
