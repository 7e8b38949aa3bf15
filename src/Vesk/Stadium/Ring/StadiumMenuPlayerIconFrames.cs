namespace Vesk.Stadium;

/// <summary>
/// The ring of icons, one for each footballer on stage. Icons have their place in the world: whoever is farther from the camera
/// than the chosen player hangs on <see cref="Far"/>, which he hides, the others on <see cref="Near"/>.
/// </summary>
public sealed class StadiumMenuPlayerIconFrames : Component
{
    public required StadiumProgramme Programme { get; init; }

    /// <summary>Looks at the players. Icons are placed again when it moves.</summary>
    public required Camera PlayerCamera { get; init; }

    /// <summary>Fills the screen and is drawn before the players.</summary>
    public required Canvas Far { get; init; }

    /// <summary>Fills the screen and is drawn after them.</summary>
    public required Canvas Near { get; init; }

    /// <summary>A rectangle of the stadium's page, where the user turns the ring and taps icons.</summary>
    public required Actor TouchArea { get; init; }

    public IRingHost? Host { get; set; }

    /// <summary>Place 0 is in front.</summary>
    readonly List<DuelPlayerPopSlot> players = [];

    DuelPlayerPopSlot? chosen;

    public void ArrowMoveLeft() => Turn(1);

    public void ArrowMoveRight() => Turn(players.Count - 1);

    protected override void Update()
    {
        if (Host is not { } host) return;
        var now = host.Mode == RingMode.Shut ? [] : Programme.OnStage.ToArray();
        players.RemoveAll(player => !now.Any(other => other.PlayerKey == player.PlayerKey));
        players.AddRange(now.Where(player => !players.Any(other => other.PlayerKey == player.PlayerKey)).OrderByDescending(player => player.TotalPower));
        if (players.FirstOrDefault() is var front && front?.PlayerKey == chosen?.PlayerKey) return;
        host.PlayerSelectEnable(front != null);
        host.DuelPlayerSelected(chosen = front);
    }

    void Turn(int places)
    {
        if (players.Count < 2) return;
        var moved = players[..places];
        players.RemoveRange(0, places);
        players.AddRange(moved);
    }
}
