/*
 * Holds the server's stored classes against a list of sample documents, and the classes whose
 * documents it removes against DocumentRescue.ShortLived. Both tests begin with the server's
 * source text, in which ClassesIn looks for the names between the angle brackets of Edit or
 * Remove. The first test then gets the types from StoredClasses and lets Judge send each sample
 * through its class and back. The second compares the bare names. The sources therefore have to
 * lie on the disk where they were when the tests were compiled.
 */
using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.RegularExpressions;

namespace Vesk.Server.Tests.Store;

/// <summary>Saved games know classes and members by their names: what is renamed or removed in the code is lost to everybody who has played.</summary>
public partial class SavedGameTests
{
    /// <summary>
    /// A document of each class with all its members, and something in each list. New ones are added here as the test writes them;
    /// what stands here already changes only if players may lose it.
    /// </summary>
    const string Saved = """
        Abilities {"Positions":[0],"Skills":[0],"Equipped":{"None":0,"Red":0,"Blue":0,"Yellow":0},"SkillPoints":{"0":0},"PositionPoints":{"None":0,"ST":0,"CF":0,"RW":0,"LW":0,"CAM":0,"RM":0,"LM":0,"CM":0,"CDM":0,"CB":0,"RWB":0,"LWB":0,"RB":0,"LB":0,"GK":0},"Open":{"Key":"00000000000000000000000000","Skill":0,"Position":0,"Candies":0,"OwnCandies":0,"Ticket":0,"Tickets":0,"Candy":10015}}
        Acquaintance {"Points":0,"LastBonus":"0001-01-01T00:00:00","BonusesOfDay":0,"PassDay":"0001-01-01T00:00:00","Passes":0,"IsTurnstileOpen":false}
        Album {"Players":[0]}
        AnsweredRequests {"Numbers":[""]}
        Bag {"Items":{"0":0},"Since":{"0":"0001-01-01T00:00:00"}}
        BattleRecords {"Begun":{"Won":0,"Lost":0,"Battles":[{"User":"00000000000000000000000000","Won":0,"Lost":0,"Time":"0001-01-01T00:00:00"}]},"Received":{"Won":0,"Lost":0,"Battles":[{"User":"00000000000000000000000000","Won":0,"Lost":0,"Time":"0001-01-01T00:00:00"}]}}
        BuiltNearby {"Stadiums":["00000000000000000000000000"]}
        BuiltStadium {"Name":"","Latitude":0,"Longitude":0,"Area":0,"Country":0,"Level":0,"Builder":"00000000000000000000000000"}
        ChatRoom {"Lines":[{"Key":"00000000000000000000000000","User":"00000000000000000000000000","Text":"","Time":"0001-01-01T00:00:00","Latitude":0,"Longitude":0}]}
        CheckIn {"Key":"00000000000000000000000000","Stadium":"00000000000000000000000000","HasBonus":false,"History":[{"Stadium":"00000000000000000000000000","Until":"0001-01-01T00:00:00"}]}
        ContributionLog {"Week":0,"Entries":[{"Key":"00000000000000000000000000","Reason":"","Item":0,"Points":0,"Time":"0001-01-01T00:00:00"}]}
        Deeds {"Totals":{"None":0,"Tutorial":0,"LoginBonus":0,"OpenMyPage":0,"OpenFriendMenu":0,"SaveStreetTeam":0,"Walked":0,"CheckIn":0,"CheckInMorning":0,"CheckInNight":0,"HomeCheckIn":0,"StadiumVisited":0,"AreaAsia":0,"AreaEurope":0,"AreaSouthAmerica":0,"AreaNorthAmerica":0,"AreaAfrica":0,"RankingFirst":0,"DuelPlayed":0,"DuelWon":0,"DuelWonHighEnergy":0,"DuelCpBooster":0,"GiantKilling":0,"PerfectThrow":0,"SkillTraining":0,"DailyDone":0,"UseCheckinBooster":0,"UseEliteSupporter":0,"UseCountryFlag":0,"UseMovingCandy":0,"LikeSent":0,"AcceptFollow":0,"LoginDays":0,"FriendPosition":0,"UserLevel":0,"BondLevel":0,"StadiumLevel":0,"SkillLearned":0,"Positions":0,"Followers":0,"FriendPlayers":0,"FriendRankS":0,"FriendRankSSS":0}}
        DuelGame {"Key":"00000000000000000000000000","Type":0,"Target":"00000000000000000000000000","Opponent":"00000000000000000000000000","Player":0,"Stadium":"00000000000000000000000000","Team":["00000000000000000000000000"],"Revenges":0,"DoublesExp":false,"CpBoosters":0,"CalmBoots":0,"UsedHighEnergy":false,"Matches":[{"Key":"00000000000000000000000000","MostRounds":0,"Rounds":[{"Key":"00000000000000000000000000","Side":0,"Used":{"0":0},"Result":0}],"Result":0}]}
        DuelHistory {"Meetings":[{"Type":0,"Target":"00000000000000000000000000","Time":"0001-01-01T00:00:00","Revenges":0,"Permits":0,"LastResult":0}]}
        Effects {"Running":[{"Key":"00000000000000000000000000","Item":0,"Start":"0001-01-01T00:00:00","End":"0001-01-01T00:00:00"}],"FreezeKey":"00000000000000000000000000","Frozen":[{"Key":"00000000000000000000000000","Item":0,"Start":"0001-01-01T00:00:00","End":"0001-01-01T00:00:00"}]}
        Emblems {"Won":[{"Key":"00000000000000000000000000","Award":0,"Time":"0001-01-01T00:00:00"}],"Shown":0}
        Extensions {"MoreItems":0,"MoreFriendPlayers":0,"MoreTeams":0}
        Follows {"Followed":{"00000000000000000000000000":{"Asked":"0001-01-01T00:00:00","Since":"0001-01-01T00:00:00","Warps":0}},"Sent":{"00000000000000000000000000":"0001-01-01T00:00:00"},"Received":{"00000000000000000000000000":"0001-01-01T00:00:00"},"LastMet":"0001-01-01T00:00:00"}
        FormerLevels {"Levels":[{"Level":0,"Until":"0001-01-01T00:00:00"}]}
        FriendPlayers {"Cards":[{"Key":"00000000000000000000000000","MasterId":0,"Points":0,"Breaks":0,"IsLocked":false,"Uses":0,"Since":"0001-01-01T00:00:00"}],"Absent":[{"Key":"00000000000000000000000000","MasterId":0,"Points":0,"Breaks":0,"IsLocked":false,"Uses":0,"Since":"0001-01-01T00:00:00"}],"Hearts":{"0":0}}
        LikesReceived {"Total":0}
        LikesSent {"Day":"0001-01-01T00:00:00","To":{"00000000000000000000000000":"0001-01-01T00:00:00"}}
        LoginDays {"Taken":{"0":0},"Last":"0001-01-01T00:00:00"}
        MissionLog {"Day":"0001-01-01T00:00:00","Today":{"Totals":{"DuelWon":0}},"Done":{"0":{"Time":"0001-01-01T00:00:00","IsRewarded":false}}}
        Mutes {"Users":{"00000000000000000000000000":"0001-01-01T00:00:00"}}
        NamingRight {"Given":"0001-01-01T00:00:00"}
        Notices {"Lines":[{"Key":"00000000000000000000000000","Time":"0001-01-01T00:00:00","Type":0,"Text":{"ja":"","en":"","de":"","es":"","fr":"","it":"","pt":"","zhHant":"","ar":""},"Stadium":"00000000000000000000000000","Mission":0,"Until":"0001-01-01T00:00:00","CountsDown":false}]}
        PeopleActed {"Until":"0001-01-01T00:00:00"}
        PracticeRecord {"Games":{"Won":0,"Lost":0,"Battles":[{"User":"00000000000000000000000000","Won":0,"Lost":0,"Time":"0001-01-01T00:00:00"}]}}
        Presence {"Language":0,"LastSeen":"0001-01-01T00:00:00","OnlineUntil":"0001-01-01T00:00:00"}
        PresentBox {"Presents":[{"Key":"00000000000000000000000000","Type":0,"Id":0,"Number":0,"Message":{"ja":"","en":"","de":"","es":"","fr":"","it":"","pt":"","zhHant":"","ar":""},"Since":"0001-01-01T00:00:00","Until":"0001-01-01T00:00:00"}]}
        Profile {"Id":0,"Name":"","Gender":0,"Dominant":0,"Position":0,"SupportTeam":0,"HomeStadium":"00000000000000000000000000","AvatarChoice":{"Type":0,"Gender":0,"HairID":0,"FaceID":0,"EyeID":0,"MouthID":0,"HandID":0,"TopsID":0,"PantsID":0,"SocksID":0,"ShoesID":0,"HairColorID":0,"BrowColorID":0,"EyeColorID":0,"MouthColorID":0,"SkinColorID":0},"Avatar":{"Type":0,"Gender":0,"HeadModel":"","TopsModel":"","PantsModel":"","SocksModel":"","BodyTex":"","SpikeTex":"","GloveTex":"","GoalCelebration":"","HairModel":"","HandModel":"","ShoesModel":"","FaceTex":"","BrowTex":"","EyeTex":"","MouthTex":"","PantsTex":"","SocksTex":"","HairColor":0,"BrowColor":0,"EyeColor":0,"MouthColor":0,"SkinColor":0},"Exp":0,"Tutorial":0,"IsComputer":false,"Created":"0001-01-01T00:00:00"}
        Purchases {"Ever":{"0":0},"Today":{"0":0},"Day":"0001-01-01T00:00:00"}
        RequestAnswer {"Result":""}
        Session {"User":"00000000000000000000000000","Terminal":"00000000000000000000000000"}
        SignInTicket {"Terminal":"00000000000000000000000000"}
        StadiumItems {"Flags":[{"Reason":0,"Value":0,"Since":"0001-01-01T00:00:00","Until":"0001-01-01T00:00:00"}],"EliteSupporters":{"0":0},"CheckInBooster":{"Item":0,"CheckInsLeft":0,"Giver":"00000000000000000000000000"}}
        StadiumState {"Name":"","RenamedInWeek":0,"Standing":{"Level":0,"CheckIns":0,"NextLevel":0,"Week":0,"CheckInsOfWeek":0},"LastLevelUp":"0001-01-01T00:00:00","Fans":0,"TopContributor":"00000000000000000000000000","TopPoints":0}
        StadiumVisitors {"Visits":[{"Key":"00000000000000000000000000","User":"00000000000000000000000000","From":"0001-01-01T00:00:00","Until":"0001-01-01T00:00:00"}]}
        StadiumWeek {"Level":0,"Shares":[{"User":"00000000000000000000000000","Points":0}]}
        TakenName {"User":"00000000000000000000000000"}
        Teams {"Street":[{"Key":"00000000000000000000000000","Name":"","Created":"0001-01-01T00:00:00","IsActive":false,"Formation":0,"Members":[{"Type":0,"Key":"00000000000000000000000000"}]}],"Eleven":[{"Key":"00000000000000000000000000","Name":"","Created":"0001-01-01T00:00:00","IsActive":false,"Formation":0,"Members":[{"Type":0,"Key":"00000000000000000000000000"}]}]}
        Terminal {"ClientType":0,"ClientVersion":"","Info":"","Language":0,"PushToken":"","Users":["00000000000000000000000000"],"Offered":["00000000000000000000000000"],"Tokens":["00000000000000000000000000"],"Ticket":""}
        Thumbnail {"Png":"","Version":""}
        ToldNews {"Page":"0001-01-01T00:00:00","Home":"00000000000000000000000000","Level":0,"Week":0,"Star":"0001-01-01T00:00:00","Losses":0,"Maintenance":"0001-01-01T00:00:00"}
        Topics {"Latest":[{"Type":0,"Id":0,"Time":"0001-01-01T00:00:00"}]}
        UserCount {"Last":0}
        UserNumber {"User":"00000000000000000000000000"}
        ViewTimes {"Information":"0001-01-01T00:00:00","Items":"0001-01-01T00:00:00","Presents":"0001-01-01T00:00:00","Follows":"0001-01-01T00:00:00","FollowRequests":"0001-01-01T00:00:00","FriendPlayers":"0001-01-01T00:00:00"}
        Wallet {"FreeCoins":0,"PaidCoins":0}
        WeeklyPay {"Points":0,"HasPrize":false}
        Whereabouts {"Latitude":0,"Longitude":0,"Time":"0001-01-01T00:00:00"}
        """;

