namespace Vesk.Server;

internal sealed record PersonHome(string Name, int Level, double Latitude, double Longitude);
