using Kiln;
using Vesk.Api;
using Vesk.Stadium;

namespace Vesk.Journeys;

/// <summary>Two weeks in the life of a stadium, with the clock turned forward.</summary>
public sealed class StadiumLife : TimedJourney
{
    protected override bool IsDeveloper => true;

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;
    static StadiumDetailsController Details => Scenes.First<StadiumDetailsController>()!;

    [Fact]
    public void A_stadium_grows_and_shrinks_and_its_best_fan_names_it()
    {
        Play(async () =>
        {
            await TurnOn();
            await JoinIn();
            await Gate.Enter(Visitor);
            await See("Check-in bonus");
            await Press("Close");
            await Press("Clubhouse");
            await Visitor.Rests(1);
            await Press("Info");
            await See("Attendance");
            await Visitor.Rests(1);
            Keep("Information");
            await Press("Models");
            await Visitor.Rests(2);
            Keep("Models");
            await PressIcon("close");
            Details.Page.VerticalPosition = 0;
            await Press("Ranking");
            await See("This week ends 12/27/2026 11:59 PM");
            await Visitor.Rests(3);
            Keep("Ranking");
            await PressIcon("close");
            await Press("History");
            await See("Check-in");
            await Visitor.Rests(1);
            Keep("History");
            await PressIcon("close");
            await Press("30 SP");
            await Visitor.Rests(1);
            Keep("Reward");
            await Press("All rewards");
            await Visitor.Rests(1);
            Keep("Rewards");
        });
        Assert.Empty(TakeErrors());
    }
}
