using System.Numerics;

namespace Vesk;

/// <summary>Brings the letters of a label to their places, together or one after another. Animations drive <see cref="Volume"/>.</summary>
public sealed class TmxVertexShifter : Component
{
    /// <summary>Where a letter comes from, seen from its place.</summary>
    public Vector2 ShiftedPos { get; set; } = new(0, -100);

    /// <summary>The colour that it has there.</summary>
    public Color ShiftedCol { get; set; } = Color.Clear;

    /// <summary>From 0, where all are away, to 1, where all are at rest.</summary>
    public float Volume { get; set; } = 1;

    public bool IsSplit { get; set; }

    protected override void LateUpdate()
    {
        var label = Get<Label>()!;
        var share = 1f / Math.Max(1, label.ShownText.Length);
        foreach (var letter in label.Letters)
        {
            var arrived = Math.Clamp(IsSplit ? (Volume - letter.Start * share) / share : Volume, 0, 1);
            letter.Offset = ShiftedPos * (1 - arrived);
            letter.Color = Color.Lerp(ShiftedCol, letter.RestColor, arrived);
        }
    }
}
