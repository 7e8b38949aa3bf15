namespace Vesk.Server;

/// <summary>Games between users, counted in one direction.</summary>
sealed class BattleRecord
{
    const int Remembered = 50;

    public long Won { get; set; }
    public long Lost { get; set; }

    /// <summary>The latest first.</summary>
    public List<Battle> Battles { get; set; } = [];

    /// <param name="isWon">Whoever gives up has lost, also with more matches won.</param>
    public void Add(Battle battle, bool isWon)
    {
        if (isWon) Won++;
        else Lost++;
        Battles.Insert(0, battle);
        if (Battles.Count > Remembered) Battles.RemoveAt(Remembered);
    }

    /// <param name="Won">Matches won.</param>
    internal sealed record Battle(Ulid User, int Won, int Lost, DateTime Time);
}
