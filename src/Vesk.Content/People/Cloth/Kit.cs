namespace Vesk.Content.People;

/// <summary>Colours and pattern of a club's clothes. Colours are written "#RRGGBB".</summary>
sealed record Kit(ShirtColors Shirt, ShortsColors Shorts, SocksColors Socks);

/// <param name="Alt">Colour of the pattern.</param>
/// <param name="Edge">A line round numbers and letters.</param>
sealed record ShirtColors(string Base, string Alt, string Trim, string Pattern, string Number, string? Edge = null);

sealed record ShortsColors(string Base, string Stripe);

/// <param name="Bands">Rings below the cuff.</param>
sealed record SocksColors(string Base, string Cuff, int Bands = 0);

sealed record ShoeColors(string Base, string Line, string Sole);

sealed record GloveColors(string Back, string Palm, string Accent);

/// <summary>What is printed on one footballer's clothes. Shirts without a number bear no crest either.</summary>
/// <param name="IsStar">One of the very best: a star over the crest, a golden band on the sleeve.</param>
public sealed record Print(int Number = 0, string Name = "", bool IsStar = false)
{
    public static readonly Print None = new();
}
