namespace Vesk.Server;

/// <summary>A user's games against others: either those they began, or those they were challenged to.</summary>
sealed class BattleRecord
{
    const int Remembered = 50;

    public long Won { get; set; }
    public long Lost { get; set; }

    /// <summary>Latest first.</summary>
    public List<Battle> Battles { get; set; } = [];

    /// <param name="isWon">False for a user who gave up, even with more matches won.</param>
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
