/*
 * Keeps shader values in a list that is searched by name; an entry holds either a vector or an
 * object, such as a texture or a matrix. The public Set overloads widen numbers to a Vector4 and
 * lead to the private one, which replaces an entry of the same name, so a name has one value at
 * most, whatever its type. Changes end in Changed, which raises Version and drops the cached array
 * of textures.
 */
using System.Numerics;

namespace Kiln;

/// <summary>Named shader values: a material's, a shader's defaults, or those for everything that is drawn (<see cref="Everywhere"/>).</summary>
public sealed class MaterialValues
{
    readonly List<Entry> entries = [];
    Texture[]? textures;

    /// <summary>Used where neither the material nor its shader has a value.</summary>
    public static MaterialValues Everywhere { get; } = new();

    /// <summary>Grows with every change.</summary>
    internal long Version { get; private set; }

    public MaterialValues Set(string name, float value) => Set(name, new Vector4(value, 0, 0, 0));

    public MaterialValues Set(string name, Vector2 value) => Set(name, new Vector4(value, 0, 0));

    public MaterialValues Set(string name, Vector3 value) => Set(name, new Vector4(value, 0));

    public MaterialValues Set(string name, Color value) => Set(name, (Vector4)value);

    public MaterialValues Set(string name, Vector4 value) => Set(new(name, value, null));

    public MaterialValues Set(string name, Matrix4x4 value) => Set(new(name, default, value));

    /// <summary>Null removes the texture.</summary>
    public MaterialValues Set(string name, Texture? value)
    {
        if (value != null) return Set(new(name, default, value));
        // Removes the entry even if it holds a number, and counts as a change only if there was
        // one.
        if (entries.RemoveAll(entry => entry.Name == name) > 0) Changed();
        return this;
    }

    public bool Has(string name) => IndexOf(name) >= 0;

    public Vector4 GetVector(string name) => IndexOf(name) is >= 0 and var at ? entries[at].Vector : default;

    public Texture? GetTexture(string name) => IndexOf(name) is >= 0 and var at ? entries[at].Object as Texture : null;

    /// <summary>
    /// The result tells a missing name from one whose value is zero, which GetVector can't.
    /// </summary>
    internal bool TryGet(string name, out Vector4 vector, out object? thing)
    {
        var at = IndexOf(name);
        (vector, thing) = at < 0 ? default : (entries[at].Vector, entries[at].Object);
        return at >= 0;
    }

    /// <summary>Also changes when one of its textures shows something else.</summary>
    internal long VersionWithTextures
    {
        get
        {
            // With an own version of 3 and textures at 5 and 2, the result is 10.
            var version = Version;
            foreach (var texture in Textures) version += texture.Version;
            return version;
        }
    }

    /// <summary>
    /// Collected on first use after a change and then kept. A texture set under two names appears
    /// twice.
    /// </summary>
    internal Texture[] Textures => textures ??= [.. entries.Select(entry => entry.Object).OfType<Texture>()];

    internal void TakeFrom(MaterialValues other)
    {
        // The entries are copied, so later changes to one side don't reach the other, though both
        // refer to the same textures.
        entries.Clear();
        entries.AddRange(other.entries);
        Changed();
    }

    MaterialValues Set(Entry entry)
    {
        // Setting an equal value leaves Version alone. Matrices are compared by content although
        // they are boxed, because the record's equality calls Equals.
        var at = IndexOf(entry.Name);
        if (at < 0) entries.Add(entry);
        else if (entries[at] == entry) return this;
        else entries[at] = entry;
        Changed();
        return this;
    }

    void Changed()
    {
        textures = null;
        Version++;
    }

    int IndexOf(string name)
    {
        for (var i = 0; i < entries.Count; i++)
            if (entries[i].Name == name) return i;
        return -1;
    }

    readonly record struct Entry(string Name, Vector4 Vector, object? Object);
}
