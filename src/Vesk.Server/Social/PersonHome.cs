/*
 * Carries a home's name, level and coordinates as one value.
 */
namespace Vesk.Server;

sealed record PersonHome(string Name, int Level, double Latitude, double Longitude);
