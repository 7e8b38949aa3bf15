namespace Vesk.Effects;

/// <summary>Adds a colour to a whole model, which gets its own copies of its materials for this.</summary>
public sealed class AddColorController : Component
{
    Material[]? materials;

    public void Setup(Actor model) => materials =
    [
        .. from renderer in model.AllInChildren<Renderer>(alsoInactive: true)
           from part in Enumerable.Range(0, renderer.Materials.Length)
           where renderer.Materials[part] != null
           select renderer.OwnMaterial(part)
    ];

    /// <param name="color">Its alpha says how much of it is added.</param>
    public void SetColor(Color color)
    {
        if (materials == null) Setup(Actor);
        var light = new Color(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
        foreach (var material in materials!) material.Set("_AddColor", light);
    }
}
