/*
 * Keeps the tweens that are not over, advances them on each Step, and finds or kills them by
 * target.
 */
namespace Kiln;

sealed class TweenLoop
{
    readonly List<Tween> tweens = [];

    public void Add(Tween tween) => tweens.Add(tween);

    /// <summary>Advances all tweens in order of creation. Those made meanwhile begin at the next step.</summary>
    public void Step(double delta, double unscaledDelta)
    {
        var count = tweens.Count;
        for (var i = 0; i < count; i++)
        {
            var tween = tweens[i];
            try
            {
                tween.Step(tween.IsUnscaled ? unscaledDelta : delta);
            }
            catch (Exception e)
            {
                Log.Error(e);
                // Ends it without completions; left running, it could throw again at every step.
                tween.Kill();
            }
        }
        tweens.RemoveAll(static tween => tween.IsOver);
    }

    public IEnumerable<Tween> Of(object target) => tweens.Where(tween => !tween.IsOver && tween.Target == target);

    public void Kill(object target, bool complete)
    {
        // Needs the copy because completions may add tweens while Of is still reading the list.
        foreach (var tween in Of(target).ToArray()) tween.Kill(complete);
    }
}
