/*
 * Tests the ring of player icons in the stadium menu frame by frame, on a clock that only Run
 * moves. Come makes up a player and adds him to comers, Detail picks those whose time is not over,
 * and programme.Take hands them to the programme behind the ring; the programme can also ask for
 * them through Answer. Run then steps the scene, and the tests read the outcome from
 * ring.ActiveIconInfos, the front icon first. Visit is the host of the ring and records who is
 * announced.
 */
using System.Numerics;
using Kiln;
using Vesk.Contract;
using Vesk.Stadium;

namespace Vesk.Tests.Stadium;

public sealed class RingTests : UiTest
{
    readonly TurnedClock clock = new();
    readonly Random random = new(7);
    readonly List<StadiumPlayer> comers = [];
    readonly Visit visit = new();
    readonly StadiumProgramme programme;
    readonly StadiumMenuPlayerIconFrames ring;

    public RingTests()
    {
        Time.Clock = clock;
        var camera = new Actor("Camera").Add(new Camera { FieldOfView = 40 });
        camera.Transform.Position = new(0, 1.3f, -9);
        Scene.Add(camera.Actor);
        var (far, near) = (Ui.Canvas("Far", 1, fillsScreen: true), Ui.Canvas("Near", 2, fillsScreen: true));
        Scene.Add(far.Actor);
        Scene.Add(near.Actor);
        var area = Ui.Group("Area");
        area.SetParent(Canvas.Actor);
        programme = new Actor("Programme").Add(new StadiumProgramme { Question = Answer });
        Scene.Add(programme.Actor);
        ring = new Actor("Ring").Add(new StadiumMenuPlayerIconFrames { Programme = programme, PlayerCamera = camera, Far = far, Near = near, TouchArea = area, Host = visit });
        Scene.Add(ring.Actor);
    }

    [Theory]
    [InlineData(5)]
    [InlineData(6)]
    [InlineData(7)]
    [InlineData(8)]
    public void Who_comes_stands_in_front_who_goes_leaves_no_gap_and_the_ring_turns_both_ways(int count)
    {
        // One fewer than count, as the guest below makes it full. Power falls from 99, so
        // comers[0] is the strongest and has to stand in front.
        for (var i = 1; i < count; i++) Come(-60 + i, 600, power: 100 - i);
        programme.Take(Detail());
        Run(2);
        Assert.Equal(count - 1, ring.ActiveIconInfos.Count);
        Assert.Equal(comers[0].PlayerKey, ring.ActiveIconInfos[0].PlayerSlot.PlayerKey);

        // The icons go to the left, so whoever stood on the right is in front.
        var order = Keys();
        ring.ArrowMoveLeft();
        Run(1);
        Assert.Equal([order[^1], .. order[..^1]], Keys());
        ring.ArrowMoveRight();
        Run(1);
        Assert.Equal(order, Keys());

        Run(6);
        // The weakest of them all, yet expected in front, because he has only just come.
        var guest = Come(0, 300, power: 1);
        programme.Take(Detail());
        Run(1);
        Assert.Equal([guest.PlayerKey, .. order], Keys());
        Assert.Equal(count, Places().Distinct().Count());

        // Detail keeps only those whose end is later than now, so the guest is missing from the
        // next list.
        guest.AppearEndDateTime = clock.Now;
        programme.Take(Detail());
        Run(3);
        Assert.Equal(order, Keys());
        Assert.Empty(Errors);
    }

    [Fact]
    public void Everybody_wears_his_number_guests_of_flags_the_last_ones_and_keeps_it_while_the_ring_turns()
    {
        PLAYER_TRANSACTION_CLASS[] kinds =
            [PLAYER_TRANSACTION_CLASS.Position, PLAYER_TRANSACTION_CLASS.Area, PLAYER_TRANSACTION_CLASS.Nationality, PLAYER_TRANSACTION_CLASS.Zantor, PLAYER_TRANSACTION_CLASS.Near];
        // comers.Count is read before Come adds to it, so power falls from 100 to 96. The
        // strongest, of class Position, still gets the last number and the weakest, of class Near,
        // the first, so power does not decide here.
        foreach (var kind in kinds) Come(-60, 600, power: 100 - comers.Count).AppearClass = kind;
        programme.Take(Detail());
        Run(2);
        Assert.Equal(["5 / 5", "3 / 5", "4 / 5", "2 / 5", "1 / 5"], Numbers());
        ring.ArrowMoveLeft();
        Run(1);
        Assert.Equal(["5 / 5", "3 / 5", "4 / 5", "2 / 5", "1 / 5"], Numbers());

        // Listed in the order of coming and not of the ring, so that turning the ring leaves the
        // list as it is.
        IEnumerable<string> Numbers() => comers.Select(comer => ring.ActiveIconInfos.Find(icon => icon.PlayerSlot.PlayerKey == comer.PlayerKey)!.Number.Label.Text);
    }

