namespace Vesk.Contract;

/// <summary>A place where an item may be used: one value, not a set of bits.</summary>
public enum ITEM_USEABLE_FLAG
{
    None = 0x00000,

    Map = 0x00001,
    Stadium = 0x00010,
    HomeStadium = 0x00011,
    Shop = 0x00020,
    Traning = 0x00030,
    MyPage = 0x00040,
    NameChange = 0x00041,
    FriendDetail = 0x00042,
    Formation = 0x00043,
    ItemBag = 0x00044,

    PreGame = 0x10000,
    PostGame = 0x10001,
    Game = 0x10002,
    GSB = 0x10010,
    FriendGame = 0x10011,
    ChallengerGame = 0x10012,
    PracticeGame = 0x10013,
    FriendGameChoosePlayer = 0x10014,
    EnableGame = 0x10020,
    EnableGameMatch = 0x10021,
}