    /// <summary>
    /// A copy, so that the options of the server itself stay as they are. A name in a sample that
    /// its class does not have is an error here instead of being passed over, which is how a
    /// renamed or removed member shows. Default values are written out, because the samples consist
    /// almost wholly of zeros and empty texts and would otherwise come back without those members.
    /// </summary>
    static readonly JsonSerializerOptions strict = new(DocumentJson.Options)
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        DefaultIgnoreCondition = JsonIgnoreCondition.Never,
    };

    /// <summary>
    /// A line that begins with "New" holds, after its colon, the text that belongs in Saved. A line
    /// that begins with "Lost" means that documents of players no longer fit the code, and changing
    /// the sample only hides that.
    /// </summary>
    [Fact]
    public void Everything_in_a_saved_game_is_still_known()
    {
        // The line UserCount {"Last":0} becomes the key UserCount with the value {"Last":0}. Line
        // endings are made equal first, because a carriage return left at the end of a document
        // would make it differ from what is serialised. The split is at the first space only, so a
        // document may contain spaces itself. A class that is listed twice stops the test here.
        var saved = Saved.ReplaceLineEndings("\n").Split('\n').Select(line => line.Split(' ', 2)).ToDictionary(line => line[0], line => line[1]);
        var classes = StoredClasses();

        // The union brings in names that only one side has, and the null from the other side tells
        // Judge which case it is. Judge gives null for what is unchanged, and OfType drops it.
        // Everything is gathered before the assertion, so one run shows all changes.
        var changes = saved.Keys.Union(classes.Keys).Select(name => Judge(name, classes.GetValueOrDefault(name), saved.GetValueOrDefault(name))).OfType<string>().ToArray();

        Assert.True(changes.Length == 0, string.Join('\n', changes));
    }

    /// <summary>
    /// Anything else comes back when a part of the file is lost. Past weeks go again with the same start, and only developers end an
    /// acquaintance.
    /// </summary>
    [Fact]
    public void What_is_removed_in_the_course_of_play_never_comes_back_from_a_copy()
    {
        // When the server begins to remove documents of another class, its name has to go into
        // ShortLived, or among these exceptions if its documents may come back.
        var removed = ClassesIn(Remove()).Except([nameof(StadiumWeek), nameof(ContributionLog), nameof(Acquaintance)]);

        // Sorted, because neither order means anything. It fails both for a name that is missing
        // in ShortLived and for one that is no longer removed anywhere.
        Assert.Equal(DocumentRescue.ShortLived.Order(), removed.Order());
    }

    /// <summary>
    /// Gives null if the class still reads and writes its sample exactly, otherwise a line for the
    /// failure message. At least one of type and document is there, as the name comes from one of
    /// the two lists.
    /// </summary>
    static string? Judge(string name, Type? type, string? document)
    {
        // This also happens when the class still exists but the server's code no longer names it
        // in an Edit.
        if (type is null) return $"Lost: {name}, with all its documents";
        try
        {
            // Without a sample, a fresh object shows what the class writes, so the class needs a
            // constructor without parameters. Its lists may come out empty. They need an entry
            // before the line goes into Saved, because an empty list says nothing about the
            // members of its entries.
            var now = JsonSerializer.Serialize(document is null ? Activator.CreateInstance(type) : JsonSerializer.Deserialize(document, type, strict), type, strict);
            // The texts are compared, so a member that was added makes a difference, and so does a
            // changed order. If UserCount got a second number, its sample would still be read, but
            // two members would be written and the line reported as new.
            return now == document ? null : $"New, to be added: {name} {now}";
        }
        catch (JsonException e)
        {
            // The message names what did not fit. A renamed member ends up here and not among the
            // new ones, because reading the old name fails before anything is written.
            return $"Lost in {name}: {e.Message}";
        }
    }

    /// <summary>Whatever the server's code edits, by name.</summary>
    static Dictionary<string, Type> StoredClasses()
    {
        // Names without a type in the server's assembly drop out here, such as the T of a generic
        // method. Two types with the same simple name, even in different namespaces, would make
        // ToDictionary throw.
        var edited = ClassesIn(Edit());
        return typeof(DocumentStore).Assembly.GetTypes().Where(type => edited.Contains(type.Name)).ToDictionary(type => type.Name);
    }

    /// <summary>
    /// The compiler fills in the path of this source file for here, so callers leave it out.
    /// </summary>
    static HashSet<string> ClassesIn(Regex use, [CallerFilePath] string here = "")
    {
        // Three steps up from the Store folder lead past Vesk.Server.Tests and tests to the folder
        // that also holds src. If the sources are not there, the search throws instead of finding
        // nothing.
        var code = Path.Combine(Path.GetDirectoryName(here)!, "..", "..", "..", "src", "Vesk.Server");
        // Plain text is searched, so a use in a comment counts too. The set keeps each name once,
        // however often it is used.
        return [.. Directory.EnumerateFiles(code, "*.cs", SearchOption.AllDirectories).SelectMany(file => use.Matches(File.ReadAllText(file))).Select(match => match.Groups[1].Value)];
    }

    /// <summary>
    /// Namespaces or outer classes before the name are skipped: Edit&lt;Stadiums.StadiumWeek&gt;
    /// gives StadiumWeek. The word boundary keeps out methods whose names merely end in Edit.
    /// </summary>
    [GeneratedRegex(@"\bEdit<(?:\w+\.)*(\w+)>")]
    private static partial Regex Edit();

    /// <summary>
    /// Unlike the pattern above, it wants at least two characters in the name. These names are
    /// compared without a look at the assembly, so a type parameter as in Remove&lt;T&gt; would
    /// otherwise count as a class.
    /// </summary>
    [GeneratedRegex(@"\bRemove<(?:\w+\.)*(\w\w+)>")]
    private static partial Regex Remove();
}
