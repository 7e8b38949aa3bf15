using Kiln;

namespace Vesk.Content.People;

/// <summary>Keeps the ring of light in the hair centred on the head as it moves.</summary>
sealed class HairShine : Component
{
    public required Renderer Hair { get; init; }
    public required Transform Head { get; init; }

    protected override void LateUpdate()
    {
        var centre = Head.LocalToWorld(Figures.HeadCentre - Anatomy.Installed.Bones[Anatomy.Installed["Head"]].Place);
        foreach (var material in Hair.Materials) material?.Set("_HeadCenter", centre);
    }
}
