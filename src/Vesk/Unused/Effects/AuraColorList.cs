namespace Vesk.Effects;

/// <summary>The colours of one aura of a map pin.</summary>
public sealed class AuraColorList
{
    public required Color[] AuraColors { get; init; }
}
