/*
 * Plays the entry staging for a made-up player of class SS; Build only adds the actors, and the
 * nested component runs the film as a task when it starts, with the staging it was given.
 */
namespace Vesk.Stadium;

/// <summary>The middle of the film for somebody of class SS.</summary>
public sealed class ClassAEntryScene : Showcase
{
    public override string Name => "ClassAEntry";

    public override double Seconds => 4.2;

    public override void Build(Scene scene)
    {
        GameContent.Open();
        var staging = ClassAEntryStaging.Build();
        scene.Add(staging.Actor);
        scene.Add(new Actor("Player")).Add(new Player { Staging = staging });
    }

    sealed class Player : Component
    {
        public required ClassAEntryStaging Staging { get; init; }

        protected override void Start() => Run(() => Staging.Play(new(new() { Ability = ABILITY_ID.SS, Position = POSITION_ID.ST })));
    }
}
