/*
 * Returns a stadium name together with its filtered form.
 */
namespace Vesk.Contract;

public partial class StadiumNameChangeResponse : APIResponse
{
    [Key("name")] public string? Name { get; set; }
    [Key("filtered")] public string? FilteredName { get; set; }
}
