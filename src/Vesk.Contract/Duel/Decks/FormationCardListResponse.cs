/*
 * Answers with formation cards; a null list is allowed by the type.
 */
namespace Vesk.Contract;

public partial class FormationCardListResponse : APIResponse
{
    [Key("cards")] public FormationCardValue[]? CardList { get; set; }
}
