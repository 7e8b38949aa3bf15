namespace Kiln;

/// <summary>Paints a tree of actors with rectangles.</summary>
sealed class UiPainter
{
}
