/*
 * Loads the JSON tables into static arrays for the data tests and declares the records that
 * describe their rows. Read fetches a text from GameData.Installed and deserializes it with the
 * strict options, so the shape of a record is itself a test of its table. The first use of any
 * table loads all of them, and one bad file then fails each test that touches this class. Links
 * between tables are plain ids that the records do not check; the tests follow them.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Texts = System.Collections.Generic.Dictionary<string, string>;

namespace Vesk.Town.Tests.Data;

/// <summary>The master tables and the rules of play, read strictly: a missing, unknown or oversized value fails.</summary>
static class Tables
{
    /// <summary>
    /// Copies the options of GameData and tightens them. It must stay above the tables: static
    /// fields are initialized in the order of the text, and a table read earlier would get null
    /// here and be read with the lenient defaults.
    /// </summary>
    static readonly JsonSerializerOptions strict = new(GameData.Json)
    {
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    public static readonly Area[] Areas = Read<Area[]>("master/area.json");
    public static readonly Country[] Countries = Read<Country[]>("master/country.json");
    public static readonly League[] Leagues = Read<League[]>("master/league.json");
    public static readonly Club[] Clubs = Read<Club[]>("master/team.json");
    public static readonly Person[] People = Read<Person[]>("master/playerBase.json");
    public static readonly Card[] Cards = Read<Card[]>("master/player.json");
    public static readonly Formation[] Formations = Read<Formation[]>("master/formation.json");
    public static readonly SkillBase[] SkillBases = Read<SkillBase[]>("master/specialSkillBase.json");
    public static readonly Skill[] Skills = Read<Skill[]>("master/specialSkill.json");
    public static readonly ItemCategory[] ItemCategories = Read<ItemCategory[]>("master/itemCategory.json");
    public static readonly Item[] Items = Read<Item[]>("master/item.json");
    public static readonly OfferCategory[] OfferCategories = Read<OfferCategory[]>("master/shopItemCategory.json");
    public static readonly Offer[] Offers = Read<Offer[]>("master/shopItem.json");
    public static readonly AvatarPart[] AvatarParts = Read<AvatarPart[]>("master/userAvatar1Parts.json");
    public static readonly AvatarColour[] AvatarColours = Read<AvatarColour[]>("master/userAvatar1Color.json");
    /// <summary>
    /// The file holds an array, and Assert.Single fails unless it has exactly one row.
    /// </summary>
    public static readonly Configuration Config = Assert.Single(Read<Configuration[]>("master/configData.json"));

    public static readonly Award[] Awards = Read<Award[]>("rules/awards.json");
    public static readonly Mission[] Missions = Read<Mission[]>("rules/missions.json");
    public static readonly LoginBonus[] LoginBonuses = Read<LoginBonus[]>("rules/login-bonus.json");
    public static readonly Appearance Looks = Read<Appearance>("people/looks.json");
    /// <summary>
    /// Kept as raw JSON, so the strict options check no members here.
    /// </summary>
    public static readonly JsonElement Faces = Read<JsonElement>("footballer/faces.json");

    /// <summary>
    /// The type argument decides what is checked: a number too large for its parameter, such as
    /// 40000 for a short, throws a JsonException just as a missing or unknown member does.
    /// </summary>
    static T Read<T>(string name) => JsonSerializer.Deserialize<T>(GameData.Installed.Text(name), strict)!;
}

/// <summary>
/// Parameter names are matched with the members in the JSON. Renaming one in any of these records
/// without changing the table makes the read fail.
/// </summary>
record Named(string Icon);
record Area(short AreaId, Texts Names, int Flags, Named Resource, int OrderNo);
record Country(int CountryId, string Code, short Area, Texts Names, int Flags, Named Resource, int OrderNo);
record League(long LeagueId, Texts Names, int CountryId, int Flags, Named Resource, int OrderNo);
/// <summary>
/// Ids of clubs reach values such as 6522442022849085440, far beyond an int.
/// </summary>
record Club(long TeamId, Texts Names, long LeagueId, int Flags, Named Resource, int OrderNo);
/// <summary>
/// BaseId identifies the person; cards and profiles refer to it.
/// </summary>
record Person(short NationalityArea, long BaseId, Texts Names, Texts ShortNames, byte Gender, int Nationality);

/// <summary>
/// BaseId names the person on the card and may repeat from card to card, so count people by
/// distinct BaseId.
/// </summary>
record Card(long BaseId, long MasterId, Texts Names, Texts ShortNames, long TeamId, string TeamEmblem, short Ability, short Position,
    short PositionRole, byte Dominant, CardLook Avatar, Strength DuelParameter, int InvitationTicketId, int InvitationHeart);
/// <summary>
/// A nullable parameter without a default may be null, but its member must still be present in the
/// JSON.
/// </summary>
record CardLook(short Type, byte Gender, string HeadModel, string TopsModel, string PantsModel, string SocksModel, string BodyTex,
    string SpikeTex, string? GloveTex, string? GoalCelebration, string? HairModel, string HandModel, string ShoesModel, string? FaceTex,
    string? BrowTex, string? EyeTex, string? MouthTex, string? PantsTex, string? SocksTex,
    int HairColor, int BrowColor, int EyeColor, int MouthColor, int SkinColor);
record Strength(int MaxCp, int Cp, int RateRed, int RateBlue, int RateYellow, CardSkill[] SpecialSkills);
record CardSkill(byte Type, int Id);

/// <summary>
/// CardItemId refers to an Item of type 0x6001.
/// </summary>
record Formation(int FormationId, short DeckType, int SortNo, Texts Name, Slot[] Positions, long CardItemId, Picture Resource);
/// <summary>
/// The tests keep UiX and UiY between 1 and 65535, a range that a short could not hold.
/// </summary>
record Slot(short Position, int UiX, int UiY);
record Picture(string Image);
/// <summary>
/// PositionFlag has bit n set for position n, up to bit 15, and therefore needs more than a short.
/// </summary>
record SkillBase(int SkillBaseId, short SkillType, short Ability, short Number, int PositionFlag, Texts Names, Texts Descriptions, SkillLook Resource);
record SkillLook(string RedIcon, string BlueIcon, string YellowIcon, string Motion);
/// <summary>
/// SkillId is SkillBaseId * 256 + colour, and Prerequisites holds ids of the same form, not base
/// ids.
/// </summary>
record Skill(int SkillId, short SkillFlag, int[] Prerequisites);

record ItemCategory(int CategoryId, short OrderNo, Texts Names, Named Resource, bool IsInvisible);
/// <summary>
/// ItemType decides how ItemValue is to be read. It is a short, so sets of types written as int
/// need a cast.
/// </summary>
record Item(int ItemId, int CategoryId, short CategoryOrderNo, short ItemType, int[] ItemUseables, Effect ItemValue, int ReturnCoin,
    Texts Names, Texts Descriptions, Named Resource, bool IsInvisible);
/// <summary>
/// One shape for all types: 0x3001 needs Minute above 0, 0x4001 keeps a country in Value1, and
/// boosters use Value1 to Value4.
/// </summary>
record Effect(int Value1, int Value2, int Value3, int Value4, double Rate, double Minute);
record OfferCategory(int ShopCategoryId, short OrderNo, Texts Names, Named Resource);
/// <summary>
/// ChildShopItems holds ids of other offers, while ItemList refers to items. Names and Descriptions
/// have defaults and may be left out of the JSON, unlike the other parameters.
/// </summary>
record Offer(int ShopItemId, int ShopCategoryId, short CategoryOrderNo, short AccountLimit, short DailyLimit, Named Resource,
    int BillingTypeFlag, int FreeCoinPrice, int PaidCoinPrice, short ShopItemType, Effect ShopItemValue, int[] ChildShopItems, Goods[] ItemList,
    Texts? Names = null, Texts? Descriptions = null);
/// <summary>
/// Compared by value in the shop tests, so a new parameter changes what counts as equal there.
/// </summary>
record Goods(int ItemId, int Number);

/// <summary>
/// FemaleRespource has to match the member in the table letter for letter, since an unknown or
/// missing name fails the read.
/// </summary>
record AvatarPart(int PartsId, short Type, int TypeId, int Useable, Texts Names, PartLook? MaleResource, PartLook? FemaleRespource, short Status);
record PartLook(string Icon, int ColorCode, int? ColorCode2, string? Model, string? Texture);
record AvatarColour(int ColorId, short Type, int TypeId, int ColorCode, short Status);

record Configuration(long Version, int CanUseMaxEliteCount, int[] EliteDisplayRateList, int[] StadiumPlayerPopupMinuteList, int CanUseMaxCpBooster,
    double[] CpBoosterRateList, int CpBoosterMaxCp, int CanUseMaxEasyCandy, int EasyCandyUseUserLevel, int[] EasyCandyUserLevelList, int MaxStadiumLevel,
    int[] KeepStadiumLevelCheckinCountList, double StadiumCheckinDistance, Grade[] StadiumGradeList, double[] RevengeTicketCpBoosterRateList,
    int FriendBondsMaxLevel, BondsLevel[] FriendBondsLevelList, HeartPoints[] FriendHeartToPointList);
record Grade(int GradeLevel, int StartLevel, int EndLevel);
record BondsLevel(int Level, int NeedPoint, bool NeedBreakThrough);
record HeartPoints(short Rank, int Point);

record Award(int AwardId, int Type, int Rank, Texts Name, string Event, int Count);
/// <summary>
/// Positions may be absent or null; the other members are required.
/// </summary>
record Mission(int MissionId, int Type, Texts Title, Named Resource, Reward[] Rewards, int MaxProgress, string Event, int[]? Positions = null);
record Reward(int Type, int Id, int Amount, Texts Name);
record LoginBonus(int BonusId, bool Repeats, Texts Title, Texts LoginText, Texts CompleteText, BonusLook Resource, Present[] PresentItemList);
record BonusLook(int Avator, string Icon);
record Present(int Day, int Type, int Id, int Number);

/// <summary>
/// Kits nests two levels of keys above its texts, Crests just one.
/// </summary>
record Appearance(Dictionary<string, Head> Heads, Dictionary<string, Dictionary<string, Texts>> Kits, Dictionary<string, Texts> Crests);
record Head(string Face, string Eyes, string Brows, string Mouth, string Hair, string? Beard, string Skin, string HairColour, string EyeColour,
    string Build, bool Freckles, int Number, string Nose, string Marks);
