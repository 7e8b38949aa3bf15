namespace Vesk.Server;

/// <content>What computer-controlled users say: news, conversations, lines of their own, and answers.</content>
sealed partial class GameCall
{
    /// <summary>How much talk users find when they open the chat after a while.</summary>
    static readonly TimeSpan talkRemembered = TimeSpan.FromMinutes(20);

    /// <summary>Nobody speaks again before the others have had their say.</summary>
    static readonly TimeSpan silence = TimeSpan.FromMinutes(10);

    /// <summary>How long it takes until a line may be repeated.</summary>
    static readonly TimeSpan notAgain = TimeSpan.FromHours(16);

    static readonly TimeSpan notAgainElsewhere = TimeSpan.FromHours(4);

    /// <summary>Users who return after this long are greeted, and others talk about a user at most this often.</summary>
    static readonly TimeSpan absence = TimeSpan.FromHours(1);

    static readonly TimeSpan onlineAfterTalk = TimeSpan.FromMinutes(10);

    void LetBotsTalk(CHAT_TYPE type, Place place)
    {
        var club = type == CHAT_TYPE.SupportTeamChat ? Read<Profile>().SupportTeam : 0;
        var area = (ulong)club ^ (ulong)(long)(Math.Round(place.Latitude) * 1000 + Math.Round(place.Longitude));
        var heard = PastOrNever(Documents.Read<PeopleActed>(area.ToString()).Until);
        var since = heard > Now - talkRemembered ? heard : Now - talkRemembered;
        foreach (var turn in Bots.Talks(area, since, Now))
        {
            Documents.Edit<PeopleActed>(area.ToString()).Until = Now;
            Take(new(RoomFor(type), club, place, turn.Time, since, turn.Seed));
            since = turn.Time;
        }
    }

    /// <summary>Lets somebody answer what the calling user has just written, in the same language, even with a line that was heard before.</summary>
    void LetSomebodyAnswer(CHAT_TYPE type, Place place, string text)
    {
        var (room, dice) = (RoomFor(type), new Dice((ulong)Random.Shared.NextInt64(), 0));
        var isBack = Documents.Read<ChatRoom>(room).Lines.Count(line => line.User == User && line.Time > Now - absence) < 2;
        var kind = isBack ? "Talk_Hello_" : text.IndexOfAny(['?', '？']) >= 0 ? "Talk_Question_" : "Talk_Answer_";
        var turn = new TalkTurn(room, type == CHAT_TYPE.SupportTeamChat ? Read<Profile>().SupportTeam : 0, place, Now.AddSeconds(10 + dice.Next(20)), Now, dice.Next());
        var language = Languages.IsEnglish(text) ? LANG_CODE.EN : Read<Presence>().Language;
        var speakers = Speakers(turn, language).ToList();
        speakers.RemoveAll(bot => bot.Speaks != speakers[0].Speaks);
        var texts = World.ServerTexts.Starting(kind);
        if (Say(turn, speakers, kind, Read<Profile>().Name) is null && speakers.Count > 0)
            Say(turn, speakers[0], World.ServerTexts.Write(texts[dice.Next(texts.Count)], speakers[0].Speaks, Read<Profile>().Name));
    }

    /// <summary>Says the first line that fits.</summary>
    void Take(TalkTurn turn)
    {
        var dice = new Dice(turn.Seed, 1);
        var silent = Documents.Read<ChatRoom>(turn.Room).Lines.Where(line => line.Time > turn.Time - silence).Select(line => line.User).ToHashSet();
        var speakers = Speakers(turn, dice.Next(6) > 0 ? Read<Presence>().Language : null).Where(bot => !silent.Contains(bot.Key)).ToList();
        var speaker = TellOfUser(turn, speakers)
            ?? (dice.Next(12) == 0 ? TellOfPlayer(turn, speakers) : null)
            ?? (dice.Next(10) < 3 ? Converse(turn, speakers) : null)
            ?? Say(turn, speakers.SelectMany(bot => bot.LinesAt(World.Calendar.TimeOf(turn.Time).TotalHours, turn.Seed).Select(line => (bot, line))));
        if (speaker is not null) MeetSomebody(speaker);
    }

    /// <summary>Those who may speak, the most eager first. In a club's chat, only its fans do.</summary>
    /// <param name="language">Its speakers come first, so that the user understands somebody.</param>
    IEnumerable<Bot> Speakers(TalkTurn turn, LANG_CODE? language) =>
        World.Bots.CandidatesFor(new(turn.Time, turn.Seed), language)
            .Where(bot => !Read<Mutes>().Users.ContainsKey(bot.Key) && (turn.Club == 0 || World.Bots.FansOf(turn.Club).Contains(bot.Key)));

