namespace Vesk.Server;

/// <content>
/// Computer-controlled users. They act only when somebody looks, through the same methods as everybody else, but as if they
/// had been active all along.
/// </content>
sealed partial class GameCall
{
    /// <summary>Of this many candidates for a stadium, the one closest in level to the calling user comes.</summary>
    const int ChancesForEquals = 8;

    /// <summary>Beginners have enough to discover.</summary>
    const int TreatsFromLevel = 5;

    /// <summary>Users who follow fewer than this get a follow request each day.</summary>
    const int LonelyBelow = 5;

    /// <summary>Limits visitors' levels: users challenge them, and nobody likes to lose every battle.</summary>
    static int StrongestFor(int level) => 3 + level + level / 2;

    /// <summary>Checks in any visitor who is due at a stadium. Call this before reporting who is there.</summary>
    public void ReceiveVisitors(Ulid stadium)
    {
        if (TryFindStadium(stadium) is not { } found) return;
        var turn = Bots.VisitOf(found.Seed, Now);
        if (PastOrNever(Documents.Read<PeopleActed>(stadium).Until) >= turn.Time) return;
        Documents.Edit<PeopleActed>(stadium).Until = turn.Time;
        var level = World.Growth.LevelFor(Read<Profile>().Exp).Level;
        var own = StreetPlayers().ToList();
        var free = World.Bots.Travellers(turn).Where(bot => !IsOnline(bot.Key)).ToList();
        var visitor = free.Where(bot => LevelOf(bot) <= StrongestFor(level)).Take(ChancesForEquals)
            .MinBy(bot => (TeamOf(bot).Intersect(own).Any(), Math.Abs(LevelOf(bot) - level)))
            ?? free.MinBy(LevelOf);
        if (visitor is null) return;
        var call = ActAs(visitor, Now);
        call.StayOnline(turn.Time + Bots.VisitLasts);
        call.Visit(stadium);
        call.WinSomebody(turn.Seed);
        if (Documents.Read<StadiumVisitors>(stadium).Visits.Exists(visit => visit.User == User && visit.Until > Now))
            call.TakeOn(User, new Dice(turn.Seed, 4));
        if (level >= TreatsFromLevel) call.TreatOthers(found, turn.Seed >> 8);
    }

    /// <summary>Lets computer-controlled users accept the calling user's follow requests after a few minutes.</summary>
    void LetBotsAnswer()
    {
        foreach (var (user, asked) in Read<Follows>().Sent.ToList())
        {
            var person = For(user);
            if (person.Read<Profile>().IsComputer && Now - PastOrNever(asked) > TimeSpan.FromMinutes(1 + asked.Second % 3) && CanFollowMore() && person.CanFollowMore())
                person.Allow(User);
        }
    }

    /// <summary>Base ids of the footballers in the user's street team.</summary>
    IEnumerable<long> StreetPlayers() =>
        StreetTeam()?.Players!.Where(member => member!.PlayerMasterId != 0).Select(member => Master.Players[member!.PlayerMasterId].BaseId) ?? [];

    /// <summary>The same for a computer-controlled user. One who isn't set up yet will start with the first two from the game data.</summary>
    IEnumerable<long> TeamOf(Bot bot) => UserExists(bot.Key)
        ? For(bot.Key).StreetPlayers()
        : bot.Players.Select(player => Master.Players[player].BaseId).Distinct().Take(2);

    /// <summary>They gain levels, too.</summary>
    int LevelOf(Bot bot) => Math.Max(bot.Level, World.Growth.LevelFor(Documents.Read<Profile>(bot.Key).Exp).Level);

    /// <summary>Sends lonely users a follow request, once a day, unless they have left others unanswered.</summary>
    void MeetSomebody(Bot bot)
    {
        var follows = Read<Follows>();
        if (follows.LastMet == Today || follows.Followed.Count >= LonelyBelow || follows.Received.Count > 0) return;
        if (RelationTo(bot.Key).Status != FOLLOW_STATUS.None) return;
        Edit<Follows>().LastMet = Today;
        var call = ActAs(bot, Now);
        if (call.Read<Follows>().Sent.Count < MostFollowRequests) call.AskToFollow(User);
    }

    /// <summary>A call on behalf of this person, who becomes a user the first time.</summary>
    GameCall ActAs(Bot bot, DateTime time)
    {
        var call = new GameCall(World, Documents, bot.Key) { Now = time };
        if (!UserExists(bot.Key)) call.Become(bot);
        call.UpdateAbsentPlayers();
        return call;
    }

