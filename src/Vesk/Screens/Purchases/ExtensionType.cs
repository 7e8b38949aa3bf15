namespace Vesk;

/// <summary>What the user can buy more room for.</summary>
public enum ExtensionType
{
    Bag = 0,
    Friend = 1,
    Team = 2
}
