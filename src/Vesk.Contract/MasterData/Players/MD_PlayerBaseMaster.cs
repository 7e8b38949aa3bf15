namespace Vesk.Contract;

/// <summary>A footballer as a person; the cards of the same person are rows of <see cref="MD_PlayerMaster"/>.</summary>
public partial class MD_PlayerBaseMaster : PlayerCoreBase, IMasterDataInterface
{
    [Key("nationality_area")] public ASSOCIATION_AREA NationalityArea { get; set; }
}
