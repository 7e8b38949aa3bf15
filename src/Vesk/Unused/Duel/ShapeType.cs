namespace Vesk.Duel;

/// <summary>What a <see cref="ShapeRecognizer"/> knows.</summary>
public enum ShapeType
{
    Circle,
    Triangle,
    Rectangle,
    Star
}
