namespace Vesk.Server;

/// <summary>A user's street teams and elevens, the newest last. One of each kind is active.</summary>
sealed class Teams
{
    public List<Team> Street { get; set; } = [];
    public List<Team> Eleven { get; set; } = [];

    public List<Team> Of(DECK_TYPE type) => type switch
    {
        DECK_TYPE.Challenger => Street,
        DECK_TYPE.Game11 => Eleven,
        _ => throw new Refusal(ERROR_CODE.UserDeckIsNotFound),
    };

    internal sealed class Team
    {
        public Ulid Key { get; set; }
        public string Name { get; set; } = "";
        public DateTime Created { get; set; }
        public bool IsActive { get; set; }
        public int Formation { get; set; }

        /// <summary>In an eleven, substitutes come after the starting players.</summary>
        public List<Member> Members { get; set; } = [];
    }

    /// <param name="Key">The user's, or the friend player's.</param>
    internal sealed record Member(DUEL_PLAYER_TYPE Type, Ulid Key);
}
