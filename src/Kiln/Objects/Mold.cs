namespace Kiln;

/// <summary>
/// A template: it remembers how to build an actor. Its specimen can be measured but never wakes and isn't found by searches.
/// </summary>
public class Mold(Func<Actor> recipe)
{
    Actor? specimen;

    public Actor Specimen => specimen ??= recipe();

    /// <summary>Runs the recipe again. The copy wakes inside the call if its parent is active.</summary>
    public Actor Instantiate(Actor? parent)
    {
        var actor = recipe();
        actor.Mold = this;
        if (parent != null) actor.SetParent(parent);
        return actor;
    }
}

/// <summary>A template whose copies are handed out as their main component.</summary>
public sealed class Mold<T>(Func<T> recipe) : Mold(() => recipe().Actor) where T : Component
{
    public new T Instantiate(Actor? parent) => base.Instantiate(parent).Get<T>()!;
}

public static class Copies
{
    /// <summary>Builds another actor from the same mold, with this one's position, rotation and scale.</summary>
    public static Actor Clone(this Actor actor, Actor? parent = null)
    {
        var mold = actor.Mold ?? throw new InvalidOperationException($"{actor} was not made by a mold.");
        var copy = mold.Instantiate(parent ?? actor.Parent);
        copy.Transform.TakePlaceOf(actor.Transform);
        return copy;
    }
}
