using System.Buffers.Binary;

namespace Vesk.Social;

/// <content>A user's number as the 13 letters that friends give one another.</content>
sealed partial class FollowersController
{
    const int CodeLength = 13;

    public static string ConvertIDToString(long id)
    {
        var bytes = new byte[sizeof(long)];
        BinaryPrimitives.WriteInt64BigEndian(bytes, id);
        return Base32.Encode(bytes);
    }

    /// <summary>What follows a whole code is ignored.</summary>
    public static (long Id, bool Ok) ConvertStrToID(string str)
    {
        if (str.Length < CodeLength) return default;
        try
        {
            return (BinaryPrimitives.ReadInt64BigEndian(Base32.Decode(str)), true);
        }
        catch (InvalidOperationException)
        {
            // A letter that no code has.
            return default;
        }
    }
}
