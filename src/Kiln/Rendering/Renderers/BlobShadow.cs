using System.Numerics;

namespace Kiln;

/// <summary>A soft dark disc on the ground below its actor.</summary>
public sealed class BlobShadow : Renderer
{
    static readonly Material shared = new(Shaders.Blob);

    float radius = 0.4f;
    float ground;

    public BlobShadow() => Material = shared;

    /// <summary>In metres of its actor.</summary>
    public float Radius
    {
        get => radius;
        set
        {
            radius = value;
            Changed();
        }
    }

    /// <summary>How high the ground lies in the world.</summary>
    public float Ground
    {
        get => ground;
        set
        {
            ground = value;
            Changed();
        }
    }

    public override Bounds Bounds => Meshes.Floor.Bounds.Transformed(Place);

    Matrix4x4 Place
    {
        get
        {
            var (size, at) = (radius * Transform.WorldScale.X, Transform.Position);
            return Matrix4x4.CreateScale(size * 2) * Matrix4x4.CreateTranslation(at.X, ground + size * 0.01f, at.Z);
        }
    }

    internal override void AddTo(DrawList list) => list.Add(this, Meshes.Floor, Instance.Of(Place, Tint));
}
