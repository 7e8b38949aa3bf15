using System.Numerics;
using Kiln;

namespace Vesk.Content.Arena;

/// <summary>A piece of the arena: built on a worker thread, shown on the main one.</summary>
sealed record ArenaPart(string Name, Mesh Mesh, Material Material, Vector3 Place = default)
{
    public static ArenaPart Of(string name, Material material, Action<MeshBuilder> build, Vector3 place = default)
    {
        var builder = new MeshBuilder();
        build(builder);
        return new(name, builder.Build(name), material, place);
    }

    public Actor Show(Actor parent)
    {
        var actor = new Actor(Name) { Layer = parent.Layer };
        actor.Transform.LocalPosition = Place;
        actor.Add(new MeshRenderer(Mesh, Material));
        actor.SetParent(parent);
        return actor;
    }
}
