using Kiln;

namespace Vesk.Content.People;

/// <summary>Textures of clothes and faces for the engine, shared by everybody who wears the same and freed when nobody does.</summary>
static class FigureTextures
{
    static readonly WeakStore<(FaceLook Look, int Size), Texture> faces = new(face => ToTexture(FacePainter.Installed.PaintAll(face.Look, face.Size)));

    public static void Register()
    {
        var (kits, painter) = (KitBook.Installed, KitPainter.Installed);
        Provide("Tops", (name, print) => kits.Shirt(name) is { } shirt ? painter.Paint(shirt, print) : null);
        Provide("Pants", (name, print) => kits.Shorts(name) is { } shorts ? painter.Paint(shorts, print) : null);
        Provide("Socks", (name, _) => kits.Socks(name) is { } socks ? painter.Paint(socks) : null);
        Provide("Shoes", (name, _) => kits.Shoes(name) is { } shoes ? painter.Paint(shoes) : null);
        Provide("Hands", (name, _) => kits.Gloves(name) is { } gloves ? painter.Paint(gloves) : null);
    }

    /// <param name="slot">"Tops", "Pants", "Socks", "Shoes" or "Hands".</param>
    public static Texture? Cloth(string slot, string name, Print print) =>
        Assets.Load<Texture>($"AvatarTexture/{slot}/{name}" + (print.Number == 0 ? "" : $"/{print.Number}{(print.IsStar ? "*" : "")}/{print.Name}"));

    /// <summary>All expressions of a face, three in a row.</summary>
    public static Texture Face(FaceLook look, int size) => faces.Get((look, size));

    /// <summary>What follows the texture's name in its path is printed on the cloth: a number, with a * for stars, and letters.</summary>
    static void Provide(string slot, Func<string, Print, Pixels?> paint) => Assets.Provide<Texture>($"AvatarTexture/{slot}/", path =>
    {
        var parts = path.Split('/', 3);
        var print = parts.Length > 1 && int.TryParse(parts[1].TrimEnd('*'), out var number) ? new Print(number, parts.ElementAtOrDefault(2) ?? "", parts[1].EndsWith('*')) : Print.None;
        return paint(parts[0], print) is { } pixels ? ToTexture(pixels) : null;
    }, heavy: true);

    static Texture ToTexture(Pixels pixels) => new(pixels.Width, pixels.Height, pixels.Bytes);
}
