using Kiln;

namespace Vesk.Content.People;

public enum FaceType
{
    Normal,
    Angry,
    Glare,
    Happy,
    Sad
}

/// <summary>Shows one of a model's faces.</summary>
public sealed class FaceController : Component
{
    public Actor? Normal { get; private set; }
    public Actor? Angry { get; private set; }
    public Actor? Glare { get; private set; }
    public Actor? Happy { get; private set; }
    public Actor? Sad { get; private set; }

    public void Setup(Actor? normal, Actor? angry, Actor? glare, Actor? happy, Actor? sad) => (Normal, Angry, Glare, Happy, Sad) = (normal, angry, glare, happy, sad);

    public void Change(FaceType type)
    {
        var face = type switch
        {
            FaceType.Normal => Normal,
            FaceType.Angry => Angry ?? Normal,
            FaceType.Glare => Glare ?? Normal,
            FaceType.Happy => Happy ?? Normal,
            FaceType.Sad => Sad ?? Normal,
            _ => null
        };
        if (face == null && type == FaceType.Normal) Log.Error("FaceNormal is null");
        Figures.ShowOnly(face, Normal, Angry, Glare, Happy, Sad);
    }

    /// <summary>Told by clips.</summary>
    internal void ShowFace(string type) => Change(Enum.Parse<FaceType>(type));
}
