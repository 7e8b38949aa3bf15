/*
 * Carries the image of a formation as a nullable string.
 */
namespace Vesk.Contract;

public partial class FormationResource
{
    [Key("img")] public string? Image { get; set; }
}
