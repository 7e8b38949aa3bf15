using System.Numerics;
using Kiln;

namespace Vesk.Content.People;

enum ToonKind
{
    Cloth,
    Skin,

    /// <summary>Skin that stays light, with a drawn face on it.</summary>
    Face,
    Hair,

    /// <summary>Shaved hair or a beard: no shine.</summary>
    Stubble
}

/// <summary>How a piece of the figure is coloured.</summary>
/// <param name="Texture">Its alpha tells folds, not opacity.</param>
sealed record ToonMaterial(ToonKind Kind, Color Color, Pixels? Texture = null);
