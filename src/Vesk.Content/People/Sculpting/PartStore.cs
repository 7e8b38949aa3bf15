using System.Collections.Concurrent;

namespace Vesk.Content.People;

/// <summary>The finished parts of all figures. Each is made once and kept on disk for the next run.</summary>
sealed class PartStore(SculptBook book, Anatomy anatomy)
{
    /// <summary>Raise it whenever the recipes change, or the way they are followed.</summary>
    const int Version = 10;

    readonly ConcurrentDictionary<string, Lazy<Piece[]>> parts = new();

    public static PartStore Installed { get; } = new(SculptBook.Installed, Anatomy.Installed);

    /// <param name="head">For beards: the head that they grow on.</param>
    public Piece[] Get(string name, string? head = null, Detail detail = Detail.Full)
    {
        var key = (detail == Detail.Full ? "" : $"{detail} ") + name + (head == null ? "" : " on " + head);
        return parts.GetOrAdd(key, _ => new(() => PieceFile.Read(Assets.Cache.GetOrMake("People/Parts/" + key, Version, () => PieceFile.Write(Make(name, head, detail)))))).Value;
    }

    Piece[] Make(string name, string? head, Detail detail)
    {
        var recipes = book[name].Select(recipe => LighterVersion.Of(recipe, detail)).OfType<PieceRecipe>().ToArray();
        var pieces = new Piece[recipes.Length];
        Parallel.For(0, pieces.Length, i => pieces[i] = Sculptor.Make(recipes[i], book, anatomy, head == null ? null : book[head][0].Shape));
        return pieces;
    }
}
