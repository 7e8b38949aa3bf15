using System.Numerics;

namespace Vesk;

/// <summary>A position that can learn a skill.</summary>
public sealed class PrerequisitePosition : Component
{
    public required Image PositionImage { get; init; }

    /// <param name="type">A single flag.</param>
    public void SetUp(SPECIAL_SKILL_POSITION_FLAG type)
    {
        var mark = LocalPositionUtility.GetPositionMark((POSITION_ID)BitOperations.Log2((uint)type));
        (PositionImage.Picture, PositionImage.Rect.SizeDelta) = (mark, mark.Size);
    }
}
