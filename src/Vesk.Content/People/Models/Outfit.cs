/*
 * Builds the meshes and materials of a look, then dresses a model with them in one go. Make picks
 * a single joined piece for far figures or separate slots for the others, and fills a table keyed
 * by the name of the renderer that each entry is meant for. LayOut turns the table into an
 * inactive tree of renderers bound to the model's skeleton. PutOn then hands these over by name
 * and fits the bones to the build, so both need the same model, in that order.
 */
using System.Numerics;
using Kiln;

namespace Vesk.Content.People;

/// <summary>All meshes and materials of one look, ready to be put on a model.</summary>
sealed class Outfit
{
    /// <summary>Films draw lines over everything before the first of these; on the map, figures come after what is drawn on the ground.</summary>
    const int Queue = 2501, FarQueue = 2485;

    readonly Dictionary<string, (Mesh Mesh, Material[] Materials)> parts = [];
    readonly Build build;
    /// <summary>
    /// Stays null for a figure made of a single piece, which has no separate face to blink with.
    /// </summary>
    readonly Mesh? shutEyes;

    /// <summary>Made of a single piece.</summary>
    Outfit(FootballerLook look, Shader[] passes)
    {
        build = Anatomy.Installed.Builds[look.Build];
        var material = WholeFigure.Material(look);
        (material.MorePasses, material.Queue) = (passes, FarQueue);
        // The whole body goes into the slot of the shirt. As no other slot is filled, PutOn
        // empties the remaining renderers, which would otherwise draw old clothes over it.
        parts["Tops"] = (WholeFigure.Mesh(look), [material]);
    }

    Outfit(FootballerLook look, Detail detail, Shader[] passes)
    {
        build = Anatomy.Installed.Builds[look.Build];
        var clothes = look.Clothes;
        var faceSize = detail == Detail.Full ? 512 : 256;
        MakeAhead(look, detail, faceSize);
        var face = PartStore.Installed.Get(look.Face, detail: detail);
        // One material serves all expressions; only the meshes differ, each pointing at its own
        // cell of the face texture.
        Material[] painted = [Paint(look, face[0], FigureTextures.Face(look.FaceLook, faceSize), passes)];
        Mesh FaceMesh(Expression expression) => FigureMeshes.Get($"{detail} {look.Face} {expression}", face, Cell(expression));
        foreach (var expression in (ReadOnlySpan<Expression>)[Expression.Angry, Expression.Glare, Expression.Happy, Expression.Sad]) parts[$"Face_{expression}"] = (FaceMesh(expression), painted);
        parts["Face"] = (FaceMesh(Expression.Normal), painted);
        shutEyes = FaceMesh(Expression.Blink);

        Wear("Tops", clothes.Tops, () => FigureTextures.Cloth("Tops", clothes.TopsTexture, clothes.Print));
        Wear("Pants", clothes.Pants, () => FigureTextures.Cloth("Pants", clothes.PantsTexture, clothes.Print));
        Wear("Socks", clothes.Socks, () => FigureTextures.Cloth("Socks", clothes.SocksTexture, Print.None));
        Wear("Shoes", clothes.Shoes, () => FigureTextures.Cloth("Shoes", clothes.ShoesTexture, Print.None));
        Wear("Hands", clothes.Hands, () => FigureTextures.Cloth("Hands", clothes.GloveTexture, Print.None));
        Wear("Hands_hold", clothes.Hands + "_hold", () => FigureTextures.Cloth("Hands", clothes.GloveTexture, Print.None));

        // A beard is fetched for a particular face, so the face is part of the name under which
        // hair and beard are joined below.
        var hair = look.Hair == null ? [] : PartStore.Installed.Get(look.Hair, detail: detail);
        var beard = look.Beard == null ? [] : PartStore.Installed.Get(look.Beard, look.Face, detail);
        Put("Hair", $"{look.Hair} {look.Beard} {look.Face}", [.. hair, .. beard], null);

        void Wear(string slot, string part, Func<Texture?> texture)
        {
            // The texture is only asked for if at least one piece uses it.
            var pieces = PartStore.Installed.Get(part, detail: detail);
            Put(slot, part, pieces, pieces.Any(piece => piece.IsTextured) ? texture() : null);
        }

        void Put(string slot, string name, Piece[] pieces, Texture? texture)
        {
            // A slot without pieces gets no entry, for example for somebody bald and beardless,
            // and PutOn then clears that renderer. The materials keep the order of the pieces.
            if (pieces.Length > 0) parts[slot] = (FigureMeshes.Get($"{detail} {name}", pieces), [.. pieces.Select(piece => Paint(look, piece, texture, passes))]);
        }
    }

    /// <summary>Makes everything that takes time in parallel, so that the constructor finds it ready.</summary>
    static void MakeAhead(FootballerLook look, Detail detail, int faceSize)
    {
        // The results are dropped here, as the constructor asks for the same things again. Names,
        // sizes and detail must therefore match its requests, or it has to make them itself.
        var (clothes, parts) = (look.Clothes, PartStore.Installed);
        Parallel.Invoke(
            () => FigureTextures.Face(look.FaceLook, faceSize),
            () => FigureTextures.Cloth("Tops", clothes.TopsTexture, clothes.Print),
            () => FigureTextures.Cloth("Pants", clothes.PantsTexture, clothes.Print),
            () => FigureTextures.Cloth("Socks", clothes.SocksTexture, Print.None),
            () => FigureTextures.Cloth("Shoes", clothes.ShoesTexture, Print.None),
            () => { if (look.Hair != null) parts.Get(look.Hair, detail: detail); },
            () => { if (look.Beard != null) parts.Get(look.Beard, look.Face, detail); },
            () => Parallel.ForEach([look.Face, clothes.Tops, clothes.Pants, clothes.Socks, clothes.Shoes, clothes.Hands, clothes.Hands + "_hold"], part => parts.Get(part, detail: detail)));
    }

