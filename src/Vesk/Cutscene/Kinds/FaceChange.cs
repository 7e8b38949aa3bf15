using Vesk.Content.People;

namespace Vesk.Cutscene;

sealed record FaceChange(FaceType Face) : Act<FaceController>
{
    protected override void Begin(Take take, FaceController bound)
    {
        // Who is not dressed yet has none.
        if (bound.Normal != null) bound.Change(Face);
    }
}
