using MessagePack;

namespace Vesk.Api.Rest;

/// <summary>A notice on a host that has nothing to do with the game server.</summary>
static class MaintenanceNotice
{
    /// <summary>Returns null if there is no such host, or if it has no notice.</summary>
    public static async Task<MaintenanceInfo?> Read()
    {
        if (Config.MaintenanceCDN.Length == 0) return null;
        try
        {
            var json = await Web.Http.GetStringAsync(Config.MaintenanceCDN.TrimEnd('/') + "/maintenance.json");
            var notice = Wire.Read<MaintenanceInfo>(MessagePackSerializer.ConvertFromJson(json, Wire.Options));
            return notice is { Type: not MAINTENANCE_TYPE.None, Description: { } text } && !text.IsEmpty() ? notice : null;
        }
        catch (Exception)
        {
            // A missing or broken notice must not keep anybody out: the server knows as well.
            return null;
        }
    }
}
