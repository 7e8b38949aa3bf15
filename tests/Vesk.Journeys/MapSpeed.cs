/*
 * Measures the frames of the map in named stretches that follow each other in one journey. Measure
 * begins a stretch on the meter, awaits the given action and ends the stretch under its name;
 * while the meter is on, Step lets it run the window's frames in place of the base class. Each
 * stretch builds on the state the earlier ones left behind: the invited people, for example, are
 * not taken away before the walk and the night. A new stretch therefore belongs where its
 * surroundings fit.
 */
using System.Numerics;
using Kiln;
using Vesk.Contract;
using Vesk.Desktop;
using Vesk.Map;

namespace Vesk.Journeys;

/// <summary>
/// How long the frames of the map take: by day, by night, among people, and on a way of ten kilometres. Measured when VESK_SPEED
/// is set; the numbers go to "artifacts/speed.txt". On a busy machine compare the processor's time only.
/// </summary>
public sealed class MapSpeed : TimedJourney
{
    /// <summary>
    /// Passed to Rests as 900 / 60 = 15 seconds, so the count is right at 60 frames a second.
    /// </summary>
    const int StillFrames = 900;

    /// <summary>Metres, and metres a second: as fast as a candy carries the user.</summary>
    const double Way = 10_000, Haste = 69;

    /// <summary>
    /// Null until the test sets it, which is why Step asks first.
    /// </summary>
    FrameMeter? meter;

    static ZRMapMain Map => ZRMapMain.Instance!;

    [MeasuredFact]
    public void Frames_of_the_map()
    {
        meter = new(Path.Combine(Pictures, "../speed.txt"));
        Play(async () =>
        {
            await TurnOn();
            // Not awaited yet, because the map opens in the course of joining and that opening is
            // to be measured. The await after it brings out any failure.
            var joining = JoinIn();
            await Open("First opening", null);
            await joining;
            var last = Map;
            KilnSceneManager.Instance.LoadScene(SceneNames.Map, isAdditive: false);
            await Open("Next opening", last);
            await ReadNotices();
            // Moves the clock on to the next noon: at 15:00 by (36 - 15) % 24 = 21 hours, at 10:00
            // by 2.
            Clock.Skip(TimeSpan.FromHours((36 - Clock.GetLocalNow().TimeOfDay.TotalHours) % 24));
            await Stand("Day");
            await Press("Menu");
            await Stand("Menu over it");
            await CloseAll();
            Invite();
            await Stand("Twelve people");
            // The value "2" asks for a shorter run, without the long walk and the night.
            if (Environment.GetEnvironmentVariable("VESK_SPEED") == "2") return;
            await Measure("Ten kilometres", Walk, isSteady: true);
            // Noon was set above, so ten hours more lead to some time after 22:00.
            Clock.Skip(TimeSpan.FromHours(10));
            await Stand("Night");
        });
        Assert.Empty(TakeErrors());
    }

    protected override void Step(Launch launch, int frame)
    {
        if (meter is { IsOn: true })
        {
            Screen.ShowsOnlyCorner = false;
            meter.Measure(launch.Window.RunFrame);
        }
        else base.Step(launch, frame);
    }

    /// <summary>From opening the map to its first frame, and until all streets are there.</summary>
    async Task Open(string name, ZRMapMain? last)
    {
        // With null for the last map any map will do; otherwise it has to be another instance than
        // the one before.
        Assert.True(await Visitor.Waits(() => ZRMapMain.Instance is { } map && map != last));
        await Measure(name, () => Visitor.Waits(() => Map.IsMapInitializeLoad), isSteady: true);
        // Begins where the stretch before ended, so it counts only the time the streets need
        // beyond the map's first loading.
        await Measure("  all streets", () => Visitor.Waits(() => Map.Town.IsReady), isSteady: true);
    }

    async Task Stand(string name)
    {
        // Streets and stadiums have to be in place, and three more seconds pass, so that loading
        // doesn't count as standing still.
        Assert.True(await Visitor.Waits(() => Map.Town.IsReady && !Map.Stadiums.IsPlacing));
        await Visitor.Rests(3);
        await Measure(name, () => Visitor.Rests(StillFrames / 60.0), isSteady: false);
        Keep(name);
    }

    async Task Measure(string name, Func<Task> way, bool isSteady)
    {
        meter!.Begin(isSteady);
        await way();
        meter.End(name);
    }

    async Task Walk()
    {
        var walker = DeviceLocation.Walker;
        var (latitude, longitude) = (walker.Latitude, walker.Longitude);
        // 10,000 / 111,320 is about 0.09 degrees of latitude. At 69 metres a second the way takes
        // some 145 seconds, and it counts as done within 0.0001 degrees, about 11 metres.
        var target = latitude + Way / 111_320;
        walker.Follow(new(0, latitude, longitude), new(Way / Haste, target, longitude));
        while (Math.Abs(Map.LatLng.Latitude - target) > 0.0001) await Visitor.Rests(1);
    }

    /// <summary>Four stadiums around the user, with three challengers each.</summary>
    static void Invite()
    {
        var here = Map.AvaterController.Position;
        // Offsets from the user's figure, turned into coordinates one by one.
        Vector3[] places = [new(-40, 0, 70), new(40, 0, 70), new(-45, 0, 5), new(45, 0, 5)];
        Map.Stadiums.SetNewInfo(places.Select(place => At(Map.FromVector3ToLatLng(here + place))), _ => 0);
    }

    /// <summary>
    /// Fresh keys at each call keep the four stadiums and their twelve challengers apart, though
    /// all else but the place is the same.
    /// </summary>
    static StadiumInfomation At(LatLng place) => new()
    {
        StadiumKey = Ulid.NewUlid(),
        Type = STADIUM_TYPE.UserStadium,
        Name = "Lantern Park",
        Level = 30,
        Grade = 3,
        Area = ASSOCIATION_AREA.UEFA,
        Latitude = place.Latitude,
        Longitude = place.Longitude,
        ChallengerList = [.. Enumerable.Range(0, 3).Select(_ => new ChallengerUserInfo { ChallengerKey = Ulid.NewUlid(), Name = "Sofia", Avatar = WorldManager.Instance!.UserDetail?.Avatar })]
    };

    sealed class MeasuredFactAttribute : FactAttribute
    {
        public MeasuredFactAttribute()
        {
            // A skipped fact is reported but not run. Any value of the variable lets it run.
            if (Environment.GetEnvironmentVariable("VESK_SPEED") == null) Skip = "Set VESK_SPEED to measure.";
        }
    }
}
