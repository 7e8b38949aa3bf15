namespace Vesk.Stadium;

/// <summary>
/// Who appears at the stadium, according to the server's last answer. Asks again by itself, one request at a time: so no answer
/// overtakes another, and a failed request is repeated.
/// </summary>
public sealed class StadiumProgramme : Component
{
    /// <summary>The most players on stage at once.</summary>
    public const int MaxOnStage = 8;

    /// <summary>The usual minimum of players on stage.</summary>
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

    /// <summary>Sorted by start.</summary>
    public IReadOnlyList<DuelPlayerPopSlot> VsPlayerList { get; private set; } = [];

    /// <summary>False until the check-in has brought the first answer.</summary>
    public bool IsKnown { get; private set; }

    /// <summary>Raised with everything else that an answer says about the stadium.</summary>
    public event Action<StadiumDetail>? Answered;

    public IEnumerable<DuelPlayerPopSlot> OnStage
    {
        get
        {
            var now = Time.UtcNow;
            return VsPlayerList.Where(slot => slot.IsAt(now) && slot.Player.AppearClass != PLAYER_TRANSACTION_CLASS.None).Take(MaxOnStage);
        }
    }

    /// <summary>Accepts an answer, including the one that came with the check-in. The first one starts the regular requests.</summary>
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

    /// <summary>Requests an answer at once, after something has changed who comes.</summary>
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

    /// <summary>Whether somebody comes within twenty seconds: who it is may have changed. One answer in that time is enough.</summary>
    bool IsBeforePopup(DateTime now) =>
        VsPlayerList.FirstOrDefault(slot => slot.StartDateTime > now) is { } next && next.StartDateTime - now <= beforePopup
        && !(popupAsked is { } last && next.StartDateTime - last <= beforePopup);
}
