using System.Numerics;

namespace Vesk.Content.People;

/// <summary>A figure in one moment of a motion, in metres.</summary>
sealed record PosedFigure(IReadOnlyList<PosedPiece> Pieces, Vector3 HeadCentre);

sealed class PosedPiece
{
    /// <param name="bones">The transformation of each bone from the figure at rest.</param>
    public PosedPiece(Piece piece, ToonMaterial material, Pixels? texture, Matrix4x4[] bones)
    {
        (Piece, Material, Texture) = (piece, material, texture);
        Positions = new Vector3[piece.Positions.Length];
        Normals = new Vector3[Positions.Length];
        for (var i = 0; i < Positions.Length; i++)
        {
            var (a, b, c, d, shares) = piece.Weights[i];
            var m = bones[a] * shares.X;
            if (shares.Y > 0) m += bones[b] * shares.Y;
            if (shares.Z > 0) m += bones[c] * shares.Z;
            if (shares.W > 0) m += bones[d] * shares.W;
            Positions[i] = Vector3.Transform(piece.Positions[i], m);
            Normals[i] = Vector3.Normalize(Vector3.TransformNormal(piece.Normals[i], m));
        }
    }

    public Piece Piece { get; }
    public ToonMaterial Material { get; }

    /// <summary>The alpha of cloth holds folds, not opacity.</summary>
    public Pixels? Texture { get; }

    public Vector3[] Positions { get; }
    public Vector3[] Normals { get; }
}
