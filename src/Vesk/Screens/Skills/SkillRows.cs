namespace Vesk;

/// <summary>Somebody's skills, a row for each colour.</summary>
public sealed class SkillRows : Component
{
    public required IReadOnlyList<SpecialSkillSetter> Rows { get; init; }

    public void Show(IEnumerable<PlayerSpecialSkillValue>? skills)
    {
        foreach (var row in Rows) row.Set(skills?.LastOrDefault(skill => skill.Type == row.PowerType)?.Id ?? 0);
    }

    /// <summary>Shows the skills of a duelist.</summary>
    public void Show(SpecialParameter skills)
    {
        foreach (var row in Rows) row.Show(skills.Of(row.PowerType));
    }
}
