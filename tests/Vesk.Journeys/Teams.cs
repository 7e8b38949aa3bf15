using Kiln;
using Vesk.Api;
using Vesk.Team;

namespace Vesk.Journeys;

/// <summary>From four footballers to a street team and an eleven.</summary>
public sealed class Teams : Journey
{
    protected override bool IsDeveloper => true;

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    [Fact]
    public void Teams_are_put_together_and_kept()
    {
        Play(async () =>
        {
            await JoinIn();
            await Press("Menu");
            await Press("Teams");
            await See("Street team");
            await Visitor.Rests(1.5);
            Keep("Top");
            await Press("Street team");
            await See("Save team");
            await Visitor.Rests(1.5);
            Keep("Street team");
            await Press("Zeca Palmital");
            await See("Choose");
            await Visitor.Rests(1);
            Keep("His cards");
            await Press("Choose");
            await Visitor.Rests(1);
            Keep("Chosen");
            await Press("Save team");
            await See("Team saved. Looks good on paper.");
            await Press("Close");
        });
        Assert.Empty(TakeErrors());
    }
}
