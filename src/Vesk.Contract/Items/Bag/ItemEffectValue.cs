namespace Vesk.Contract;

/// <summary>What an item does. The meaning of the four values depends on the type of the item.</summary>
public partial class ItemEffectValue
{
    [Key("val1")] public int Value1 { get; set; }
    [Key("val2")] public int Value2 { get; set; }
    [Key("val3")] public int Value3 { get; set; }
    [Key("val4")] public int Value4 { get; set; }
    [Key("rate")] public double Rate { get; set; }
    [Key("minute")] public double Minute { get; set; }

    // How each type of item reads its values.

    /// <summary>The energy colour that a duel item raises.</summary>
    public POWER_TYPE PowerType => (POWER_TYPE)Value1;

    /// <summary>The position of a position flag.</summary>
    public POSITION_ID PositionId => (POSITION_ID)Value1;

    /// <summary>The room that an extension adds, or the check-ins that a booster lasts for.</summary>
    public int Count => Value1;

    /// <summary>The country of a country flag.</summary>
    public NATIONALITY_ID CountryId => (NATIONALITY_ID)Value1;

    /// <summary>The rank of a check-in booster.</summary>
    public ITEM_RANK_COLOR RankColor => (ITEM_RANK_COLOR)Value2;

    /// <summary>The size of a check-in booster.</summary>
    public ITEM_SIZE_ID SizeId => (ITEM_SIZE_ID)Value3;

    /// <summary>The coins that a check-in booster grants.</summary>
    public int Coin => Value4;
}
