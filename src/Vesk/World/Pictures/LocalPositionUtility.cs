namespace Vesk;

/// <summary>What the positions on the pitch are called, and their marks. The letters depend on the language.</summary>
public static partial class LocalPositionUtility
{
    /// <summary>Turns an unknown position into none, since the server may have more of them.</summary>
    public static POSITION_ID ConvertPositionID(POSITION_ID position) => position is >= POSITION_ID.ST and <= POSITION_ID.GK ? position : POSITION_ID.None;

    /// <summary>Abbreviated, in the game's language; empty for none.</summary>
    public static string GetPositionName(POSITION_ID position) => GameText.GetText(GetPositionResouce(position));

    /// <summary>The whole word, such as "Goalkeeper"; empty for none.</summary>
    public static string GetPositionWord(POSITION_ID position) =>
        GetPositionResouce(position) is { Length: > 0 } known ? GameText.GetText("Label_PositionName_" + known) : "";

    /// <summary>Such as "CDM", the same in every language; empty for none.</summary>
    public static string GetPositionResouce(POSITION_ID position) => ConvertPositionID(position) is var known && known != POSITION_ID.None ? known.ToString() : "";

    /// <summary>The abbreviation on a plate in the position's colour.</summary>
    public static Picture GetPositionMark(POSITION_ID position) => Draw.Position(position, GetPositionName(position));

    public static Picture? GetPositionIconSmall(POSITION_ID position) => Load("PositionIconSmallCircle", "Icon_", position);

    public static Picture? GetPositionIconBig(POSITION_ID position) => Load("PositionIconBigCircle", "icon_", position);

    /// <summary>The cloth of a flag.</summary>
    public static Picture? GetPositionBanner(POSITION_ID position) => Load("PositionBannerIcon", "Positionflag_Icon_Flag", position);

    static Picture? Load(string folder, string prefix, POSITION_ID position)
    {
        var language = Language.GetPositionIconLanguagePrefix();
        return Assets.Load<Picture>($"Position/{folder}/{language}/{prefix}{position.ToString().ToLowerInvariant()}_{language}");
    }
}
