/*
 * Calls the frame steps of registered components, and only those steps that their classes define.
 * Add sorts a component into the step lists by what StepsOf finds through reflection, and Remove
 * takes it out again, even in the middle of a run. Destroyed objects queue up through Bury until
 * BuryTheDead finishes them.
 */
using System.Reflection;

namespace Kiln;

/// <summary>Calls each component's overridden frame steps, and cleans up destroyed objects.</summary>
sealed class ObjectLoop
{
    /// <summary>
    /// Reflection is slow, so the answer for a type is worked out once and shared by all loops.
    /// </summary>
    static readonly Dictionary<Type, Steps> stepsOf = [];

    readonly List<Component> toStart = [];
    readonly StepList updates = new();
    readonly StepList lateUpdates = new();
    readonly StepList fixedUpdates = new();
    readonly HashSet<Component> alive = [];
    readonly List<Actor> deadActors = [];
    readonly List<Component> deadComponents = [];

    [Flags]
    enum Steps
    {
        None = 0,
        Update = 1,
        LateUpdate = 2,
        FixedUpdate = 4
    }

    public void Add(Component component)
    {
        alive.Add(component);
        if (component.NeedsStart) toStart.Add(component);
        var steps = StepsOf(component.GetType());
        if (steps.HasFlag(Steps.Update)) updates.Add(component);
        if (steps.HasFlag(Steps.LateUpdate)) lateUpdates.Add(component);
        if (steps.HasFlag(Steps.FixedUpdate)) fixedUpdates.Add(component);
        if (component is AnimationDriver driver) KilnHost.Current.Animation.Add(driver);
    }

    public void Remove(Component component)
    {
        alive.Remove(component);
        updates.Remove(component);
        lateUpdates.Remove(component);
        fixedUpdates.Remove(component);
        if (component is AnimationDriver driver) KilnHost.Current.Animation.Remove(driver);
    }

    /// <summary>Runs all pending Starts, including those that a Start causes.</summary>
    public void RunStarts()
    {
        // The count is read anew on each turn, so a component added by a Start gets its own Start
        // in this pass; a foreach would throw when the list grows.
        for (var i = 0; i < toStart.Count; i++) toStart[i].RunStart();
        toStart.Clear();
    }

    public void RunUpdates() => updates.Run(static component => component.RunUpdate());

    public void RunLateUpdates() => lateUpdates.Run(static component => component.RunLateUpdate());

    public void RunFixedUpdates() => fixedUpdates.Run(static component => component.RunFixedUpdate());

    public void Pause(bool paused)
    {
        // Goes through a copy, since adding or removing a component during a pause would break the
        // enumeration.
        foreach (var component in alive.ToArray()) component.RunPause(paused);
    }

    public void Bury(Actor actor) => deadActors.Add(actor);

    public void Bury(Component component) => deadComponents.Add(component);

    public void BuryTheDead()
    {
        // Components end before actors are cleared. Whatever an End buries is still handled in
        // this call, but a component buried while actors are cleared waits for the next.
        for (var i = 0; i < deadComponents.Count; i++) deadComponents[i].End();
        deadComponents.Clear();
        for (var i = 0; i < deadActors.Count; i++) deadActors[i].Clear();
        deadActors.Clear();
    }

    static Steps StepsOf(Type type)
    {
        if (stepsOf.TryGetValue(type, out var steps)) return steps;
        if (Overrides(type, "Update")) steps |= Steps.Update;
        if (Overrides(type, "LateUpdate")) steps |= Steps.LateUpdate;
        if (Overrides(type, "FixedUpdate")) steps |= Steps.FixedUpdate;
        return stepsOf[type] = steps;
    }

    static bool Overrides(Type type, string step)
    {
        const BindingFlags instance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        // Climbs from the class up to Component, whose own methods don't count, and looks for a
        // parameterless method of that name at each level. The type must derive from Component, or
        // the climb runs into null.
        for (var t = type; t != typeof(Component); t = t.BaseType!)
            if (t.GetMethod(step, instance | BindingFlags.DeclaredOnly, []) != null) return true;
        return false;
    }

    /// <summary>A list that can change while it runs: newcomers wait for the next frame, leavers are skipped.</summary>
    sealed class StepList
    {
        readonly List<Component?> items = [];
        readonly Dictionary<Component, int> places = [];
        int holes;

        public void Add(Component component)
        {
            if (places.TryAdd(component, items.Count)) items.Add(component);
        }

        public void Remove(Component component)
        {
            if (!places.Remove(component, out var place)) return;
            // Leaves a hole instead of shifting the items, so the indices in places and in a
            // running loop stay valid.
            items[place] = null;
            holes++;
        }

        public void Run(Action<Component> step)
        {
            // Closes up only before the loop starts, and only if it pays: 33 holes among 60 items
            // are closed, 40 among 100 are left.
            if (holes > 32 && holes > items.Count / 2) Close();
            var count = items.Count;
            for (var i = 0; i < count; i++)
                if (items[i] is { } component) step(component);
        }

        void Close()
        {
            items.RemoveAll(item => item == null);
            for (var i = 0; i < items.Count; i++) places[items[i]!] = i;
            holes = 0;
        }
    }
}
