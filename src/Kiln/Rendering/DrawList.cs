/*
 * Gathers the items that a camera draws, each pointing to a range in one shared list of instances.
 * Fill skips renderers that are off the camera's layers or out of its view and calls AddTo on the
 * others, which come back through Add to be split into mesh parts and shader passes. Along the way
 * ids and versions flow into the fingerprint, by which an unchanged picture can be recognised.
 * Items sorts at its first reading after a Clear and not again, so finish adding before reading
 * it.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Kiln;

/// <summary>What one camera draws in one frame.</summary>
sealed class DrawList
{
    readonly List<Instance> instances = [];
    DrawItem[] items = new DrawItem[64];
    /// <summary>
    /// Runs parallel to the items: the same index belongs together, and both arrays grow and are
    /// sorted as one.
    /// </summary>
    ulong[] keys = new ulong[64];
    Vector3 eye;
    Vector3 look;
    ShaderReplacement? replacement;
    /// <summary>
    /// Replaces every material, even a missing one, and keeps the sky out. Clear leaves it set, so
    /// use a fresh list for each covered drawing.
    /// </summary>
    Material? cover;
    bool isSorted;

    public int Count { get; private set; }

    /// <summary>The camera's axes, for things that always face it.</summary>
    public Vector3 Right { get; private set; }

    public Vector3 Up { get; private set; }

    /// <summary>The same number twice means the same picture.</summary>
    public Fingerprint Fingerprint { get; private set; }

    /// <summary>Whether something in it moves by itself.</summary>
    public bool IsMoving { get; private set; }

    public ReadOnlySpan<DrawItem> Items
    {
        get
        {
            if (!isSorted) Array.Sort(keys, items, 0, Count);
            isSorted = true;
            return items.AsSpan(0, Count);
        }
    }

    public void Fill(Camera camera, IReadOnlyList<Renderer> renderers, Fingerprint start)
    {
        // The camera's own place and angle aren't mixed into the fingerprint here; only the start
        // value can carry them.
        Clear(start);
        (eye, look, replacement) = (camera.Transform.Position, camera.Transform.Forward, camera.Replacement);
        (Right, Up) = (camera.Transform.Right, camera.Transform.Up);
        var frustum = new Frustum(camera.ToClip);
        for (var i = 0; i < renderers.Count; i++)
        {
            var renderer = renderers[i];
            // What is skipped here leaves no trace in the fingerprint, so changes out of view
            // don't alter it.
            if (!camera.Layers.Contains(renderer.Actor.Layer) || !frustum.Sees(renderer.Bounds)) continue;
            Fingerprint = Fingerprint.With(renderer.Id).With(renderer.Version);
            renderer.AddTo(this);
        }
        if (cover == null && camera is { Clear: CameraClear.Sky, Sky: { } sky }) AddSky(sky);
    }

    /// <summary>One renderer alone, all in one material.</summary>
    public void Fill(Camera camera, Renderer renderer, Material material)
    {
        cover = material;
        Fill(camera, [renderer], Fingerprint.Start);
    }

    /// <summary>A single renderer, independent of any camera.</summary>
    public DrawItem[] Only(Renderer renderer)
    {
        Clear(Fingerprint.Start);
        renderer.AddTo(this);
        // The copy outlives the next Clear, but its instance ranges still refer to this list and
        // don't.
        return Items.ToArray();
    }

    /// <summary>A whole mesh in one material.</summary>
    public DrawItem[] Only(Mesh mesh, Material material)
    {
        Clear(Fingerprint.Start);
        instances.Add(Instance.AtOrigin);
        // These items bypass the list: Count stays 0 and nothing is sorted. All passes share the
        // one instance at index 0.
        return [.. material.MorePasses.Prepend(material.Shader).Select(pass => new DrawItem(mesh, 0, material, pass, 0, 1))];
    }

    public void Add(Renderer renderer, Mesh mesh, Instance instance)
    {
        instances.Add(instance);
        Add(renderer, mesh, instances.Count - 1, 1);
    }

    public void Add(Renderer renderer, Mesh mesh, ReadOnlySpan<Instance> many)
    {
        if (many.IsEmpty) return;
        var first = instances.Count;
        // Copies the instances, so the caller may reuse its array, as ParticleRenderer does.
        instances.AddRange(many);
        Add(renderer, mesh, first, many.Length);
    }

    /// <summary>
    /// The span looks straight into the list's storage, so don't hold it while instances are added
    /// or cleared.
    /// </summary>
    public ReadOnlySpan<Instance> InstancesOf(in DrawItem item) =>
        CollectionsMarshal.AsSpan(instances).Slice(item.FirstInstance, item.InstanceCount);

    void Clear(Fingerprint start)
    {
        // Drops references to meshes and materials from the last use; old keys are harmless, as
        // only the first Count are read.
        Array.Clear(items, 0, Count);
        instances.Clear();
        (Count, IsMoving, isSorted, Fingerprint) = (0, false, false, start);
    }

    void AddSky(Material sky)
    {
        instances.Add(Instance.AtOrigin);
        Fingerprint = Fingerprint.With(sky.Id).With(sky.Version);
        Add(new(Meshes.Box, 0, sky, sky.Shader, instances.Count - 1, 1), 0);
    }

    void Add(Renderer renderer, Mesh mesh, int first, int count)
    {
        if (!mesh.IsFine) return;
        Fingerprint = Fingerprint.With(mesh.Id).With(mesh.Version);
        // Measured along the view direction to the centre of the whole renderer, so a batch of
        // particles is sorted as one item.
        var distance = Vector3.Dot(renderer.Bounds.Center - eye, look);
        var materials = renderer.Materials;
        // Parts without a material, and materials without a part, are passed over.
        for (var part = 0; part < mesh.Parts.Length && part < materials.Length; part++)
        {
            if ((cover ?? materials[part]) is not { } material) continue;
            Fingerprint = Fingerprint.With(material.Id).With(material.Version);
            var item = new DrawItem(mesh, part, material, material.Shader, first, count);
            if (replacement is { } other)
            {
                // A replacement draws a matching part once, with its own shader, and leaves out
                // the material's further passes.
                if (material.Shader.Tag == other.Tag) Add(item with { Pass = other.Shader }, distance);
                continue;
            }
            Add(item, distance);
            foreach (var pass in material.MorePasses) Add(item with { Pass = pass }, distance);
        }
    }

    void Add(in DrawItem item, float distance)
    {
        if (Count == items.Length)
        {
            Array.Resize(ref items, Count * 2);
            Array.Resize(ref keys, Count * 2);
        }
        // Must come before Count goes up, as the key of a transparent item contains it.
        keys[Count] = KeyOf(item, distance);
        items[Count++] = item;
        IsMoving |= item.Pass.MovesByItself;
    }

    /// <summary>
    /// Sorts by queue. Within it, opaque items go roughly from near to far, so that hidden ones cost little but equal ones stay
    /// together; transparent ones go from far to near.
    /// </summary>
    ulong KeyOf(in DrawItem item, float distance)
    {
        var queue = Math.Clamp(item.Queue, 0, 0xffff);
        // Negative floats would break the bit order used below, so anything behind the camera
        // counts as 0.
        distance = MathF.Max(0, distance);
        // Bits of non-negative floats rise with their value, so inverting them puts far items
        // first: 8 m gives 0xBEFFFFFF, which sorts before 0xBFFFFFFF for 2 m. The low 16 bits keep
        // equal distances in the order they were added.
        if (queue > 2500 && item.Pass.Blend != Blend.None) return (ulong)queue << 48 | (ulong)~BitConverter.SingleToUInt32Bits(distance) << 16 | (uint)Count & 0xffff;
        // Steps that double in width: 3 m up to just under 7 m all give 2, and 7 m gives 3.
        var near = (ulong)Math.Clamp(MathF.Log2(distance + 1), 0, 15);
        // From the top: 16 bits of queue, 4 of distance, 10 of pass, 14 of material, 14 of mesh
        // and 6 of part. Ids are cut to fit, so materials 1 and 16385 look alike here; GoesWith
        // compares the real objects.
        return (ulong)queue << 48 | near << 44 | ((ulong)item.Pass.Id & 0x3ff) << 34 | ((ulong)item.Material.Id & 0x3fff) << 20 | ((ulong)item.Mesh.Id & 0x3fff) << 6 | (ulong)item.Part & 0x3f;
    }
}

/// <summary>A part of a mesh, in one or many places, drawn by one shader.</summary>
readonly record struct DrawItem(Mesh Mesh, int Part, Material Material, Shader Pass, int FirstInstance, int InstanceCount)
{
    /// <summary>
    /// Depends on the pass too, so passes of one part can end up in different queues.
    /// </summary>
    public int Queue => Material.QueueOf(Pass);

    /// <summary>Whether both can be drawn in one go.</summary>
    public bool GoesWith(in DrawItem other) =>
        Mesh == other.Mesh && Part == other.Part && Material == other.Material && Pass == other.Pass;
}