    [Fact]
    public void A_guest_of_a_flag_shows_himself_after_ten_seconds_wherever_the_user_is()
    {
        visit.CanCutIn = false;
        var guest = Come(0, 600, power: 1);
        (guest.AppearClass, guest.Ability) = (PLAYER_TRANSACTION_CLASS.Nationality, ABILITY_ID.A);
        programme.Take(Detail());
        Run(9.5);
        Assert.False(ring.ActiveIconInfos[0].IsUnveiled);
        Run(1.5);
        Assert.True(ring.ActiveIconInfos[0].IsUnveiled);
    }

    /// <param name="power">The strongest stands in front.</param>
    [Theory]
    [InlineData(200)]
    [InlineData(1)]
    public void Who_takes_over_an_icon_stays_behind_its_shutter_for_his_first_ten_seconds(int power)
    {
        for (var i = 0; i < 4; i++) Come(-60, 600, power: 100 - i);
        // He came 60 seconds ago for 63, so he goes at second 3, just when the heir comes. The
        // heir's ten seconds end at 13: at 11 he is still hidden, at 15 he is shown. With power
        // 200 the one who goes is the strongest, with 1 the weakest.
        Come(-60, 63, power);
        var heir = Come(3, 600, power: 2).PlayerKey;
        programme.Take(Detail());
        Run(11);
        Assert.False(ring.ActiveIconInfos.Find(icon => icon.PlayerSlot.PlayerKey == heir)!.IsUnveiled);
        Run(4);
        Assert.True(ring.ActiveIconInfos.Find(icon => icon.PlayerSlot.PlayerKey == heir)!.IsUnveiled);
    }

    [Fact]
    public void The_ring_follows_the_finger_and_settles_on_the_nearest_place()
    {
        for (var i = 0; i < 5; i++) Come(-60, 600, power: 100 - i);
        programme.Take(Detail());
        Run(2);
        var order = Keys();
        var (front, right) = (ring.ActiveIconInfos[0], ring.ActiveIconInfos[^1]);
        // Measured from the right icon to the front one, hence negative when the right one has the
        // greater X. That is why the range below begins with 1.15 and ends with 0.85.
        var place = front.Rect.AnchoredPosition.X - right.Rect.AnchoredPosition.X;

        Finger.Press(front);
        for (var i = 0; i < 20; i++)
        {
            Finger.MoveBy(new(place / 20, 0));
            // A frame now and then brings no news of the finger.
            if (i % 3 == 0) Run(Time.FrameLength);
        }
        var way = front.Rect.AnchoredPosition.X;
        Assert.InRange(way, place * 1.15f, place * 0.85f);
        // The finger rests before it lets go, so the distance decides and not the speed.
        Run(0.3);
        Finger.Release();
        Run(1);
        Assert.Equal([order[^1], .. order[..^1]], Keys());

        // Too little to bring the next one, however quick it is.
        Finger.Drag(right, new(-place * 0.3f, 0), steps: 3);
        Run(1);
        Assert.Equal([order[^1], .. order[..^1]], Keys());
        Assert.Empty(Errors);
    }

    [Fact]
    public void Whom_the_user_has_chosen_stays_in_front_for_a_while_then_the_new_order_comes()
    {
        for (var i = 0; i < 4; i++) Come(-60, 600, power: 100 - i);
        programme.Take(Detail());
        Run(2);
        var strongest = Keys()[0];
        var weakest = Come(0, 600, power: 1).PlayerKey;
        programme.Take(Detail());
        Run(1);
        Assert.Equal(weakest, Keys()[0]);

        // The finger is on the ring when everybody has been announced.
        Run(9);
        Finger.Press(ring.ActiveIconInfos[0]);
        Finger.MoveBy(new(-60, 0), steps: 10);
        Run(5);
        Finger.Release();
        Run(5);
        Assert.Equal(weakest, Keys()[0]);
        Come(0, 600, power: 50);
        programme.Take(Detail());
        Run(0.7);
        // Four at first, the weakest and this last one make six: the newcomer is on the ring but
        // does not push the chosen one from the front.
        Assert.Equal((weakest, 6), (Keys()[0], Keys().Length));
        Run(20);
        Assert.Equal(strongest, Keys()[0]);
    }

