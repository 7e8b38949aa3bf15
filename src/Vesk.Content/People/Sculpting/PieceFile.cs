/*
 * Turns finished pieces into bytes and back, so that PartStore can keep them in its cache. Write
 * puts down the number of pieces and then the fields of each one, and Read takes them up in
 * exactly that order. The bytes carry no field names or version of their own, so any change to the
 * order or to a stored type calls for a higher Version in PartStore.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Kiln;

namespace Vesk.Content.People;

/// <summary>The format of finished pieces in the cache.</summary>
static class PieceFile
{
    public static byte[] Write(Piece[] pieces)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(pieces.Length);
        foreach (var piece in pieces)
        {
            writer.Write(piece.Material);
            writer.Write(piece.SkinShare);
            writer.Write(piece.IsBeard);
            // An empty text stands for no fixed colour; Read turns it back into null.
            writer.Write(piece.Color?.ToHex() ?? "");
            Put(piece.Positions);
            Put(piece.Normals);
            Put(piece.Uvs);
            Put(piece.Openness);
            Put(piece.Weights);
            Put(piece.Corners);
        }
        writer.Flush();
        return stream.ToArray();

        void Put<T>(T[] values) where T : unmanaged
        {
            writer.Write(values.Length);
            // Copies the values as they lie in memory, after their count: two Vector3 take 4 + 24
            // bytes. An empty array is just a count of 0.
            writer.Write(MemoryMarshal.AsBytes(values.AsSpan()));
        }
    }

    public static Piece[] Read(byte[] file)
    {
        using var reader = new BinaryReader(new MemoryStream(file));
        var pieces = new Piece[reader.ReadInt32()];
        for (var i = 0; i < pieces.Length; i++)
            pieces[i] = new()
            {
                Material = reader.ReadString(),
                SkinShare = reader.ReadSingle(),
                IsBeard = reader.ReadBoolean(),
                Color = reader.ReadString() is { Length: > 0 } color ? Color.Hex(color) : null,
                Positions = Get<Vector3>(),
                Normals = Get<Vector3>(),
                Uvs = Get<Vector2>(),
                Openness = Get<float>(),
                Weights = Get<BoneWeights>(),
                Corners = Get<int>()
            };
        return pieces;

        T[] Get<T>() where T : unmanaged
        {
            var values = new T[reader.ReadInt32()];
            // Fills the new array directly from the stream, and throws if the file ends too early.
            reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(values.AsSpan()));
            return values;
        }
    }
}
