using Vesk.Content.People;

namespace Vesk.Cutscene;

sealed record FaceChange(FaceType Face) : Act<FaceController>
{
    protected override void Begin(Take take, FaceController bound)
    {
        // Null until the footballer is dressed.
        if (bound.Normal != null) bound.Change(Face);
    }
}
