namespace Kiln;

public static class Compass
{
    /// <summary>Degrees clockwise from north, from 0 to below 360.</summary>
    public static float TrueHeading => DeviceLocation.Walker.Heading;
}
