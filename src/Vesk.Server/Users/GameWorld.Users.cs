namespace Vesk.Server;

sealed partial class GameWorld
{
    /// <summary>For a start that has found everything whole. A game in which no player has a name yet never takes the place of a former one.</summary>
    public void KeepCopy()
    {
        if (Store.Damaged is null && Store.Run(documents => SignInTicket.Players(documents).Any())) Store.KeepCopy();
    }

    /// <summary>
    /// After a loss, profiles may be of another age than the names and numbers by which users are found. Each user gets his own again, and
    /// nobody that of somebody else.
    /// </summary>
    public void SettleUsers() => Store.Run(documents =>
    {
        var count = documents.Edit<GameCall.UserCount>("all");
        foreach (var owner in documents.Owners<Profile>())
        {
            if (!Ulid.TryParse(owner, out var user)) continue;
            var profile = documents.Read<Profile>(user);
            count.Last = Math.Max(count.Last, profile.Id);
            documents.Edit<UserNumber>(profile.Id.ToString()).User = user;
            if (profile.Name != "") documents.Edit<TakenName>(TextRules.Fold(SettleName(documents, user, profile))).User = user;
        }
    });

    /// <summary>Only who has given a name back can find it with somebody else: he is called otherwise since.</summary>
    static string SettleName(Documents documents, Ulid user, Profile profile)
    {
        var holder = documents.Read<TakenName>(TextRules.Fold(profile.Name)).User;
        if (holder == default || holder == user) return profile.Name;
        var present = documents.Owners<TakenName>().FirstOrDefault(name => documents.Read<TakenName>(name).User == user);
        return documents.Edit<Profile>(user).Name = present ?? $"{profile.Name} {profile.Id}";
    }
}
