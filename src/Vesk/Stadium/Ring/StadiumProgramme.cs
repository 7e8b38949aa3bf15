namespace Vesk.Stadium;

/// <summary>
/// Who appears at the stadium, as the server last answered. It asks again by itself, one question at a time: so no answer overtakes
/// another, and a lost one is asked again.
/// </summary>
public sealed class StadiumProgramme : Component
{
    /// <summary>So many stand there at once at most.</summary>
    public const int MaxOnStage = 8;

    /// <summary>So many stand there at least, as a rule.</summary>
    const int Usual = 5;

    const double CalmSeconds = 60, ThinSeconds = 25, HurrySeconds = 5, HurryStep = 3, MostHurry = 29;

    static readonly TimeSpan beforePopup = TimeSpan.FromSeconds(20), leap = TimeSpan.FromSeconds(5);

    Ulid stadium;
    DateTime asked, looked;
    DateTime? popupAsked;
    double hurry;
    bool isWanted;

    /// <summary>Asks the server who comes.</summary>
    public Func<Ulid, Task<StadiumDetail?>> Question { get; init; } = static async stadium => await ZRConnectionManager.Instance!.GetStadiumDetailData(stadium);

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
            return VsPlayerList.Where(slot => slot.IsAt(now) && slot.Player.AppearClass != PLAYER_TRANSACTION_CLASS.None).Take(MaxOnStage);
        }
    }

    /// <summary>Takes an answer over, also the one that came with the check-in; asking begins with the first.</summary>
    public void Take(StadiumDetail detail)
    {
        VsPlayerList = [.. (detail.StadiumPlayerList ?? []).Select(player => new DuelPlayerPopSlot(player)).OrderBy(slot => slot.StartDateTime)];
        Answered?.Invoke(detail);
        if (IsKnown) return;
        IsKnown = true;
        stadium = detail.StadiumKey;
        asked = looked = Time.UtcNow;
        Run(KeepAsking);
    }

    /// <summary>Something has happened that changes who comes: the next answer is wanted now.</summary>
    public void Ask() => isWanted = true;

    async Task KeepAsking()
    {
        while (true)
        {
            await Until(IsDue);
            var (now, isForPopup) = (Time.UtcNow, IsBeforePopup(Time.UtcNow));
            (asked, isWanted) = (now, false);
            if (await Own(Question(stadium)) is { } detail)
            {
                Take(detail);
                if (isForPopup) popupAsked = now;
                if (VsPlayerList.Count(slot => slot.EndDateTime > Time.UtcNow) >= Usual)
                {
                    hurry = 0;
                    continue;
                }
            }
            hurry = Math.Min(MostHurry, Math.Max(HurrySeconds, hurry + HurryStep));
        }
    }

    bool IsDue()
    {
        var now = Time.UtcNow;
        var hasLeapt = (now - looked).Duration() > leap;
        looked = now;
        if (isWanted || hasLeapt) return true;
        var waited = (now - asked).TotalSeconds;
        if (hurry > 0) return waited >= hurry;
        if (IsBeforePopup(now)) return waited >= HurrySeconds;
        return waited >= (OnStage.Count() >= Usual ? CalmSeconds : ThinSeconds);
    }

    /// <summary>The last twenty seconds before somebody comes: who it is may have changed. One answer from then is enough.</summary>
    bool IsBeforePopup(DateTime now) =>
        VsPlayerList.FirstOrDefault(slot => slot.StartDateTime > now) is { } next && next.StartDateTime - now <= beforePopup
        && !(popupAsked is { } last && next.StartDateTime - last <= beforePopup);
}
