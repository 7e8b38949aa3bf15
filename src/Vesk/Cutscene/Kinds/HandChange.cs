/*
 * Changes the hands once, at the start, unless the controller's Normal is still null.
 */
using Vesk.Content.People;

namespace Vesk.Cutscene;

sealed record HandChange(HandType Hand) : Act<HandController>
{
    protected override void Begin(Take take, HandController bound)
    {
        if (bound.Normal != null) bound.Change(Hand);
    }
}
