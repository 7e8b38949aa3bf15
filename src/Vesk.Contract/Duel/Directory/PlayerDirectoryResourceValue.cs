/*
 * Holds a banner string under the same key that PlayerDirectoryProgressInfoValue uses for its own.
 */
namespace Vesk.Contract;

public partial class PlayerDirectoryResourceValue
{
    [Key("banner")] public string? Banner { get; set; }
}
