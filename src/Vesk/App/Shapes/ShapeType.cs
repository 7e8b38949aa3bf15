namespace Vesk.App;

/// <summary>What a shape recognizer knows.</summary>
public enum ShapeType
{
    Circle,
    Triangle,
    Rectangle,
    Star,
}
