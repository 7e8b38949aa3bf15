/*
 * Checks the simulated walker and the location service that reads its place from it. Time passes
 * in two ways: StepSeconds and Step advance the whole host, while Walker.Step moves the walker
 * alone, by a given time and direction. The walker is static and shared, so each test first puts
 * it somewhere with MoveTo or Follow and then measures how far it came from there.
 */
using System.Numerics;

namespace Kiln.Tests;

public class LocationTests : HostedTest
{
    /// <summary>
    /// Runs for each test after the base constructor has built the host, because xUnit makes a new
    /// instance each time; one test below turns the keys off.
    /// </summary>
    public LocationTests() => Walker.TakesKeys = true;

    static Walker Walker => DeviceLocation.Walker;

    [Fact]
    public void The_service_starts_soon_and_keeps_its_last_fix_after_a_stop()
    {
        Walker.MoveTo(48.1, 11.5);
        DeviceLocation.Start();
        // No frame has passed since Start, so the service can't be running yet.
        Assert.Equal(LocationStatus.Initialising, DeviceLocation.Status);
        StepSeconds(0.5);
        Assert.Equal(LocationStatus.Running, DeviceLocation.Status);

        var first = DeviceLocation.Last;
        Step();
        Assert.True(DeviceLocation.Last.Timestamp > first.Timestamp);
        DeviceLocation.Stop();
        // The service has stopped, so this move must not reach Last, which keeps 48.1 and 11.5.
        Walker.MoveTo(1, 1);
        Step();
        Assert.Equal((48.1, 11.5), (DeviceLocation.Last.Latitude, DeviceLocation.Last.Longitude));
        Assert.InRange(DeviceLocation.Last.HorizontalAccuracy, 1, 100);
    }

    /// <summary>
    /// The heading is the yaw plus the angle of the key: in the last case the view looks to 200 and
    /// the left key takes off 90, which gives 110.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1, 0)]     // up on the screen is north
    [InlineData(90, 0, 1, 90)]   // the view looks east: up is east
    [InlineData(90, 1, 0, 180)]  // and right is south
    [InlineData(200, -1, 0, 110)]
    public void Keys_walk_in_the_direction_of_the_view(float yaw, float right, float up, float heading)
    {
        Walker.MoveTo(48.1, 11.5);
        Walker.ViewYaw = yaw;
        var start = new EarthPlace(Walker.Latitude, Walker.Longitude);
        // Sixty steps of 1/60 second make one second, so the distance in metres equals
        // WalkingSpeed, split into east by the sine and north by the cosine of the heading.
        for (var i = 0; i < 60; i++) Walker.Step(1 / 60f, new(new(right, up)));

        var (east, north) = start.To(new(Walker.Latitude, Walker.Longitude));
        Assert.Equal(Walker.WalkingSpeed * MathF.Sin(heading * MathF.PI / 180), east, 0.01);
        Assert.Equal(Walker.WalkingSpeed * MathF.Cos(heading * MathF.PI / 180), north, 0.01);
        Assert.Equal(heading, Compass.TrueHeading, 0.1);
    }

    [Fact]
    public void Held_keys_walk_and_with_shift_they_run()
    {
        Walker.MoveTo(48.1, 11.5);
        Host.Input.KeyDown(Key.W);
        StepSeconds(1);
        var walked = Walker.Latitude - 48.1;
        // W is still held. Walking on would only bring the total to twice the first second, so
        // more than 2.5 times shows that shift speeds it up.
        Host.Input.KeyDown(Key.Shift);
        StepSeconds(1);
        Assert.True(walked > 0);
        Assert.True(Walker.Latitude - 48.1 > walked * 2.5);
        // No KeyUp is sent; losing the focus has to let go of both keys.
        Host.Input.FocusLost();
        Step(2);
        Assert.Equal(Vector2.Zero, Walker.Direction);
    }

    [Fact]
    public void The_device_runs_where_it_is_sent_until_keys_lead_elsewhere()
    {
        Walker.MoveTo(48.1, 11.5);
        Walker.RunTo(48.1, 11.5);
        StepSeconds(0.1);
        // The target is about 40 metres away, further than one second of running. The later
        // comparison is exact, so the run must end on the target and not beside it.
        Walker.RunTo(48.1003, 11.5003);
        StepSeconds(1);
        var start = new EarthPlace(48.1, 11.5);
        var (east, north) = start.To(new(Walker.Latitude, Walker.Longitude));
        Assert.Equal(Walker.RunningSpeed, Math.Sqrt(east * east + north * north), 0.5);
        StepSeconds(4);
        Assert.Equal((48.1003, 11.5003), (Walker.Latitude, Walker.Longitude));

        Walker.RunTo(48.2, 11.5);
        // One step to the south has to cancel the run to 48.2, or the ten frames after it would
        // lead north again.
        Walker.Step(1, new(-Vector2.UnitY));
        Step(10);
        Assert.True(Walker.Latitude < 48.1003);
    }

    [Fact]
    public void Keys_that_move_something_else_leave_the_device_where_it_is()
    {
        Walker.MoveTo(48.1, 11.5);
        Walker.MovesDevice = false;
        // The direction is still reported while the place stays; with TakesKeys off the direction
        // is zero as well.
        Walker.Step(1, new(Vector2.UnitY));
        Assert.Equal((48.1, Vector2.UnitY), (Walker.Latitude, Walker.Direction));

        Walker.TakesKeys = false;
        Walker.Step(1, new(Vector2.UnitY));
        Assert.Equal(Vector2.Zero, Walker.Direction);
    }

    [Fact]
    public void A_scripted_way_is_walked_in_its_time()
    {
        // Each point holds seconds, latitude and longitude. At 5 seconds half of the first leg is
        // done, at 15 half of the second, which leads east; at 25 the way is over and the walker
        // stays at its end.
        Walker.Follow(new(0, 48, 11), new(10, 48.001, 11), new(20, 48.001, 11.002));
        StepSeconds(5);
        Assert.Equal(48.0005, Walker.Latitude, 1e-5);
        StepSeconds(10);
        Assert.Equal(11.001, Walker.Longitude, 1e-5);
        Assert.Equal(90, Compass.TrueHeading, 0.1);
        StepSeconds(10);
        Assert.Equal((48.001, 11.002), (Math.Round(Walker.Latitude, 9), Math.Round(Walker.Longitude, 9)));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(double.NaN, 180)]
    [InlineData(90, 360)]
    public void No_place_reads_as_nowhere(double latitude, double longitude)
    {
        // A longitude of 360 is the meridian of 0 and must not come out as 0. InRange also catches
        // NaN, which NotEqual would let through.
        Walker.MoveTo(latitude, longitude);
        DeviceLocation.Start();
        StepSeconds(0.5);
        Assert.NotEqual(0, DeviceLocation.Last.Latitude);
        Assert.NotEqual(0, DeviceLocation.Last.Longitude);
        Assert.InRange(DeviceLocation.Last.Latitude, -85, 85);
    }
}
