using System.Numerics;
using Vesk.Content.People;

namespace Vesk.Cutscene;

/// <summary>One play of a scene, from the request to the moment in which everything is back where it came from.</summary>
sealed class Showing(PlayInfo info)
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

    public void Begin(DemoXX scene, DemoManager manager)
    {
        // A scene can only be in one place: another channel may still show it.
        scene.Showing?.TakeOver();
        (template, scene.Showing) = (scene, this);
        (scene.Pivot.Transform.Position, scene.Pivot.Transform.Rotation) = (info.pivotPosition, info.pivotRotation);
        scene.Pivot.ActiveSelf = true;
        var director = scene.Director;
        director.Started = _ => Borrow(scene, manager);
        director.Held = _ => End(DemoEnd.Held);
        director.Stopped = _ =>
        {
            TakeDown();
            End(manager.CanPlay ? DemoEnd.Over : DemoEnd.Stopped);
        };
        director.Timeline = new TemplateBuilder(scene, info, manager).Build();
        director.InitialTime = info.initialTime ?? scene.Script.Start;
        director.Play();
    }

    /// <summary>Only the first call counts.</summary>
    public void End(DemoEnd how) => over.TrySetResult(how);

    /// <summary>Ends the picture without a word to whoever waits, and gives back what was lent.</summary>
    public void TakeDown()
    {
        if (template is not { } scene) return;
        template = null;
        if (scene.Showing == this) scene.Showing = null;
        scene.Director.Stopped = null;
        scene.Director.Stop();
        for (var i = loans.Count - 1; i >= 0; i--) loans[i].Return();
        loans.Clear();
        if (scene.IsAlive()) scene.Pivot.ActiveSelf = false;
    }

    void TakeOver()
    {
        TakeDown();
        End(DemoEnd.Replaced);
    }

    /// <summary>Only those for whom the scene has something to do; a mere view leaves everybody where he is.</summary>
    void Borrow(DemoXX scene, DemoManager manager)
    {
        Borrow(info.offenseMember, scene.Offence);
        Borrow(info.defenseMember, scene.Defence);
        if (scene.Keeper != null && manager.Keeper is { } keeper) loans.Add(new(keeper, scene.Keeper));
        if (!info.ball.IsAlive()) return;
        if (scene.Ball != null) loans.Add(new(info.ball!.Actor, scene.Ball));
        // Somewhere a ball would lie between the feet.
        else if (loans.Count > 0) loans.Add(Loan.Hidden(info.ball!.Actor));
    }

    void Borrow(IReadOnlyList<SoccerPlayer?> members, IReadOnlyList<Actor> mounts)
    {
        for (var i = 0; i < Math.Min(members.Count, mounts.Count); i++)
            if (members[i].IsAlive()) loans.Add(new Loan(members[i]!, mounts[i]));
    }
}

/// <summary>Something that a scene moves and shows, or hides, for a while.</summary>
sealed class Loan
{
    readonly Actor thing;
    readonly bool wasShown;
    readonly Actor? home;
    readonly Scene? scene;
    readonly SoccerPlayer? player;
    readonly bool wasMoving;

    Loan(Actor thing, bool isShown)
    {
        (this.thing, wasShown, home, scene) = (thing, thing.ActiveSelf, thing.Parent, thing.Scene);
        thing.ActiveSelf = isShown;
    }

    /// <summary>Lets it hang below a node, and shows it.</summary>
    public Loan(Actor thing, Actor mount) : this(thing, isShown: true)
    {
        thing.SetParent(mount);
        (thing.Transform.LocalPosition, thing.Transform.LocalRotation, thing.Transform.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
    }

    public static Loan Hidden(Actor thing) => new(thing, isShown: false);

    public Loan(SoccerPlayer player, Actor mount) : this(player.Actor, mount)
    {
        this.player = player;
        wasMoving = player.animator.Enabled;
        player.animator.Enabled = false;
        (player.modelObj.Transform.LocalPosition, player.modelObj.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        if (player.FaceController.Normal != null) player.FaceController.Change(FaceType.Normal);
    }

    public void Return()
    {
        if (!thing.IsAlive()) return;
        thing.ActiveSelf = wasShown;
        if (thing.Parent == home)
        {
            // It only was hidden.
        }
        else if (home.IsAlive() || scene == null || scene.IsUnloaded) thing.SetParent(home.Live(), keepWorldPlace: true);
        else
        {
            var (place, turn) = (thing.Transform.Position, thing.Transform.Rotation);
            scene.Add(thing);
            (thing.Transform.LocalPosition, thing.Transform.LocalRotation) = (place, turn);
        }
        if (player is not { } man || !man.IsAlive()) return;
        // Whoever fell stands up again.
        if (man.modelObj.Find("Root") is { } root) (root.Transform.LocalPosition, root.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        man.animator.Enabled = wasMoving;
    }
}
