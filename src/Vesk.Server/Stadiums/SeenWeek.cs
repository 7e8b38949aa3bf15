namespace Vesk.Server;

/// <summary>The last week whose result at the home stadium a user has seen and been paid for.</summary>
sealed class SeenWeek
{
    public long Week { get; set; }
}
