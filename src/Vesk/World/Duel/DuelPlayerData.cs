using Vesk.Content.People;

namespace Vesk;

/// <summary>One footballer as a duel sees him: the user, another user or a player card.</summary>
public sealed partial class DuelPlayerData
{
    public string Name { get; set; } = "";
    public AvatarValue? AvatarValue { get; set; }

    /// <summary>The look; stars are dressed as on their cards.</summary>
    public FootballerLook Look => MasterOf(MasterID) is { } master ? FootballerLook.Of(master) : FootballerLook.Of(AvatarValue, Position);

    /// <summary>0 for users.</summary>
    public long MasterID { get; set; }

    /// <summary>Empty for footballers of the game.</summary>
    public Ulid UserKey { get; set; }

    /// <summary>The key of the user's own card of him.</summary>
    public Ulid? FriendKey { get; set; }

    public ABILITY_ID Ability { get; set; }
    public int Lv { get; set; }
    public int Bonds { get; set; }
    public POSITION_ID Position { get; set; }
    public DOMINANT_ID Dominant { get; set; }

    /// <summary>Names his own cut-scene after a goal; null for the usual one.</summary>
    public string? GoalCelebration { get; set; }

    /// <summary>The id of his country; 0 for users.</summary>
    public int Nationality { get; set; }

    public int MaxCP { get; set; }

    public required EnergyParameter EnergyParameter { get; set; }
    public required SpecialParameter SpecialParameter { get; set; }

    /// <summary>Whether his special skill of a colour helps him on this side. Keeper skills are only for goalkeepers.</summary>
    public bool CanUseSkill(GAME_OFFENSIVE_MODE side, POWER_TYPE color) =>
        SpecialParameter.HaveSpecialSkillFD(side, color) || Position == POSITION_ID.GK && SpecialParameter.HaveSpecialSkillGK(side, color);
}
