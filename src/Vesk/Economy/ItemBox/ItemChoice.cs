namespace Vesk.Economy;

/// <summary>What the user wants with an item.</summary>
enum ItemChoice
{
    Leave,
    Shop,
    Discard,
    Use
}
