/*
 * Holds the key and name that StadiumSimpleInfo and StadiumBase share.
 */
namespace Vesk.Contract;

public abstract partial class StadiumCoreBase
{
    [Key("stadium_key")] public Ulid StadiumKey { get; set; }
    [Key("name")] public string? Name { get; set; }
}
