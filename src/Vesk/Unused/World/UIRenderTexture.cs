using System.Numerics;

namespace Vesk;

/// <summary>Shows a model inside the interface: in the raw image on its own actor, through a camera of its own.</summary>
public sealed class UIRenderTexture : Component
{
    const int Size = 512;

    Camera? camera;
    RenderTexture? texture;

    /// <summary>Made by a mold, since a copy of it is shown.</summary>
    public Actor? TargetObject { get; init; }

    /// <summary>For models that look away from the camera.</summary>
    public bool TurnBackward { get; init; }

    public bool OnStartShow { get; init; }
    public Vector3 ModelSize { get; init; } = Vector3.One;

    /// <summary>Half of the height that is seen.</summary>
    public float CameraSize { get; init; } = 1;

    /// <summary>The camera stands in the middle of the model, so it has to see what lies behind it.</summary>
    public float CameraClipPlane { get; init; } = -0.5f;

    protected override void Start()
    {
        var root = Actor;
        while (root.Parent != null) root = root.Parent;
        if (root.Get<Canvas>() == null)
        {
            Log.Error("Canvasが見つかりませんでした");
            return;
        }
        texture = new(Size, Size);
        camera = new Actor("UIRT_Camera").Add(new Camera
        {
            Layers = LayerMask.Of(Layers.InterfacePictures),
            Clear = CameraClear.Color,
            Background = Color.Clear,
            IsOrthographic = true,
            OrthographicSize = CameraSize,
            Near = CameraClipPlane,
            Target = texture
        });
        camera.Actor.SetParent(Actor);
        if (OnStartShow && TargetObject != null) Show(TargetObject, isPlaced: false);
    }

    protected override void OnDestroy() => texture?.Dispose();

    /// <param name="isPlaced">Whether the object itself is already in place; otherwise a copy of it is shown.</param>
    public void Show(Actor target, bool isPlaced)
    {
        if (camera == null) return;
        if (target.GetInChildren<Renderer>() is { } first && !IsSeen(first)) Log.Warn("映ってない");
        var model = isPlaced ? target : target.Clone(Actor);
        if (!isPlaced) model.Transform.LocalPosition = Vector3.Zero;
        model.Transform.LocalScale = ModelSize;
        if (TurnBackward) model.Transform.Turn(new(0, 180, 0));
        if (isPlaced)
        {
            camera.Transform.Position = target.Transform.LocalPosition;
            Log.Warn($"{target}: {target.Transform.Position} {target.Transform.LocalPosition}");
            Log.Warn($"{camera}: {camera.Transform.Position} {camera.Transform.LocalPosition}");
        }
        else camera.Transform.LocalPosition = GetCenterPosition(target.Transform) * ModelSize;
        SetLayerRecursively(Actor, Layers.InterfacePictures);
        Get<RawImage>()!.Texture = texture;
    }

    /// <summary>The middle of everything below it that has a size; its own place if nothing has.</summary>
    public static Vector3 GetCenterPosition(Transform target)
    {
        var bounds = Bounds.None;
        foreach (var renderer in target.Actor.AllInChildren<Renderer>(alsoInactive: true)) bounds = bounds.With(renderer.Bounds);
        foreach (var collider in target.Actor.AllInChildren<Collider>(alsoInactive: true)) bounds = bounds.With(collider.Bounds);
        return bounds.IsNone ? target.Position : bounds.Center;
    }

    public static void SetLayerRecursively(Actor actor, int layer) => actor.SetLayerOfTree(layer);

    static bool IsSeen(Renderer renderer) => Scenes.All<Camera>().Any(camera =>
        camera.IsLive && camera.Layers.Contains(renderer.Actor.Layer) && camera.WorldToViewport(renderer.Bounds.Center) is { X: >= 0 and <= 1, Y: >= 0 and <= 1, Z: > 0 });
}
