using Vesk.Content.People;

namespace Vesk;

/// <summary>A player as lists, teams and dialogs show them: the user, another user, a player card or a member of somebody's team.</summary>
public sealed record Footballer
{
    static MasterDataManager? Tables => MasterDataManager.Instance;

    /// <summary>Null for users.</summary>
    public MD_PlayerMaster? Master { get; private init; }

    /// <summary>Null for player cards.</summary>
    public UserDetail? User { get; private init; }

    /// <summary>Set for players from a duel. For the users among them, it is all that is known.</summary>
    DuelPlayerData? Duelist { get; init; }

    /// <summary>May have been chosen by a user, so show it literally.</summary>
    public string Name { get; private init; } = "";

    public string ShortName { get; private init; } = "";
    public int Cp { get; private init; }

    /// <summary>Friendship of a card, level of a user.</summary>
    public int Level { get; private init; }

    public POSITION_ID Position { get; private init; }
    public DOMINANT_ID Foot { get; private init; }

    /// <summary>0 for users, who have none.</summary>
    public int CountryId { get; private init; }

    /// <summary>The share of each colour in the player's strength.</summary>
    public DuelParameter Rates { get; private init; } = new();

    public IReadOnlyList<PlayerSpecialSkillValue> Skills { get; private init; } = [];

    public bool IsUser => User != null;

    /// <summary>A sentence about the footballer in the user's language; empty for users.</summary>
    public string Profile => Master != null ? PlayerProfiles.Of(Master.BaseId) : "";

    public FootballerLook Look => Master != null ? FootballerLook.Of(Master) : FootballerLook.Of(User?.Avatar ?? Duelist?.AvatarValue, Position);

    public static Footballer Of(UserDetail user) => new()
    {
        User = user,
        Name = user.Name ?? "",
        ShortName = user.Name ?? "",
        Cp = user.DuelParameter?.Cp ?? 0,
        Level = user.Level,
        Position = LocalPositionUtility.ConvertPositionID(user.Position),
        Foot = user.Dominant,
        Rates = user.DuelParameter ?? new(),
        Skills = user.DuelParameter?.SpecialSkills ?? []
    };

    public static Footballer Of(FriendPlayer card) => Of(Tables?.GetPlayerMaster(card.MasterId)) with
    {
        Cp = card.Cp,
        Level = card.BondsLevel,
        Skills = card.SpecialSkills ?? []
    };

    /// <param name="owner">Plays in their own team without a card.</param>
    public static Footballer Of(DeckPlayerDetailValue member, UserDetail owner) => member.PlayerMasterId == 0
        ? Of(owner) with { Cp = member.Cp }
        : Of(Tables?.GetPlayerMaster(member.PlayerMasterId)) with { Cp = member.Cp, Level = member.Level };

    /// <summary>A player as a duel knows them. Users are drawn from their avatar.</summary>
    public static Footballer Of(DuelPlayerData player) => Of(Tables?.GetPlayerMaster(player.MasterID)) with
    {
        Duelist = player,
        Name = player.Name,
        ShortName = Tables?.GetPlayerMaster(player.MasterID)?.ShortNames.ToLString() is { Length: > 0 } shortName ? shortName : player.Name,
        Cp = player.EnergyParameter.TotalPower,
        Level = player.Lv,
        Position = player.Position,
        Foot = player.Dominant,
        CountryId = player.Nationality,
        Rates = new() { RateRed = player.EnergyParameter.RedRate, RateBlue = player.EnergyParameter.BlueRate, RateYellow = player.EnergyParameter.YellowRate }
    };

    public static Footballer Of(MD_PlayerMaster? master) => new()
    {
        Master = master,
        Name = master?.Names.ToLString() ?? "",
        ShortName = master?.ShortNames.ToLString() ?? "",
        Cp = master?.DuelParameter?.Cp ?? 0,
        Position = LocalPositionUtility.ConvertPositionID(master?.Position ?? default),
        Foot = master?.Dominant ?? default,
        CountryId = Tables?.GetPlayerBaseMaster(master?.BaseId ?? 0)?.Nationality ?? 0,
        Rates = master?.DuelParameter ?? new()
    };

    /// <summary>Head and shoulders. It may have to be drawn first, so show it with <see cref="LatePictures.ShowLater"/>.</summary>
    public Task<Picture?> Bust() =>
        User != null ? LoadAssetUtility.LoadUserBust(User)
        : Master != null ? LoadAssetUtility.LoadSoccerPlayerImageFront(Master)
        : Duelist?.AvatarValue != null ? LoadAssetUtility.LoadDuelPlayerImageFront(Duelist)
        : LoadAssetUtility.LoadSoccerPlayerImageFrontDummy();

    /// <summary>From head to foot.</summary>
    public Task<Picture?> Body() =>
        User != null ? LoadAssetUtility.LoadSoccerPlayerWholeImage(User)
        : Master != null ? LoadAssetUtility.LoadSoccerPlayerWholeImage(Master)
        : Duelist?.AvatarValue is { } look && CaptureManager.Instance is { } captures ? captures.PaintBody(look, Position)
        : Task.FromResult<Picture?>(null);

    /// <summary>
    /// Down to the waist, for pages with one person in the background. The first time takes a second or two, so ask before the
    /// page comes.
    /// </summary>
    public Task<Picture?> WaistUp(Mood mood) => CaptureManager.Instance is { } captures ? captures.PaintWaistUp(Look, mood) : Task.FromResult<Picture?>(null);
}
