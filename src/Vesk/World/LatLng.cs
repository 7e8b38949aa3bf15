namespace Vesk;

/// <summary>A place on earth, in degrees.</summary>
public readonly record struct LatLng(double Latitude, double Longitude);
