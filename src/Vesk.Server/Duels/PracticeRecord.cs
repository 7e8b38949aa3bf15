namespace Vesk.Server;

/// <summary>The practice games that one user has begun against another; the key names both in this order.</summary>
sealed class PracticeRecord
{
    public BattleRecord Games { get; set; } = new();

    public static string KeyOf(Ulid user, Ulid other) => $"{user}/{other}";
}
