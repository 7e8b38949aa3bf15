using System.Collections.Concurrent;

namespace Vesk.Content.People;

/// <summary>The finished parts of all figures. Each is made once and kept on disk for the next run.</summary>
sealed class PartStore(SculptBook book, Anatomy anatomy)
{
    /// <summary>Raise it with every change of the recipes or of how they are followed.</summary>
    const int Version = 2;

    readonly ConcurrentDictionary<string, Lazy<Piece[]>> parts = new();

    public static PartStore Installed { get; } = new(SculptBook.Installed, Anatomy.Installed);

    /// <param name="head">For beards: the head that they grow on.</param>
    /// <param name="far">The version with a tenth of the triangles.</param>
    public Piece[] Get(string name, string? head = null, bool far = false)
    {
        var key = (far ? "far " : "") + name + (head == null ? "" : " on " + head);
        return parts.GetOrAdd(key, _ => new(() => PieceFile.Read(Assets.Cache.GetOrMake("People/Parts/" + key, Version, () => PieceFile.Write(Make(name, head, far)))))).Value;
    }

    Piece[] Make(string name, string? head, bool far)
    {
        var recipes = far ? [.. book[name].Select(FarVersion.Of).OfType<PieceRecipe>()] : book[name];
        var pieces = new Piece[recipes.Length];
        Parallel.For(0, pieces.Length, i => pieces[i] = Sculptor.Make(recipes[i], book, anatomy, head == null ? null : book[head][0].Shape));
        return pieces;
    }
}
