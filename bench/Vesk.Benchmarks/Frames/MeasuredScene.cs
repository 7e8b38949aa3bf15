/*
 * Defines the scenes that can be measured and when each is ready. Named picks one, and the meter
 * then calls IsReady frame after frame, which also does the setup: MapByDay fixes the clock and
 * waits for the map, and RivalsByNight adds its figures once that has succeeded.
 */
using System.Numerics;
using Kiln;
using Vesk.Contract;
using Vesk.Map;

namespace Vesk.Benchmarks.Frames;

abstract class MeasuredScene
{
    public static MeasuredScene Named(string name) => name switch
    {
        "map" => new MapByDay(),
        "rivals" => new RivalsByNight(),
        "film" => new Film(),
        _ => throw new ArgumentException($"Nobody measures \"{name}\".")
    };

    /// <summary>Asked after each frame, so it may also see to things.</summary>
    public abstract bool IsReady();

    sealed class Film : MeasuredScene
    {
        public override bool IsReady() => Scenes.IsLoaded("FilmRound");
    }

    class MapByDay : MeasuredScene
    {
        protected virtual double Hour => 12;

        public override bool IsReady()
        {
            // The type check keeps one LocalHour in place, so its offset isn't computed anew each
            // frame, yet sets it again if another clock has taken over.
            if (Time.Clock is not LocalHour) Time.Clock = new LocalHour(Hour);
            // Notices are different every day.
            Doors.SkipsNotices = true;
            // A missing map or town fails the pattern and simply counts as not ready.
            return ZRMapMain.Instance is { IsWalking: true, Town.IsReady: true };
        }
    }

    /// <summary>Twelve rivals waiting for a street battle stand around the user.</summary>
    sealed class RivalsByNight : MapByDay
    {
        MapStreetBattleController[]? rivals;

        protected override double Hour => 22;

        public override bool IsReady()
        {
            if (!base.IsReady()) return false;
            var map = ZRMapMain.Instance!;
            // Placed once, on the first frame when the map is ready, since Place needs its icons
            // and the user's position. Grow follows the zoom each frame.
            rivals ??= [.. Enumerable.Range(0, 12).Select(i => Place(map, i))];
            foreach (var rival in rivals) rival.Grow(map.MapOrbit.Zoom);
            return true;
        }

        static MapStreetBattleController Place(ZRMapMain map, int i)
        {
            var rival = MapStreetBattleController.Build(map.Stadiums.Icons.First(), new() { Name = $"Rival {i}", Avatar = WorldManager.Instance!.UserDetail!.Avatar, Position = (POSITION_ID)(i + 1) });
            map.Actor.Scene!.Add(rival.Actor);
            // Spreads them 30 degrees apart on a circle of radius 30: rival 0 is offset by (0, 0,
            // 30), rival 3 by (30, 0, 0).
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            rival.Transform.Position = map.AvaterController.Position + new Vector3(sin, 0, cos) * 30;
            return rival;
        }
    }

    /// <summary>The actual time, in a time zone where it is this hour.</summary>
    sealed class LocalHour(double hour) : TimeProvider
    {
        /// <summary>
        /// The remainder brings the offset within 12 hours either way, as time zones allow no more
        /// than 14. For hour 22 at 3:00 UTC, 19 becomes -5, and 3:00 less 5 hours is 22:00. The
        /// cast drops fractions because offsets must be whole minutes.
        /// </summary>
        public override TimeZoneInfo LocalTimeZone { get; } =
            TimeZoneInfo.CreateCustomTimeZone("Here", TimeSpan.FromMinutes((int)(Math.IEEERemainder(hour - DateTime.UtcNow.TimeOfDay.TotalHours, 24) * 60)), null, null);
    }
}
