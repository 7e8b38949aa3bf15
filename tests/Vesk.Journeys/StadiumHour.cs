using Kiln;
using Vesk.Stadium;

namespace Vesk.Journeys;

/// <summary>An hour among the footballers of one stadium, with the clock of game and server turned forward.</summary>
public sealed class StadiumHour : TimedJourney
{
    /// <summary>How much faster the clock runs than the one on the wall. The server needs its time to answer.</summary>
    const double Haste = 160;

    [Fact]
    public void Players_come_and_go_and_each_can_be_chosen()
    {
        var chosen = new HashSet<Ulid>();
        Play(async () =>
        {
            await TurnOn();
            await JoinIn();
            await Arrive();
            var visit = Scenes.First<StadiumMenuController>()!;

            Clock.Speed = Haste;
            var (begin, keep, full) = (Time.UtcNow, Time.UtcNow, Time.UnscaledNow);
            while (Time.UtcNow < begin.AddHours(1))
            {
                visit.IconFrames.ArrowMoveLeft();
                await Visitor.Rests(0.8);
                if (visit.Selected is { } slot) chosen.Add(slot.PlayerKey);
                if (visit.IconFrames.ActiveIconInfos.Count > 0) full = Time.UnscaledNow;
                Assert.True(Time.UnscaledNow - full < 10, "The ring stays shut.");
                if (Time.UtcNow < keep) continue;
                Keep($"{(Time.UtcNow - begin).TotalMinutes:00} minutes");
                keep = keep.AddMinutes(12);
            }
            Clock.Speed = 1;
            await IsFree();
        });
        Assert.True(chosen.Count >= 12, $"Only {chosen.Count} players were there.");
        Assert.Empty(TakeErrors());
    }
}
