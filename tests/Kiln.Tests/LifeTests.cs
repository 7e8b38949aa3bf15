/*
 * Checks the order in which components are woken, enabled, started, updated and destroyed. Each
 * test hangs Tellers on actors, and these write every call into the shared list Told, which is
 * then compared line by line. Adding an actor to the scene wakes it at once, while starts, updates
 * and the end of destroyed objects wait for the next Step.
 */
namespace Kiln.Tests;

public sealed class LifeTests : HostedTest
{
    /// <summary>
    /// Writes its line before it runs the action given for Awake or Start, so whatever the action
    /// causes stands after it in the list.
    /// </summary>
    sealed class Teller(List<string> told, string name) : Component
    {
        public Action? WhenAwake { get; init; }
        public Action? WhenStarted { get; init; }

        protected override void Awake()
        {
            told.Add($"{name} awake");
            WhenAwake?.Invoke();
        }

        protected override void OnEnable() => told.Add($"{name} on");

        protected override void Start()
        {
            told.Add($"{name} start");
            WhenStarted?.Invoke();
        }

        protected override void Update() => told.Add($"{name} update");
        protected override void LateUpdate() => told.Add($"{name} late");
        protected override void OnDisable() => told.Add($"{name} off");
        protected override void OnDestroy() => told.Add($"{name} gone");
    }

    Actor Make(string name, Action? awake = null, Action? start = null)
    {
        // The actor belongs to no scene yet, so adding the component calls nothing.
        var actor = new Actor(name);
        actor.Add(new Teller(Told, name) { WhenAwake = awake, WhenStarted = start });
        return actor;
    }

    [Fact]
    public void A_tree_wakes_once_when_it_is_whole_and_starts_before_its_first_update()
    {
        var parent = Make("parent");
        parent.With(Make("child"));
        Assert.Empty(Told);

        Scene.Add(parent);
        // Goes down the tree object by object: the parent is awake and on before the child is
        // touched.
        Assert.Equal(["parent awake", "parent on", "child awake", "child on"], Told);

        Told.Clear();
        Step();
        // Within a frame the order is by phase instead: all starts, then all updates, then all
        // late updates.
        Assert.Equal(["parent start", "child start", "parent update", "child update", "parent late", "child late"], Told);
    }

    [Fact]
    public void A_woken_object_finds_others_that_have_not_woken()
    {
        Actor? found = null;
        // Runs inside the Awake of the first, when the second is in the tree but hasn't woken;
        // Last picks the second because it comes later in the tree.
        var parent = Make("first", awake: () => found = Scenes.All<Teller>().Last().Actor);
        var second = Make("second");
        parent.With(second);
        Scene.Add(parent);
        Assert.Same(second, found);
    }

    [Fact]
    public void Inactive_objects_wake_when_they_first_become_active()
    {
        var actor = Make("a");
        // Must be set before the actor joins the scene, which would otherwise wake it.
        actor.ActiveSelf = false;
        Scene.Add(actor);
        Step();
        Assert.Empty(Told);
        actor.ActiveSelf = true;
        // Switching off and on within one frame is told at once, but neither wakes it a second
        // time nor leads to a second start.
        actor.ActiveSelf = false;
        actor.ActiveSelf = true;
        Step();
        Assert.Equal(["a awake", "a on", "a off", "a on", "a start", "a update", "a late"], Told);
    }

    [Fact]
    public void What_is_destroyed_counts_as_gone_at_once_but_ends_with_the_frame()
    {
        var parent = Make("parent");
        var child = Make("child");
        Scene.Add(parent.With(child));
        Step();
        Told.Clear();
        // The child leaves the lists of its parent and of the scene right here, but OnDisable and
        // OnDestroy are only called during the next Step.
        child.Destroy();

        Assert.Empty(parent.Children);
        Assert.False(child.IsAlive());
        Assert.Single(Scenes.All<Teller>());
        Assert.Empty(Told);
        Step();
        // The parent's own lines of that frame are filtered out.
        Assert.Equal(["child off", "child gone"], Told.Where(line => line.StartsWith("child")));
        Assert.Contains("parent update", Told);
    }

    [Fact]
    public void An_object_made_by_a_start_starts_in_the_same_frame()
    {
        // The second actor joins while starts are being called. It must still start before the
        // first update of anybody, and the eight lines end before the late updates.
        Scene.Add(Make("a", start: () => Scene.Add(Make("b"))));
        Step();
        Assert.Equal(["a awake", "a on", "a start", "b awake", "b on", "b start", "a update", "b update"], Told.Take(8));
    }

    [Fact]
    public void A_failing_component_is_told_and_stops_nobody_else()
    {
        // The exception must not leave Step; it becomes one line in the log that carries its
        // message, and the other actor is updated in the same frame.
        Scene.Add(Make("bad", start: () => throw new InvalidOperationException("broken")));
        Scene.Add(Make("good"));
        Step();
        Assert.Contains("good update", Told);
        Assert.Contains("broken", Assert.Single(Lines).Text);
    }

    [Fact]
    public void A_mold_never_wakes_and_each_copy_has_its_own_references()
    {
        var mold = new Mold<Teller>(() =>
        {
            var actor = Actor.WithRect("cell");
            actor.Rect.Size = new(200, 80);
            return actor.Add(new Teller(Told, "cell"));
        });
        // Asking for the specimen runs the recipe, yet the specimen stays outside the scene and
        // tells nothing.
        Assert.Equal(80, mold.Specimen.Rect.Height);
        Assert.Empty(Told);

        // The list is in the scene already, so the copy wakes as it is made; two lines show that
        // only the copy did.
        var first = mold.Instantiate(Scene.Add(new Actor("list")));
        Assert.Equal(["cell awake", "cell on"], Told);
        first.Transform.LocalPosition = new(1, 2, 3);
        // The clone takes over the position as it is now but gets a Teller of its own.
        var copy = first.Actor.Clone();
        Assert.NotSame(first, copy.Get<Teller>());
        Assert.Equal(first.Transform.LocalPosition, copy.Transform.LocalPosition);
    }
}