    void Become(Bot bot)
    {
        SetUp();
        var profile = Edit<Profile>();
        profile.IsComputer = true;
        var isNameTaken = Documents.Has<TakenName>(TextRules.Fold(bot.Name));
        TakeName(isNameTaken ? $"{bot.Name} {bot.UserNo}" : bot.Name);
        Wear(AVATAR_TYPE.User_V1, bot.Avatar);
        profile.Dominant = bot.Dominant;
        profile.SupportTeam = bot.SupportTeamId;
        profile.Exp = World.Growth.UserLevels[bot.Level - 1].NeedExp;
        LearnPosition(profile.Position = bot.Position);
        TrainUpTo(bot.Level);
        var home = bot.HomeStadium;
        MoveHome(BuildStadium(home.Name, home.Latitude, home.Longitude, home.Level));
        foreach (var player in bot.Players)
            GiveFriendPlayer(player);
        CreateStreetTeam();
        GiveEmblem(bot.AwardId);
        profile.Tutorial = TUTORIAL_STATE.FinishTutorial;
    }

    /// <summary>Now and then, visitors bring supporters or a booster for everybody at the stadium.</summary>
    void TreatOthers(Stadium stadium, ulong seed)
    {
        var items = Documents.Read<StadiumItems>(stadium.Key);
        if (seed % 24 == 0 && BoosterAt(stadium.Key) is null) Use(ITEM_TYPE.CheckinBooster);
        else if (seed % 12 == 1 && items.EliteSupporters.GetValueOrDefault(World.Programme.NextOpenPopup(Now)) + OwnSupporters(stadium) < Master.Config.CanUseMaxEliteCount)
            Use(ITEM_TYPE.EliteSupporter);

        void Use(ITEM_TYPE type)
        {
            var item = Master.Items.Rows.First(item => item.ItemType == type).ItemId;
            GiveItem(item, 1);
            PutOn(stadium.Key, new() { ItemId = item, Number = 1 });
        }
    }

    /// <summary>Adds a colour every fifteen levels, each with the best skill below the user's highest rank.</summary>
    void TrainUpTo(int level)
    {
        foreach (var power in Enum.GetValues<POWER_TYPE>().Where(power => power is > POWER_TYPE.None and <= POWER_TYPE.MAX).Take(level / 15))
        {
            var skill = Master.Skills.Rows
                .Where(skill => skill.Power == power && skill.SkillFlag.HasFlag(SPECIAL_SKILL_FLAG.CanUseUser) && PositionsFor(skill).HasFlag(FlagOf(Read<Profile>().Position)))
                .Where(skill => Master.SkillBases[skill.SkillBaseId].Ability < HighestRank)
                .MaxBy(skill => Master.SkillBases[skill.SkillBaseId].Ability);
            if (skill is null) continue;
            LearnSkill(skill.SkillId);
            Edit<Abilities>().Equipped[power] = skill.SkillId;
        }
    }

    void StayOnline(DateTime until)
    {
        var presence = Edit<Presence>();
        if (until > presence.OnlineUntil || !presence.IsHere(Now)) (presence.OnlineUntil, presence.LastSeen) = (until, until);
    }

    /// <summary>Street teams take on challengers even while their owners are busy. Only the battle log shows it.</summary>
    void TakeOn(Ulid owner, Dice dice)
    {
        const int visitsPerBattle = 3;
        if (dice.Next(visitsPerBattle) > 0 || StreetTeam()?.Players is not { } own || For(owner).StreetTeam()?.Players is not { } others) return;
        var won = own.Zip(others).Count(match => dice.Next(match.First.Cp + match.Second.Cp) < match.First.Cp);
        var lost = own.Length - won;
        Edit<BattleRecords>().Begun.Add(new(owner, won, lost, Now), won > lost);
        Documents.Edit<BattleRecords>(owner).Received.Add(new(User, lost, won, Now), lost > won);
    }

    /// <summary>One visit in three brings a new friend player, of a rank that suits the user.</summary>
    void WinSomebody(ulong seed)
    {
        if (seed % 3 != 0 || !HasRoomForFriendPlayer()) return;
        GainExp(World.Growth.Income.DuelWonExp);
        var highest = (int)World.Growth.LevelFor(Read<Profile>().Exp).HighestRank;
        var players = Master.Players.Rows.Where(player => (int)player.Ability <= highest && (int)player.Ability > highest - World.Growth.RanksShown).ToList();
        GiveFriendPlayer(players[(int)(seed / 3 % (ulong)players.Count)].MasterId);
    }
}
