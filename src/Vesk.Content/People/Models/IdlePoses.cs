using Kiln;

namespace Vesk.Content.People;

/// <summary>Adds some life to standing about: folded arms or hands on the waist from time to time, and tricks if there is a ball.</summary>
sealed class IdlePoses : Component
{
    const float Shortest = 5, Longest = 10, BetweenTricks = 20;

    /// <summary>The value of <see cref="BodyMotions.LiftingNext"/> that ends the tricks.</summary>
    const int Enough = 4;

    public required SoccerPlayer Player { get; init; }

    /// <summary>The name of the current state; empty in the frame in which the figure is destroyed.</summary>
    string Doing => Player.IsAlive() ? Player.animator.State()?.Name ?? "" : "";

    protected override void OnEnable() => RunWhileActive(Live);

    async Task Live()
    {
        var (pose, tricks) = (Random.Shared.NextSingle() * Longest, Random.Shared.NextSingle() * BetweenTricks);
        while (true)
        {
            await NextFrame();
            // Only time spent idling counts.
            if (Doing != nameof(MotionType.Idle) || Player.animator is not { Enabled: true, Speed: > 0 }) continue;
            pose -= Time.Delta;
            if (Player.soccerBall.IsAlive()) tricks -= Time.Delta;
            if (tricks <= 0)
            {
                tricks = BetweenTricks;
                await Juggle();
            }
            else if (pose <= 0)
            {
                pose = Shortest + (Longest - Shortest) * Random.Shared.NextSingle();
                Player.PlayAnimation(Random.Shared.Next(2) == 0 ? MotionType.FoldArm : MotionType.FoldWaist);
            }
        }
    }

    async Task Juggle()
    {
        int[] order = [1, 2, 3];
        Random.Shared.Shuffle(order);
        Player.PlayAnimation(MotionType.Lifting);
        foreach (var trick in (int[])[.. order, Enough])
        {
            if (!Player.IsAlive()) return;
            Player.animator.SetInteger(BodyMotions.LiftingNext, trick);
            await Until(() => Doing is not ("LiftingStart" or "LiftingLoop"));
            if (!Player.IsAlive()) return;
            Player.animator.SetInteger(BodyMotions.LiftingNext, 0);
            await Until(() => !Doing.StartsWith("LiftingTrick", StringComparison.Ordinal));
            // He may have been told to do something else.
            if (!Doing.StartsWith("Lifting", StringComparison.Ordinal)) return;
        }
    }
}
