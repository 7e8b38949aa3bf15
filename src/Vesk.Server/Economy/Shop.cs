/*
 * Tells four shops apart, numbered from 0 in this order.
 */
namespace Vesk.Server;

enum Shop
{
    Global,
    Stadium,
    Duel,
    CheckinBooster,
}
