namespace Kiln;

/// <summary>Room along the four edges of a rectangle.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public Edges(float all) : this(all, all, all, all)
    {
    }

    public Edges(float leftRight, float topBottom) : this(leftRight, topBottom, leftRight, topBottom)
    {
    }

    public float Width => Left + Right;
    public float Height => Top + Bottom;
}
