/*
 * Describes a bot's home stadium, whose longitude also sets the bot's solar time.
 */
namespace Vesk.Server;

sealed record BotHome(string Name, int Level, double Latitude, double Longitude);
