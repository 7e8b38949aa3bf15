namespace Vesk.Server;

/// <summary>Practice games that one user began against another; the key consists of both, in that order.</summary>
sealed class PracticeRecord
{
    public BattleRecord Games { get; set; } = new();

    public static string KeyOf(Ulid user, Ulid other) => $"{user}/{other}";
}