    [Fact]
    public void Each_newcomer_of_class_A_has_his_film_though_two_come_at_once_and_the_user_goes_on_turning_the_ring()
    {
        for (var i = 0; i < 3; i++) Come(-60, 600, power: 100 - i);
        programme.Take(Detail());
        Run(2);
        StadiumPlayer[] great = [Come(0, 600, power: 2), Come(0, 600, power: 1)];
        foreach (var comer in great) comer.Ability = ABILITY_ID.A;
        programme.Take(Detail());
        visit.Film = () => ring.Seconds(9);
        // Two films of nine seconds fit well into sixty, with the arrow pressed each second. The
        // keys are compared in sorted order, since either player may be first; one announced twice
        // would make the list longer.
        for (var i = 0; i < 60; i++)
        {
            ring.ArrowMoveLeft();
            Run(1);
        }
        Assert.Equal(great.Select(comer => comer.PlayerKey).Order(), visit.Announced.Order());
        Assert.Empty(Errors);
    }

    [Fact]
    public void However_people_come_and_go_and_whatever_the_user_does_the_ring_stays_whole()
    {
        for (var i = 0; i < 5; i++) Come(-60, random.Next(20, 200));
        programme.Take(Detail());
        var lacking = new Dictionary<Ulid, double>();
        var seen = new HashSet<IconsState>();
        var (busy, before) = (0.0, new Dictionary<Ulid, Vector2>());
        for (var frame = 0; frame < 60 * 60 * 6; frame++)
        {
            // One chance in 600 per frame, and only while fewer than ten are there. Nobody calls
            // Take for him: the programme learns of him through Answer.
            if (random.Next(600) == 0 && comers.Count(comer => comer.AppearEndDateTime > clock.Now) < 10) Come(random.Next(0, 15), random.Next(15, 150));
            if (random.Next(90) == 0) Act();
            Run(Time.FrameLength);

            var present = Keys();
            Assert.Equal(present.Length, present.Distinct().Count());
            var stage = programme.OnStage.Select(slot => slot.PlayerKey).ToHashSet();
            foreach (var key in stage.Union(present))
            {
                // lacking adds up the seconds in which stage and ring disagree about a key, and
                // starts at 0 again once both have it. While the mode is not Open, a difference is
                // allowed and the count is set to 0.
                var isRight = visit.Mode != RingMode.Open || stage.Contains(key) == present.Contains(key);
                lacking[key] = isRight ? 0 : lacking.GetValueOrDefault(key) + Time.FrameLength;
                Assert.True(lacking[key] < 20, $"After {frame / 60} s somebody is missing, or has stayed too long: {ring.IconsState}");
            }
            seen.Add(ring.IconsState);
            busy = ring.IconsState == IconsState.Stanby ? 0 : busy + Time.FrameLength;
            Assert.True(busy < 25, $"Busy with {ring.IconsState} after {frame / 60} s");
            // Only icons that are almost fully shown count, so one that moves while hidden makes
            // no leap. before holds the last frame alone, hence an icon that has just appeared is
            // not compared.
            var now = ring.ActiveIconInfos.Where(icon => icon.Shown > 0.9f).ToDictionary(icon => icon.PlayerSlot.PlayerKey, icon => icon.Rect.AnchoredPosition);
            foreach (var (key, place) in now)
                if (before.TryGetValue(key, out var last)) Assert.True(Vector2.Distance(last, place) < 110, $"A leap of {Vector2.Distance(last, place)} after {frame / 60} s in {ring.IconsState}");
            before = now;
            if (ring.IconsState == IconsState.Stanby) Assert.Equal(present.Length, Places().Distinct().Count());
        }
        // Each state has to come up during the run, save the three named here. A new IconsState
        // fails this line until the run reaches it or it is listed too.
        Assert.Empty(Enum.GetValues<IconsState>().Except([.. seen, IconsState.TapMoveStart, IconsState.DragMoveStart, IconsState.FlagAddStart]));
        Assert.Empty(Errors);
    }

