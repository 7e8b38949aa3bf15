namespace Vesk.Server;

internal sealed partial class GameCall
{
    /// <summary>The skills that the user has equipped, at most one a colour.</summary>
    private PlayerSpecialSkillValue[] EquippedSkills() => [];

    /// <summary>The active street team as others see it, always with three members.</summary>
    private DeckDetailValue? StreetTeam() => null;

    /// <summary>Makes a new user's first street team, of the user and two friend players.</summary>
    private void FoundStreetTeam()
    {
    }

    /// <summary>Whether the user may play at this position.</summary>
    private bool HasLearned(POSITION_ID position) => false;

    private void LearnPosition(POSITION_ID position)
    {
    }
}
