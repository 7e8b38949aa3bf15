using System.Numerics;
using Kiln;

namespace Vesk.Content;

/// <summary>A battle field: pitch, stands and two places for goals at z +32 and -32.</summary>
public sealed class SoccerStage : Component
{
    public required Material Sky { get; init; }

    /// <summary>The tint of people and goals.</summary>
    public required Color Tint { get; init; }

    public required Actor Audience { get; init; }
    public required Actor EmptySeats { get; init; }

    public bool IsFull
    {
        get => Audience.ActiveSelf;
        set => (Audience.ActiveSelf, EmptySeats.ActiveSelf) = (value, !value);
    }

    /// <summary>Sets a camera up for this stage: with its sky, and with a sun of its own, which <see cref="LightFrom"/> moves.</summary>
    public void Show(Camera camera)
    {
        (camera.Clear, camera.Sky, camera.Near, camera.Far) = (CameraClear.Sky, Sky, 0.1f, 300);
        camera.Lighting = new() { SunColor = Lighting.Everywhere.SunColor, Ambient = Lighting.Everywhere.Ambient };
    }

    /// <summary>Puts the sun behind a camera and to its left, so that no face is dark, wherever it looks.</summary>
    public static void LightFrom(Camera camera, Vector3 direction)
    {
        if (camera.Lighting == null || direction with { Y = 0 } == default) return;
        var turn = Angles.Looking(direction with { Y = 0 }, Vector3.UnitY);
        camera.Lighting.TowardsSun = Vector3.Transform(new(-0.42f, 0.68f, -0.6f), turn);
    }
}
