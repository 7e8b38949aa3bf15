using System.Numerics;

namespace Vesk.Map;

/// <content>What a tap on the map chooses.</content>
sealed partial class ZRMapMain
{
    void Tap(Vector2 place)
    {
    }
}
