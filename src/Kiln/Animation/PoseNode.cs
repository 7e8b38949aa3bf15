/*
 * Mixes position, rotation and scale separately, so a clip can move one and leave the others
 * alone. In a frame, Begin returns each part to its rest, Add averages clips into the open layer,
 * EndLayer blends that layer over the value so far, and Apply writes the result to the transform.
 */
using System.Numerics;

namespace Kiln;

/// <summary>A node's state while a pose is being mixed.</summary>
sealed class PoseNode(string path, Transform transform)
{
    Part<Vector3> position;
    Part<Quaternion> rotation;
    Part<Vector3> scale;

    public string Path => path;

    public void Begin()
    {
        position.Begin();
        rotation.Begin();
        scale.Begin();
    }

    public void Add(NodeTrack track, float time, float weight)
    {
        if (track.Positions.Length > 0) Add(ref position, transform.LocalPosition, track.Positions.At(time), weight, static (a, b, t) => Vector3.Lerp(a, b, t));
        if (track.Rotations.Length > 0) Add(ref rotation, transform.LocalRotation, track.Rotations.At(time), weight, Quaternion.Lerp);
        if (track.Scales.Length > 0) Add(ref scale, transform.LocalScale, track.Scales.At(time), weight, static (a, b, t) => Vector3.Lerp(a, b, t));
    }

    /// <param name="share">Blend per unit of clip weight.</param>
    public void EndLayer(float share)
    {
        position.EndLayer(share, static (a, b, t) => Vector3.Lerp(a, b, t));
        rotation.EndLayer(share, Quaternion.Lerp);
        scale.EndLayer(share, static (a, b, t) => Vector3.Lerp(a, b, t));
    }

    public void Apply()
    {
        // The mixer keeps its nodes across frames, so the actor may have been destroyed meanwhile.
        if (!transform.Actor.IsAlive()) return;
        if (position.IsKnown) transform.LocalPosition = position.Value;
        if (rotation.IsKnown) transform.LocalRotation = rotation.Value;
        if (scale.IsKnown) transform.LocalScale = scale.Value;
    }

    static void Add<T>(ref Part<T> part, T now, T value, float weight, Func<T, T, float, T> blend)
    {
        // The rest is read once, when a track first touches this part; read later, it would pick
        // up an animated pose.
        if (!part.IsKnown) (part.Rest, part.Value, part.IsKnown) = (now, now, true);
        part.Weight += weight;
        // A running weighted average: 0 at weight 1, then 10 at weight 3, blends by 3/4 and gives
        // 7.5.
        part.Layer = part.Weight == weight ? value : blend(part.Layer, value, weight / part.Weight);
    }

    struct Part<T>
    {
        /// <summary>Where it was before any clip moved it.</summary>
        public T Rest;

        public T Value;
        public T Layer;
        public float Weight;
        public bool IsKnown;

        public void Begin() => (Value, Weight) = (Rest, 0);

        public void EndLayer(float share, Func<T, T, float, T> blend)
        {
            // With two clips of weight 1 and only one moving this part, share is 0.5 and the layer
            // counts half.
            if (Weight > 0 && share > 0) Value = blend(Value, Layer, MathF.Min(1, Weight * share));
            // Cleared even when the mask left this node out, or the next layer would average with
            // this one.
            Weight = 0;
        }
    }
}
