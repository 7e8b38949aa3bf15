using System.Numerics;
using Kiln;

namespace Vesk.Content.Effects;

/// <summary>A part of an effect: particles that come from one place. An effect is a stack of layers, the lowest first.</summary>
readonly record struct Layer(ParticleEffect Particles, Vector3 Place = default)
{
    public static implicit operator Layer(ParticleEffect particles) => new(particles);

    /// <summary>An effect for canvases, in their units.</summary>
    public static Mold OnCanvas(params Layer[] layers) => new(() => Stack(layers, static name => Actor.WithRect(name)));

    /// <summary>An effect among models, in metres.</summary>
    public static Mold InWorld(params Layer[] layers) => new(() => Stack(layers, static name => new(name)));

    /// <summary>Puts the first layer on the root object, so that its duration counts as the effect's, unless it has a place of its own.</summary>
    static Actor Stack(Layer[] layers, Func<string, Actor> make)
    {
        var effect = make("Effect");
        var first = layers[0].Place == default ? 1 : 0;
        if (first == 1) layers[0].Put(effect);
        foreach (var layer in layers.AsSpan(first)) effect.With(layer.Put(make("Layer")));
        return effect;
    }

    public Actor Put(Actor actor)
    {
        actor.Transform.LocalPosition = Place;
        actor.Add(new ParticleSystem(Particles));
        return actor;
    }
}
