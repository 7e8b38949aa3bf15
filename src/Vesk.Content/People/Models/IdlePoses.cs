using Kiln;

namespace Vesk.Content.People;

/// <summary>Puts some life into standing about: another pose by and by.</summary>
sealed class IdlePoses : Component
{
    const float Shortest = 5, Longest = 10;

    public required Animator Animator { get; init; }

    protected override void OnEnable() => RunWhileActive(Change);

    async Task Change()
    {
        for (var left = Random.Shared.NextSingle() * Longest; ; left -= Time.Delta)
        {
            await NextFrame();
            if (Animator.State()?.Name != nameof(MotionType.Idle))
            {
                // Only standing about counts.
                left += Time.Delta;
                continue;
            }
            if (left > 0) continue;
            Animator.CrossFade(BodyMotions.IdlePoses[Random.Shared.Next(BodyMotions.IdlePoses.Count)], 0.3f);
            left = Shortest + (Longest - Shortest) * Random.Shared.NextSingle();
        }
    }
}
