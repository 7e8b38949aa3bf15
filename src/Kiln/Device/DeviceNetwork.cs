using System.Net.NetworkInformation;

namespace Kiln;

public static class DeviceNetwork
{
    /// <summary>Whether the computer is on any network.</summary>
    public static bool IsConnected => NetworkInterface.GetIsNetworkAvailable();

    /// <summary>Whether this address is worth trying; this computer itself always is.</summary>
    public static bool CanReach(Uri address) => address.IsLoopback || IsConnected;
}
