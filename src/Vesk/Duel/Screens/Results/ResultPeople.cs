using Vesk.Content.People;

namespace Vesk.Duel;

/// <summary>The footballers on the pages after a duel. Painting one takes a second or two, so it begins while the result is being read.</summary>
static class ResultPeople
{
    static DuelInformation Duel => WorldManager.DuelInformation;

    /// <summary>The user as shown on the reward page.</summary>
    public static Task<Picture?> Earner()
    {
        var user = WorldManager.Instance?.UserDetail is { } detail ? Footballer.Of(detail) : Footballer.Of(Duel.MyTeamData.Members[0]);
        return user.WaistUp(Duel.IsWon && HasNewLevel ? Mood.Joy : Mood.Calm);
    }

    public static bool HasNewLevel => Duel.GameResultValue is { } reward && reward.AfterExp?.Level > reward.BeforeExp?.Level;

    /// <summary>The new teammate's card; null without one, as in the tutorial.</summary>
    public static FriendPlayer? WonCard => Duel.GameResultValue?.BonusItems?.FirstOrDefault(static item => item.Type == PRESENT_TYPE.FriendPlayer)?.GetFriendPlayer();

    public static Footballer Newcomer => WonCard is { } card ? Footballer.Of(card) : Footballer.Of(Duel.EnemyTeamData.Members[0]);

    public static void PaintAhead()
    {
        Earner().Forget();
        if (Duel.IsWon && Duel.Mode != DuelMode.Challenge) Newcomer.WaistUp(Mood.Proud).Forget();
    }
}
