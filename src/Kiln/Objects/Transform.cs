/*
 * Holds a place relative to the parent actor and works out the world matrix from it on demand. A
 * setter that changes something calls MarkChanged, which drops the cached matrix here and in all
 * descendants through Forget, then calls Changed on this transform alone. The other world
 * properties are computed through the parent chain at each read, and their setters convert to
 * local values.
 */
using System.Numerics;

namespace Kiln;

/// <summary>An actor's position, rotation and scale: left-handed, y up, +z north, metres.</summary>
public class Transform
{
    Vector3 position;
    Quaternion rotation = Quaternion.Identity;
    Vector3 scale = Vector3.One;
    Matrix4x4 toWorld;
    bool isClean;

    public Actor Actor { get; internal set; } = null!;

    /// <summary>Grows with every change of this transform or of one above it.</summary>
    public int Version { get; private set; }

    public Transform? Parent => Actor.Parent?.Transform;

    public virtual Vector3 LocalPosition
    {
        get => position;
        set
        {
            if (position == value) return;
            position = value;
            MarkChanged();
        }
    }

    public Quaternion LocalRotation
    {
        get => rotation;
        set
        {
            if (rotation == value) return;
            rotation = value;
            MarkChanged();
        }
    }

    public Vector3 LocalScale
    {
        get => scale;
        set
        {
            if (scale == value) return;
            scale = value;
            MarkChanged();
        }
    }

    /// <summary>Rotation in degrees: first about z, then x, then y.</summary>
    public Vector3 LocalAngles
    {
        get => Angles.FromRotation(LocalRotation);
        set => LocalRotation = Angles.ToRotation(value);
    }

    /// <summary>
    /// Vectors are rows here, so the leftmost factor acts first: scale, rotation, translation. It
    /// reads the LocalPosition property, not the field, because a RectTransform derives its
    /// position from anchors.
    /// </summary>
    public Matrix4x4 LocalMatrix =>
        Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(rotation) * Matrix4x4.CreateTranslation(LocalPosition);

    public Matrix4x4 ToWorld
    {
        get
        {
            if (isClean) return toWorld;
            toWorld = Parent is { } parent ? LocalMatrix * parent.ToWorld : LocalMatrix;
            isClean = true;
            return toWorld;
        }
    }

    /// <summary>
    /// A matrix without an inverse, as with a scale of zero on one axis, yields the identity, so
    /// points pass through unchanged.
    /// </summary>
    public Matrix4x4 FromWorld => Matrix4x4.Invert(ToWorld, out var inverse) ? inverse : Matrix4x4.Identity;

    public Vector3 Position
    {
        get => ToWorld.Translation;
        set => LocalPosition = Parent?.WorldToLocal(value) ?? value;
    }

    public Quaternion Rotation
    {
        // The right factor of a quaternion product acts first: its own rotation, then the
        // parent's.
        get => Parent is { } parent ? parent.Rotation * LocalRotation : LocalRotation;
        set => LocalRotation = Parent is { } parent ? Quaternion.Inverse(parent.Rotation) * value : value;
    }

    /// <summary>
    /// Multiplies axis by axis and ignores rotation: under a parent scaled 2, 1, 1, a child turned
    /// by 90 degrees still reports 2 for its own x.
    /// </summary>
    public Vector3 WorldScale => Parent is { } parent ? parent.WorldScale * LocalScale : LocalScale;

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 LocalToWorld(Vector3 point) => Vector3.Transform(point, ToWorld);

    public Vector3 WorldToLocal(Vector3 point) => Vector3.Transform(point, FromWorld);

    public void LookAt(Vector3 target, Vector3? up = null)
    {
        var direction = target - Position;
        // Within a millionth of a metre of the target there is no usable direction, so the
        // rotation is kept.
        if (direction.LengthSquared() > 1e-12f) Rotation = Angles.Looking(direction, up ?? Vector3.UnitY);
    }

    /// <summary>Turns it further about its own axes, in degrees.</summary>
    public void Turn(Vector3 degrees) => LocalRotation *= Angles.ToRotation(degrees);

    public virtual void TakePlaceOf(Transform other)
    {
        LocalPosition = other.LocalPosition;
        LocalRotation = other.LocalRotation;
        LocalScale = other.LocalScale;
    }

    /// <summary>Reports that this transform, and with it everything below, has changed.</summary>
    internal void MarkChanged()
    {
        Forget();
        Changed();
    }

    /// <summary>Drops what was computed from the old place, here and below.</summary>
    private protected virtual void Forget()
    {
        Version++;
        isClean = false;
        var children = Actor.ChildList;
        // Goes down even where the matrix is already dropped, because Version must grow with each
        // change above.
        for (var i = 0; i < children.Count; i++) children[i].Transform.Forget();
    }

    private protected virtual void Changed()
    {
    }
}
