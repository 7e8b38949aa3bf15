namespace Vesk;

/// <summary>How a list of cards is sorted and filtered.</summary>
public sealed class SortScene : ShowcasePage
{
    public override string Name => "Sort";

    protected override void Build(Actor page)
    {
        var list = new SortFiltering().With(SortFiltering.FilterType.Center, true).With(SortFiltering.FilterType.St, true).With(SortFiltering.FilterType.Africa, true);
        new SortPage(list, _ => { }).Actor.SetParent(page);
    }
}