    /// <summary>Takes up to half a second for somebody new, so call it on a worker.</summary>
    public static Outfit Make(FootballerLook look, Detail detail, bool hasOutline = true, bool hasShadow = true)
    {
        // Outline and ground shadow are extra passes on a far figure's only material. Closer
        // figures get the outline as a pass, but the shadow as a mesh of its own.
        Shader[] outline = hasOutline ? [Shaders.Outline] : [];
        if (detail == Detail.Far) return new(look, hasShadow ? [.. outline, Shaders.GroundShadow] : outline);
        // The shadow of a coarse mesh looks the same, and takes a single draw call.
        var shadow = hasShadow ? Task.Run(() => WholeFigure.Mesh(look)) : null;
        var outfit = new Outfit(look, detail, outline);
#pragma warning disable RS0030 // Workers may wait.
        // Waits for the mesh that was begun before the constructor ran, so the two overlap.
        // GlowObjectCmd draws its line with the material of this renderer.
        if (shadow != null) outfit.parts["Shadow"] = (shadow.Result, [new(Shaders.GroundShadow)]);
#pragma warning restore RS0030
        return outfit;
    }

    /// <summary>Makes an inactive part for each renderer of the model, so that all can be prepared and then put on in one frame.</summary>
    public Actor LayOut(Actor model) => new Actor("Outfit") { ActiveSelf = false }.With([.. parts.Select(part =>
    {
        var actor = new Actor(part.Key);
        actor.Add(new SkinnedMeshRenderer { Skeleton = model.Get<Skeleton>(), Mesh = part.Value.Mesh, Materials = part.Value.Materials });
        return actor;
    })]);

    public void PutOn(Actor model, Actor laidOut)
    {
        // Faces and hands that are not showing at the moment have to be dressed too, or they would
        // appear in old clothes later.
        foreach (var renderer in model.AllInChildren<SkinnedMeshRenderer>(alsoInactive: true))
        {
            if (laidOut.Find(renderer.Actor.Name) is { } part) renderer.TakeOver(part.Get<SkinnedMeshRenderer>()!);
            else (renderer.Mesh, renderer.Materials) = (null, []);
        }
        // The model must have this face with its Blinking, whatever the detail.
        model.Find("Mesh/Face/Face")!.Get<Blinking>()!.Closed = shutEyes;
        Shape(model);
    }

    void Shape(Actor model)
    {
        model.Transform.LocalScale = new(build.Scale);
        var skeleton = model.Get<Skeleton>()!;
        var bones = Anatomy.Installed.Bones;
        // Widths and Joints run parallel to Bones. Joints are measured from a common origin while
        // a bone's place is relative to its parent, hence the subtraction: a joint at height 1.4
        // under a parent at 1.0 is placed 0.4 above it.
        for (var i = 0; i < bones.Count; i++)
        {
            skeleton.SetShape(bones[i].Name, build.Widths[i]);
            // The hips' place belongs to the clips.
            if (bones[i].Parent is >= 0 and var parent && bones[i].Name != "Hips") skeleton[bones[i].Name]!.LocalPosition = build.Joints[i] - build.Joints[parent];
        }
    }

    /// <summary>Lets light fall on a figure's edge from behind.</summary>
    public static void SetRim(Material material, Color? light)
    {
        // Without a light RIM is left as it is and _Rim becomes all zeros.
        if (light != null) material.Enable("RIM");
        material.Set("_Rim", light?.WithAlpha(0.85f) ?? default);
    }

    /// <summary>
    /// Offset and size of an expression's cell as shares of the texture, counted row by row. In a
    /// grid of 4 columns and 2 rows, number 5 would be column 1, row 1: offset (0.25, 0.5), size
    /// (0.25, 0.5).
    /// </summary>
    static Vector4 Cell(Expression expression) =>
        new((float)((int)expression % FacePainter.Columns) / FacePainter.Columns, (float)((int)expression / FacePainter.Columns) / FacePainter.Rows, 1f / FacePainter.Columns, 1f / FacePainter.Rows);

    /// <summary>
    /// Makes a new material on each call, so that SoccerPlayer.SetRim can light one figure without
    /// touching others.
    /// </summary>
    static Material Paint(FootballerLook look, Piece piece, Texture? texture, Shader[] passes)
    {
        var (kind, color) = ToonMaterial.Of(piece, look);
        var material = new Material(Shaders.Toon, "Avatar_" + piece.Material.TrimStart('_')) { Color = color, MorePasses = passes, Queue = Queue };
        // A piece that has no texture to use keeps its plain colour, and cloth then gets no folds
        // either.
        if (piece.IsTextured && texture != null)
        {
            material.Texture = texture;
            if (kind == ToonKind.Cloth) material.Enable("FOLDS");
        }
        if (kind == ToonKind.Hair) material.Enable("HAIR");
        if (kind is ToonKind.Face or ToonKind.Stubble) material.Enable("FACE");
        var (shadow, deep) = ToonLight.Tones(kind);
        material.Set("_Shadow", shadow);
        material.Set("_Deep", deep);
        if (look.IsStar) SetRim(material, ToonLight.OfStars);
        return material;
    }
}
