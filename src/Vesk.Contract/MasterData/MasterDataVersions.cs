/*
 * Lists the versions of the master tables, with one hash string beside them.
 */
namespace Vesk.Contract;

public partial class MasterDataVersions
{
    [Key("hash")] public string? MasterDataHash { get; set; }
    [Key("vers")] public MasterDataVersion[]? VersionList { get; set; }
}
