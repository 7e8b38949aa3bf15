using Vesk.Content.People;

namespace Vesk.Cutscene;

/// <summary>One playback of a scene, from the request until everything lent has been returned.</summary>
sealed class Showing(PlayInfo info, DemoManager manager)
{
    readonly TaskCompletionSource<DemoEnd> over = new();
    readonly List<Loan> loans = [];
    DemoXX? template;

    public PlayInfo Info => info;

    public Task<DemoEnd> Over => over.Task;

    public bool IsPaused
    {
        get => template?.Director.IsPaused ?? false;
        set
        {
            if (value) template?.Director.Pause();
            else template?.Director.Resume();
        }
    }

    public double? Time => template?.Director.Take?.Time;

    public void Begin(DemoXX scene)
    {
        template = scene;
        (scene.Pivot.Transform.Position, scene.Pivot.Transform.Rotation) = (info.pivotPosition, info.pivotRotation);
        scene.Pivot.ActiveSelf = true;
        var director = scene.Director;
        director.Started = _ => Borrow(scene);
        director.Held = _ => End(DemoEnd.Over);
        director.Stopped = _ =>
        {
            TakeDown();
            End(DemoEnd.Stopped);
        };
        director.Timeline = new TemplateBuilder(scene, info, manager).Build();
        director.InitialTime = info.initialTime ?? scene.Script.Start;
        director.Play();
    }

    /// <summary>The people and things that a scene would move.</summary>
    public IEnumerable<Actor> Needs(DemoXX scene)
    {
        Actor?[] things =
        [
            .. info.offenseMember.Take(scene.Offence.Count).Concat(info.defenseMember.Take(scene.Defence.Count)).Select(player => player.Live()?.Actor),
            scene.Keeper == null ? null : manager.Keeper?.Actor,
            scene.Ball == null ? null : info.ball.Live()?.Actor
        ];
        return things.OfType<Actor>();
    }

    /// <summary>Whether it uses the scene or one of the things, which can only be in one place at a time.</summary>
    public bool Uses(DemoXX scene, IReadOnlyList<Actor> things) => template == scene || things.Any(Has);

    public bool Has(Actor thing) => loans.Exists(loan => loan.Thing == thing);

    /// <summary>Only the first call counts.</summary>
    public void End(DemoEnd how) => over.TrySetResult(how);

    /// <summary>Removes the scene without telling the caller, and returns what was lent.</summary>
    public void TakeDown()
    {
        if (template is not { } scene) return;
        template = null;
        scene.Director.Stopped = null;
        scene.Director.Stop();
        foreach (var loan in loans)
        {
            loan.Return();
            manager.Returned.Add(loan.Thing);
        }
        loans.Clear();
        if (scene.IsAlive()) scene.Pivot.ActiveSelf = false;
    }

    /// <summary>Takes only those who have a part in the scene; a mere view leaves everybody in place.</summary>
    void Borrow(DemoXX scene)
    {
        Borrow(info.offenseMember, scene.Offence);
        Borrow(info.defenseMember, scene.Defence);
        if (scene.Keeper != null && manager.Keeper is { } keeper) loans.Add(new(keeper, scene.Keeper));
        if (scene.Ball != null && info.ball.IsAlive()) loans.Add(new(info.ball!.Actor, scene.Ball));
    }

    void Borrow(IReadOnlyList<SoccerPlayer?> members, IReadOnlyList<Actor> mounts)
    {
        for (var i = 0; i < Math.Min(members.Count, mounts.Count); i++)
            if (members[i].IsAlive()) loans.Add(new Loan(members[i]!, mounts[i]));
    }
}
