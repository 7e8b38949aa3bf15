namespace Vesk.Server;

internal enum Shop
{
    Global,
    Stadium,
    Duel,
    CheckinBooster,
}
