using System.Buffers.Binary;

namespace Vesk.Social;

/// <content>Converts user ids to the 13 characters that friends exchange, and back.</content>
sealed partial class FollowersController
{
    const int CodeLength = 13;

    public static string ConvertIDToString(long id)
    {
        var bytes = new byte[sizeof(long)];
        BinaryPrimitives.WriteInt64BigEndian(bytes, id);
        return Base32.Encode(bytes);
    }

    /// <summary>Anything after a complete code is ignored.</summary>
    public static (long Id, bool Ok) ConvertStrToID(string str)
    {
        if (str.Length < CodeLength) return default;
        try
        {
            return (BinaryPrimitives.ReadInt64BigEndian(Base32.Decode(str)), true);
        }
        catch (InvalidOperationException)
        {
            // A character that no code has.
            return default;
        }
    }
}
