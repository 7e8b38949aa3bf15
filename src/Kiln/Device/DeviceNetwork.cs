using System.Net.NetworkInformation;

namespace Kiln;

public static class DeviceNetwork
{
    /// <summary>Whether the computer is in any network.</summary>
    public static bool IsConnected => NetworkInterface.GetIsNetworkAvailable();

    /// <summary>Whether it makes sense to ask this address; our own computer always answers.</summary>
    public static bool CanReach(Uri address) => address.IsLoopback || IsConnected;
}
