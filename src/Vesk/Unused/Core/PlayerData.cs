namespace Vesk;

/// <summary>What the save file holds.</summary>
public sealed class PlayerData
{
    public string UserKey { get; set; } = "";
    public string TerminalKey { get; set; } = "";
}
