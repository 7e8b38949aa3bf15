using Vesk.Content.People;

namespace Vesk.Duel;

/// <summary>Who stands on the pages after a duel. To paint him takes a second or two, so it begins while the result is being read.</summary>
static class ResultPeople
{
    static DuelInformation Duel => WorldManager.DuelInformation;

    /// <summary>The user, with what he has earned.</summary>
    public static Task<Picture?> Earner()
    {
        var user = WorldManager.Instance?.UserDetail is { } detail ? Footballer.Of(detail) : Footballer.Of(Duel.MyTeamData.Members[0]);
        return user.Waist(Duel.IsWon && HasNewLevel ? Mood.Joy : Mood.Calm);
    }

    public static bool HasNewLevel => Duel.GameResultValue is { } reward && reward.AfterExp?.Level > reward.BeforeExp?.Level;

    /// <summary>The card of the new teammate; null while one learns.</summary>
    public static FriendPlayer? WonCard => Duel.GameResultValue?.BonusItems?.FirstOrDefault(static item => item.Type == PRESENT_TYPE.FriendPlayer)?.GetFriendPlayer();

    public static Footballer Newcomer => WonCard is { } card ? Footballer.Of(card) : Footballer.Of(Duel.EnemyTeamData.Members[0]);

    public static void PaintAhead()
    {
        Earner().Forget();
        if (Duel.IsWon && Duel.Mode != DuelMode.Challenge) Newcomer.Waist(Mood.Proud).Forget();
    }
}
