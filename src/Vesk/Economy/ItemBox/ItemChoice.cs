namespace Vesk.Economy;

/// <summary>What the user wants to do with an item.</summary>
enum ItemChoice
{
    Leave,
    Shop,
    Discard,
    Use
}