    /// <summary>Mentions what the calling user has done since the last turn, unless somebody did so lately.</summary>
    Bot? TellOfUser(TalkTurn turn, List<Bot> speakers)
    {
        var (name, home) = (Read<Profile>().Name, Read<Profile>().HomeStadium);
        if (Documents.Read<ChatRoom>(turn.Room).Lines.Exists(line => line.User != User && line.Time > turn.Time - absence && line.Text.Contains(name)))
            return null;
        if (IsNews(Documents.Read<StadiumState>(home).LastLevelUp) && TryFindStadium(home) is { } stadium)
            return Say(turn, speakers, "Talk_Grown_", NameOf(stadium));
        return Read<Topics>().Latest.Find(topic => IsNews(topic.Time)) switch
        {
            { Type: TOPIC_TYPE.FriendPlayer } won when Master.Players.Find(won.Id) is { } player =>
                Say(turn, speakers, "Talk_Won_", name, NameOf(player)),
            { Type: TOPIC_TYPE.SpecialSkill } learned when Master.SkillBases.Find((int)(learned.Id >> 8))?.Names is { } skill =>
                Say(turn, speakers, "Talk_Skill_", name, skill),
            _ => null,
        };

        bool IsNews(DateTime time) => time > turn.Since && time <= turn.Time;
    }

    /// <summary>Mentions a footballer who really is at a stadium nearby, and stays long enough to be reached.</summary>
    Bot? TellOfPlayer(TalkTurn turn, List<Bot> speakers)
    {
        const double near = 500;
        var seen = StadiumsNear(turn.Place, near).Take(3).Select(FindStadium)
            .SelectMany(stadium => ProgrammeOf(stadium, Now).Select(visit => (Stadium: stadium, Visit: visit)))
            .Where(seen => seen.Visit.Start < turn.Time && seen.Visit.End > Now.AddMinutes(4))
            .OrderByDescending(seen => seen.Visit.Player.Ability).FirstOrDefault();
        if (seen.Visit is null || Say(turn, speakers, "Talk_Sight_", NameOf(seen.Stadium), NameOf(seen.Visit.Player)) is not { } speaker) return null;
        var dice = new Dice(turn.Seed, 2);
        if (dice.Next(2) == 0)
            Say(turn with { Time = turn.Time.AddSeconds(15 + dice.Next(25)) }, speakers.Where(bot => bot != speaker && bot.Speaks == speaker.Speaks), "Talk_SightReply_");
        return speaker;
    }

    /// <summary>Lets two people with the same language take turns.</summary>
    Bot? Converse(TalkTurn turn, List<Bot> speakers)
    {
        var dice = new Dice(turn.Seed, 3);
        if (speakers.FirstOrDefault() is not { } first || speakers.Skip(1).FirstOrDefault(bot => bot.Speaks == first.Speaks) is not { } second)
            return null;
        var conversations = World.ServerTexts.Starting("Talk_Chat").GroupBy(id => id[..^1]).ToArray();
        var start = dice.Next(conversations.Length);
        var chosen = conversations[start..].Concat(conversations[..start]).FirstOrDefault(lines => !WasSaid(turn, World.ServerTexts.Write(lines.First(), first.Speaks)));
        foreach (var (index, line) in (chosen ?? Enumerable.Empty<string>()).Index())
        {
            Say(turn, index % 2 == 0 ? first : second, World.ServerTexts.Write(line, first.Speaks));
            turn = turn with { Time = turn.Time.AddSeconds(8 + dice.Next(20)) };
        }

        return chosen is null ? null : first;
    }

    /// <summary>Says one of the texts whose ids start with this, in the speaker's language.</summary>
    Bot? Say(TalkTurn turn, IEnumerable<Bot> speakers, string kind, params object[] arguments)
    {
        var texts = World.ServerTexts.Starting(kind).OrderBy(id => new Dice(turn.Seed, (ulong)id[^1]).Next()).ToArray();
        return Say(turn, speakers.SelectMany(bot => texts.Select(id => (bot, World.ServerTexts.Write(id, bot.Speaks, arguments)))));
    }

    /// <summary>Says the first of these lines that wasn't said lately. Returns the speaker.</summary>
    Bot? Say(TalkTurn turn, IEnumerable<(Bot Speaker, string Text)> lines)
    {
        var (speaker, text) = lines.FirstOrDefault(line => !WasSaid(turn, line.Text));
        if (speaker is not null) Say(turn, speaker, text);
        return speaker;
    }

    void Say(TalkTurn turn, Bot speaker, string text)
    {
        var call = ActAs(speaker, turn.Time);
        call.StayOnline(turn.Time + onlineAfterTalk);
        call.Say(turn.Room, turn.Place, text);
    }

    /// <summary>Checks both chats, since users read both.</summary>
    bool WasSaid(TalkTurn turn, string text) => new[] { CHAT_TYPE.HomeStadiumChat, CHAT_TYPE.SupportTeamChat }.Select(RoomFor).Any(room =>
    {
        var since = turn.Time - (room == turn.Room ? notAgain : notAgainElsewhere);
        return Documents.Read<ChatRoom>(room).Lines.Exists(line => line.Text == text && line.Time > since);
    });

    static LanguageStringValue NameOf(MD_PlayerMaster player) => new() { EN = player.ShortNames!.EN, JA = player.ShortNames.JA };
}
