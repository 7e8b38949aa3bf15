/*
 * Steps the live animation drivers in ascending Order; those with equal Order run in the sequence
 * in which they were added.
 */
namespace Kiln;

sealed class AnimationLoop
{
    readonly List<AnimationDriver> drivers = [];

    public void Add(AnimationDriver driver)
    {
        var after = drivers.FindIndex(other => other.Order > driver.Order);
        drivers.Insert(after < 0 ? drivers.Count : after, driver);
    }

    public void Remove(AnimationDriver driver) => drivers.Remove(driver);

    public void Step()
    {
        // The copy lets a driver add or remove others meanwhile. A failure is logged and the rest
        // still run.
        foreach (var driver in drivers.ToArray())
        {
            if (!driver.IsLive) continue;
            try
            {
                driver.Step();
            }
            catch (Exception e)
            {
                Log.Error(e, $"{driver} failed");
            }
        }
    }
}