    public override void Dispose()
    {
        base.Dispose();
        Time.Clock = TimeProvider.System;
    }

    void Act()
    {
        switch (random.Next(5))
        {
            case 0: ring.ArrowMoveLeft(); break;
            case 1: ring.ArrowMoveRight(); break;
            // From Open to a drawn mode, which may be Open again; from another mode back to Open.
            case 2: visit.Mode = visit.Mode == RingMode.Open ? (RingMode)random.Next(3) : RingMode.Open; break;
            case 3: programme.Ask(); break;
            default:
                if (ring.ActiveIconInfos.FirstOrDefault() is { } front) visit.Met.Add(front.PlayerSlot.PlayerKey);
                break;
        }
    }

    /// <summary>
    /// Start and stay are in seconds, the start counted from now; a negative start means he is
    /// already there. Without a power he gets 300 to 899 and in one case of four class A; with a
    /// power he gets class C. The ring hears of him only by a later Take or Answer.
    /// </summary>
    StadiumPlayer Come(int start, int stay, int? power = null)
    {
        var comer = new StadiumPlayer
        {
            PlayerKey = Ulid.NewUlid(),
            AppearClass = PLAYER_TRANSACTION_CLASS.Near,
            AppearStartDateTime = clock.Now.AddSeconds(start),
            AppearEndDateTime = clock.Now.AddSeconds(start + stay),
            Ability = random.Next(4) == 0 && power == null ? ABILITY_ID.A : ABILITY_ID.C,
            DuelParameter = new() { Cp = power ?? random.Next(300, 900) }
        };
        comers.Add(comer);
        return comer;
    }

    /// <summary>Answers come at once, late, or never.</summary>
    async Task<StadiumDetail?> Answer(Ulid stadium)
    {
        // Drawn up before the wait of 0 to 2.1 seconds, so a late answer may be out of date.
        var answer = Detail();
        await ring.Seconds(random.Next(4) * 0.7);
        return random.Next(4) == 0 ? null : answer;
    }

    StadiumDetail Detail() => new() { StadiumPlayerList = [.. comers.Where(comer => comer.AppearEndDateTime > clock.Now)] };

    Ulid[] Keys() => [.. ring.ActiveIconInfos.Select(icon => icon.PlayerSlot.PlayerKey)];

    IEnumerable<Vector3> Places() => ring.ActiveIconInfos.Select(icon => icon.Now.Position);

    void Run(double seconds)
    {
        // The clock goes first, so that the frame sees the new time. The 1e-6 keeps a rounding
        // error from adding a frame: 60.0000001 frames would otherwise become 61.
        for (var i = 0; i < Math.Ceiling(seconds / Time.FrameLength - 1e-6); i++)
        {
            clock.Now = clock.Now.AddSeconds(Time.FrameLength);
            Step();
        }
    }

    sealed class TurnedClock : TimeProvider
    {
        public DateTime Now { get; set; } = new(2026, 5, 1, 12, 0, 0, DateTimeKind.Utc);

        public override DateTimeOffset GetUtcNow() => new(Now);
    }

    /// <summary>
    /// The tests set what the ring gets to hear, through Mode, CanCutIn, Met and Film. Selections
    /// and notices are ignored.
    /// </summary>
    sealed class Visit : IRingHost
    {
        public HashSet<Ulid> Met { get; } = [];
        public List<Ulid> Announced { get; } = [];
        public Func<Task> Film { get; set; } = () => Task.CompletedTask;
        public RingMode Mode { get; set; } = RingMode.Open;
        public bool CanCutIn { get; set; } = true;
        public Ulid FrontKey => default;
        public EliteStatus Elites { get; set; }

        public bool IsAlreadyDueled(Ulid playerKey) => Met.Contains(playerKey);

        public bool NeedsTicket(Ulid playerKey) => false;

        public void DuelPlayerSelected(DuelPlayerPopSlot? slot)
        {
        }

        public void PlayerSelectEnable(bool isEnabled)
        {
        }

        public void Notice(RingNotice notice, DuelPlayerPopSlot? slot)
        {
        }

        public async Task<bool> CutIn(DuelPlayerPopSlot slot)
        {
            // Noted before the film, so a second call during the film would show up as well.
            Announced.Add(slot.PlayerKey);
            await Film();
            return true;
        }
    }
}
