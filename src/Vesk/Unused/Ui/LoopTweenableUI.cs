/*
 * Runs up to three independent endless sequences on one object: a turn, a swell and a colour
 * change. Init records the resting look once, and the swell, the colour change and ResetParameter
 * lead back to it. BeginRotate kills what runs and builds new sequences from the properties as
 * they stand then, so a property changed later has no effect until the next call. ResetParameter
 * stops nothing, so call StopRotate before it if the object is to stay at rest.
 */
using System.Numerics;

namespace Vesk;

/// <summary>Turns, swells and colours an icon without end. What isn't set stands still.</summary>
public sealed class LoopTweenableUI : Component
{
    readonly List<Tween> loops = [];
    Quaternion rotateBasis;
    Vector3 scaleBasis;
    Color colorBasis;
    bool initialized;

    /// <summary>Full turns in each round about the three axes: 1, -1 or 0.</summary>
    public Vector3 Turns { get; set; }

    /// <summary>Seconds of a turn, and of the pause after it.</summary>
    public float RotateSpeed { get; set; } = 1;
    public float RotateBlank { get; set; }
    public Ease RotateEase { get; set; } = Ease.Linear;

    public Vector3? TargetScale { get; set; }
    public float ScaleAnimeTime { get; set; } = 1;
    public float ScaleAnimeBlank { get; set; }
    public Ease ScaleEase { get; set; } = Ease.Linear;

    public Color? TargetColor { get; set; }
    public float ColorAnimeTime { get; set; } = 1;
    public float ColorAnimeInBlank { get; set; }
    public float ColorAnimeOutBlank { get; set; }
    public Ease ColorEase { get; set; } = Ease.Linear;

    protected override void Start() => BeginRotate();

    /// <summary>Remembers how it looks at rest, once.</summary>
    public void Init()
    {
        // A later call may come in the middle of a swell, and that passing look must not become
        // the resting one.
        if (initialized) return;
        initialized = true;
        (rotateBasis, scaleBasis) = (Transform.Rotation, Transform.LocalScale);
        // White if there is no image at this moment.
        colorBasis = Get<Image>()?.Color ?? Color.White;
    }

    /// <summary>Begins all of it anew.</summary>
    public void BeginRotate()
    {
        Init();
        StopRotate();
        // Turns of (0, 0, -1) gives -360 degrees about Z in RotateSpeed seconds, so a larger
        // RotateSpeed turns more slowly.
        if (Turns != Vector3.Zero)
            Loop(Tweens.Sequence(this).Append(Transform.TurnBy(Turns * 360, RotateSpeed).Ease(RotateEase)).AppendInterval(RotateBlank));
        // The time covers both ways: 1 means half a second to the target and half a second back,
        // before the pause.
        if (TargetScale is { } scale)
            Loop(Tweens.Sequence(this)
                .Append(Transform.ScaleTo(scale, ScaleAnimeTime / 2).Ease(ScaleEase))
                .Append(Transform.ScaleTo(scaleBasis, ScaleAnimeTime / 2).Ease(ScaleEase))
                .AppendInterval(ScaleAnimeBlank));
        if (TargetColor is { } color && Get<Image>() is { } image)
            Loop(Tweens.Sequence(this)
                .Append(image.ColorTo(color, ColorAnimeTime / 2).Ease(ColorEase))
                .AppendInterval(ColorAnimeInBlank)
                .Append(image.ColorTo(colorBasis, ColorAnimeTime / 2))
                .AppendInterval(ColorAnimeOutBlank));
    }

    /// <summary>Leaves it as it is.</summary>
    public void StopRotate()
    {
        foreach (var loop in loops) loop.Kill();
        loops.Clear();
    }

    public void ResetParameter()
    {
        Init();
        (Transform.Rotation, Transform.LocalScale) = (rotateBasis, scaleBasis);
        if (Get<Image>() is { } image) image.Color = colorBasis;
    }

    void Loop(Tween sequence) => loops.Add(sequence.Loop());
}
