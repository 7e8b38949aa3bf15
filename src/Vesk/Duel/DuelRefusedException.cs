namespace Vesk.Duel;

/// <summary>The server doesn't let the duel go on: no energy is left, or another device plays a newer one.</summary>
public sealed class DuelRefusedException(ERROR_CODE code) : Exception($"The server refuses the duel: {code}")
{
    public ERROR_CODE Code => code;
}
