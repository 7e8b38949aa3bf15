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
    FaceType chosen;

    public Actor? Normal { get; private set; }
    public Actor? Angry { get; private set; }
    public Actor? Glare { get; private set; }
    public Actor? Happy { get; private set; }
    public Actor? Sad { get; private set; }

    public void Setup(Actor? normal, Actor? angry, Actor? glare, Actor? happy, Actor? sad) => (Normal, Angry, Glare, Happy, Sad) = (normal, angry, glare, happy, sad);

    /// <summary>Shows a face until the next call. Any but the normal one overrides the faces of the motions.</summary>
    public void Change(FaceType type)
    {
        chosen = type;
        Show(type);
    }

    void Show(FaceType type)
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

    /// <summary>Called by clips, also when one begins.</summary>
    internal void ShowFace(string type)
    {
        if (Normal != null) Show(chosen == FaceType.Normal ? Enum.Parse<FaceType>(type) : chosen);
    }
}
