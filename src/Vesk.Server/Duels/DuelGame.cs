namespace Vesk.Server;

/// <summary>The game that a user is playing, with its matches and their rounds. Removed when it ends.</summary>
sealed class DuelGame
{
    public Ulid Key { get; set; }
    public GAME_TYPE Type { get; set; }

    /// <summary>The opponent's key in the user's history: a visit to a stadium, or a user.</summary>
    public Ulid Target { get; set; }

    /// <summary>The other user, if playing against one.</summary>
    public Ulid Opponent { get; set; }

    /// <summary>Master id of the footballer to be won; 0 against users.</summary>
    public long Player { get; set; }

    public Ulid Stadium { get; set; }

    /// <summary>The user's team, one friend player per match; the empty key is the user.</summary>
    public List<Ulid> Team { get; set; } = [];

    /// <summary>How often a ticket was used to play this opponent again.</summary>
    public int Revenges { get; set; }

    /// <summary>Whether an item active at the start doubles the experience.</summary>
    public bool DoublesExp { get; set; }

    public int CpBoosters { get; set; }
    public int CalmBoots { get; set; }
    public bool UsedHighEnergy { get; set; }

    public List<Match> Matches { get; set; } = [];

    /// <summary>Against another user's team it takes three matches.</summary>
    public int MatchCount => Type == GAME_TYPE.Friend ? 1 : 3;

    internal sealed class Match
    {
        public Ulid Key { get; set; }
        public int MostRounds { get; set; }
        public List<Round> Rounds { get; set; } = [];

        /// <summary>None until it ends.</summary>
        public GAME_RESULT_STATUS Result { get; set; }
    }

    internal sealed class Round
    {
        public Ulid Key { get; set; }
        public GAME_OFFENSIVE_MODE Side { get; set; }

        /// <summary>Taken from the bag so far, by item.</summary>
        public Dictionary<int, int> Used { get; set; } = [];

        /// <summary>None until it ends.</summary>
        public GAME_RESULT_STATUS Result { get; set; }
    }
}
