namespace Vesk.Contract;

/// <summary>One of a user's teams, without its members.</summary>
public partial class DeckBaseValue
{
    /// <summary>Empty in a deck that is still to be created.</summary>
    [Key("key")] public Ulid DeckKey { get; set; }

    [Key("type")] public DECK_TYPE DeckType { get; set; }
    [Key("name")] public string? DeckName { get; set; }
    [Key("create")] public DateTime CreateTime { get; set; }
    [Key("active")] public bool ActiveDeck { get; set; }

    /// <summary>0 in street decks.</summary>
    [Key("formation")] public int FormationId { get; set; }
}
