/*
 * Builds the tree of actors for a footballer's model: the bones from the anatomy's list, and
 * beside them "Mesh" with an actor and renderer for each part. The renderers get no meshes here.
 * Faces and hands are alternatives of which the first starts active, and ShowOnly switches between
 * them.
 */
using System.Numerics;
using Kiln;

namespace Vesk.Content.People;

/// <summary>Puts the actors of a footballer together: bones, and a renderer for each part.</summary>
static class Figures
{
    static readonly string[] faces = ["Face", "Face_Angry", "Face_Glare", "Face_Happy", "Face_Sad"];
    static readonly string[] hands = ["Hands", "Hands_hold"];
    static readonly string[] clothes = ["Hair", "Tops", "Pants", "Socks", "Shoes", "Shadow"];

    public static Vector3 HeadCentre { get; } = new(0, 1.64f, -0.012f);

    public static Actor MakeModel(string name)
    {
        var bones = MakeBones();
        var face = new Actor("Face").With([.. faces.Select((renderer, i) => MakePart(renderer, i == 0))]);
        var hand = new Actor("Hands").With([.. hands.Select((renderer, i) => MakePart(renderer, i == 0))]);
        var model = new Actor(name).With(bones[0], new Actor("Mesh").With(face, hand).With([.. clothes.Select(renderer => MakePart(renderer, true))]));
        model.Add(new Skeleton());
        model.Add(new Animator());

        // Relies on "Face" being first in faces; the other expressions get no Blinking.
        var open = face.Children[0];
        open.Add(new Blinking { Face = open.Get<SkinnedMeshRenderer>()! });
        var hair = model.Find("Mesh/Hair")!;
        hair.Add(new HairShine { Hair = hair.Get<SkinnedMeshRenderer>()!, Head = bones[Anatomy.Installed["Head"]].Transform });
        return model;
    }

    /// <summary>
    /// If chosen is null or no longer alive, all the others are hidden and nothing is shown.
    /// </summary>
    public static void ShowOnly(Actor? chosen, params ReadOnlySpan<Actor?> all)
    {
        foreach (var actor in all)
            if (actor != chosen && actor.IsAlive()) actor!.ActiveSelf = false;
        if (chosen.IsAlive()) chosen!.ActiveSelf = true;
    }

    static Actor MakePart(string name, bool active)
    {
        var part = new Actor(name) { ActiveSelf = active };
        part.Add(new SkinnedMeshRenderer());
        return part;
    }

    /// <summary>
    /// Bone 0 must be the root, since MakeModel attaches only that one and the rest hang below it.
    /// </summary>
    static Actor[] MakeBones()
    {
        var bones = Anatomy.Installed.Bones;
        var actors = new Actor[bones.Count];
        for (var i = 0; i < actors.Length; i++)
        {
            actors[i] = new(bones[i].Name);
            if (bones[i].Parent < 0) continue;
            // Parents must come before their children in the list, or this entry would still be
            // null.
            actors[i].SetParent(actors[bones[i].Parent]);
            // Places are measured from the model's origin, so a bone at height 1.5 under a parent
            // at 1.0 gets 0.5.
            actors[i].Transform.LocalPosition = bones[i].Place - bones[bones[i].Parent].Place;
        }
        return actors;
    }
}
