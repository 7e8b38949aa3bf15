namespace Vesk.Stadium;

/// <summary>Who appears at the stadium, as the server last answered. Asks again by itself.</summary>
public sealed class StadiumProgramme : Component
{
    /// <summary>So many stand there at once at most.</summary>
    public const int MaxOnStage = 8;

    /// <summary>By start.</summary>
    public IReadOnlyList<DuelPlayerPopSlot> VsPlayerList { get; private set; } = [];

    /// <summary>False until the check-in has brought the first answer.</summary>
    public bool IsKnown { get; private set; }

    /// <summary>Everything else that an answer tells of the stadium.</summary>
    public event Action<StadiumDetail>? Answered;

    public IEnumerable<DuelPlayerPopSlot> OnStage
    {
        get
        {
            var now = Time.UtcNow;
            return VsPlayerList.Where(slot => slot.IsAt(now)).Take(MaxOnStage);
        }
    }

    /// <summary>Takes an answer over, also the one that came with the check-in; asking begins with the first.</summary>
    public void Take(StadiumDetail detail)
    {
        VsPlayerList = [.. (detail.StadiumPlayerList ?? []).Select(player => new DuelPlayerPopSlot(player)).OrderBy(slot => slot.StartDateTime)];
        IsKnown = true;
        Answered?.Invoke(detail);
    }
}
