using System.Numerics;

namespace Vesk;

/// <summary>Takes pictures of whatever stands before its camera, 720 x 480.</summary>
public sealed class SupervisionCaptureCamera : Component
{
    readonly Dictionary<string, Picture> pictures = [];

    public required Camera CaptureCamera { get; init; }

    public bool Contains(string key) => pictures.ContainsKey(key);

    public Picture? GetCash(string key) => pictures.GetValueOrDefault(key);

    public void ClearCash() => pictures.Clear();

    /// <param name="key">One that is still free.</param>
    public void Shot(string key)
    {
        CaptureCamera.Transform.Position = Vector3.Zero;
        CaptureCamera.IsOrthographic = true;
        CaptureCamera.OrthographicSize = 1;
        pictures.Add(key, Take(720, 480));
    }

    public Picture Take(int width, int height) => CaptureCamera.Take(width, height);
}
