namespace Vesk.Duel;

/// <summary>The server refuses to continue the duel: no energy is left, or another device has started a newer one.</summary>
public sealed class DuelRefusedException(ERROR_CODE code) : Exception($"The server refuses the duel: {code}")
{
    public ERROR_CODE Code => code;
}
