/*
 * Swaps the face's mesh for the closed one and back, in a loop that runs while the component is
 * active; open holds the mesh to return to.
 */
using Kiln;

namespace Vesk.Content.People;

/// <summary>Shuts the eyes for a moment every few seconds.</summary>
sealed class Blinking : Component
{
    const double Shut = 0.12;

    Mesh? open;

    public required SkinnedMeshRenderer Face { get; init; }

    /// <summary>The face with shut eyes.</summary>
    public Mesh? Closed { get; set; }

    protected override void OnEnable() => RunWhileActive(Blink);

    protected override void OnDisable() => Open();

    async Task Blink()
    {
        while (true)
        {
            await Seconds(3 + 2 * Random.Shared.NextDouble());
            if (Closed == null || Face.Mesh == null) continue;
            (open, Face.Mesh) = (Face.Mesh, Closed);
            await Seconds(Shut);
            Open();
        }
    }

    void Open()
    {
        // Leaves a mesh alone that was set during the blink. OnDisable calls this too, or a blink
        // cut short would leave the eyes shut.
        if (open != null && Face.Mesh == Closed) Face.Mesh = open;
        open = null;
    }
}
