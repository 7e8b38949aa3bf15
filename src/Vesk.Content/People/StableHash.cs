namespace Vesk.Content.People;

/// <summary>A number for a name that is the same in every run.</summary>
static class StableHash
{
    public static int Of(string text)
    {
        var hash = 2166136261u;
        foreach (var letter in text) hash = (hash ^ letter) * 16777619;
        return (int)(hash >> 1);
    }
}
