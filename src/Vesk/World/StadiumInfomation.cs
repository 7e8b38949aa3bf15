namespace Vesk;

/// <summary>What the game knows of one stadium. So far only what its music needs.</summary>
public sealed class StadiumInfomation
{
    public Ulid StadiumKey { get; set; }
    public ASSOCIATION_AREA Area { get; set; }
}
