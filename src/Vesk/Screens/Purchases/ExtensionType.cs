namespace Vesk;

/// <summary>What can be given more room.</summary>
public enum ExtensionType
{
    Bag = 0,
    Friend = 1,
    Team = 2
}
