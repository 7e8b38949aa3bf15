using System.Numerics;

namespace Vesk;

/// <summary>Takes pictures of any object from in front, for scenes that make many of them.</summary>
public sealed class ThumbnailCaptureCamera : Component
{
    readonly Dictionary<string, Picture> pictures = [];

    /// <summary>Looks south at the origin and sees <see cref="Layers.CharacterCapture"/>.</summary>
    public required Camera CaptureCamera { get; init; }

    public bool Contains(string key) => pictures.ContainsKey(key);

    public Picture GetCash(string key) => pictures[key];

    public void ClearCash() => pictures.Clear();

    /// <summary>Head and shoulders, 256 x 256, under a key that is still free.</summary>
    public void BustShot_Front(string key, Actor target) => Shoot(key, target, 1.44f, 0.4f, 256);

    /// <summary>From head to foot, 256 x 512.</summary>
    public void FullShot_Front(string key, Actor target) => Shoot(key, target, 0.88f, 0.9f, 512);

    /// <summary>The object alone, turned by these degrees; null if it has been destroyed.</summary>
    public Picture? Take(Actor? target, Vector3 rotation, int width, int height)
    {
        if (!target.IsAlive()) return null;
        var place = target.Transform.ReadWorld();
        var layers = target.AllInChildren<Renderer>(alsoInactive: true).Select(renderer => (renderer.Actor, renderer.Actor.Layer)).ToArray();
        try
        {
            foreach (var (part, _) in layers) part.Layer = Layers.CharacterCapture;
            (target.Transform.Position, target.Transform.Rotation) = (Vector3.Zero, Angles.ToRotation(rotation));
            return CaptureCamera.Take(width, height);
        }
        finally
        {
            foreach (var (part, layer) in Enumerable.Reverse(layers)) part.Layer = layer;
            target.Transform.WriteWorld(place);
        }
    }

    void Shoot(string key, Actor target, float height, float size, int pixels)
    {
        CaptureCamera.Transform.Position = new(0, height, 1);
        CaptureCamera.IsOrthographic = true;
        CaptureCamera.OrthographicSize = size;
        if (Take(target, Vector3.Zero, 256, pixels) is { } picture) pictures.Add(key, picture);
    }
}
