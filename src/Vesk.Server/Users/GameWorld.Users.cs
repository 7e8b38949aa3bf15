namespace Vesk.Server;

sealed partial class GameWorld
{
    /// <summary>Backs up the game if this start found it intact. One without any named player never replaces an earlier copy.</summary>
    public void KeepCopy()
    {
        if (Store.Damaged is null && Store.Run(documents => SignInTicket.KnownUsers(documents).Any())) Store.KeepCopy();
    }

    /// <summary>
    /// After a loss, profiles may be older or newer than the names and numbers by which users are found. Gives each user their own back,
    /// and nobody somebody else's.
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

    /// <summary>If a name belongs to somebody else now, this user gave it up and has taken another one since.</summary>
    static string SettleName(Documents documents, Ulid user, Profile profile)
    {
        var holder = documents.Read<TakenName>(TextRules.Fold(profile.Name)).User;
        if (holder == default || holder == user) return profile.Name;
        var present = documents.Owners<TakenName>().FirstOrDefault(name => documents.Read<TakenName>(name).User == user);
        return documents.Edit<Profile>(user).Name = present ?? $"{profile.Name} {profile.Id}";
    }
}
