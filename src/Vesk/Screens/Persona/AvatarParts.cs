namespace Vesk;

/// <summary>
/// One thing about a figure that can be chosen: its entry on the page, its options, where the choice is kept, and the view of the
/// figure that goes with it.
/// </summary>
public sealed record AvatarParts(string Label, string Icon, FigureView View)
{
    const float Room = 1136;

    public static readonly FigureView Whole = new(0.94f, 2.32f, 1404);

    static readonly AvatarParts
        skin = new("AvatarFaceColor", Icons.Skin, new(1.42f, 0.86f, Room)) { Colors = USER_AVATAR1_COLOR_TYPE.SkinColor },
        hair = new("AvatarChange_Parts_HairStyle", Icons.Hair, new(1.5f, 0.72f, Room)) { Parts = USER_AVATAR1_PARTS_TYPE.HairType, Colors = USER_AVATAR1_COLOR_TYPE.HairColor },
        eyes = new("Eye", Icons.Eye, new(1.56f, 0.5f, Room)) { Parts = USER_AVATAR1_PARTS_TYPE.EyeType, Colors = USER_AVATAR1_COLOR_TYPE.EyeColor },
        mouth = new("Mouth", Icons.Mouth, new(1.53f, 0.46f, Room)) { Parts = USER_AVATAR1_PARTS_TYPE.MouthType },
        shirt = new("UpperBody", Icons.Shirt, new(1.16f, 0.98f, Room)) { Parts = USER_AVATAR1_PARTS_TYPE.TopsType },
        shorts = new("LowerBody", Icons.Shorts, new(0.76f, 0.9f, Room)) { Parts = USER_AVATAR1_PARTS_TYPE.PantsType },
        socks = new("AvatarChange_Parts_Socks", Icons.Sock, new(0.34f, 0.78f, Room, 28)) { Parts = USER_AVATAR1_PARTS_TYPE.SocksType },
        shoes = new("AvatarChange_Parts_Shoes", Icons.Boot, new(0.16f, 0.56f, Room, 42)) { Parts = USER_AVATAR1_PARTS_TYPE.ShoesType },
        goalDance = new("AvatarChange_Parts_GoalPerformance", Icons.Ball, new(0.94f, 2.32f, Room)) { Motions = OwnMotions.GoalDances },
        pose = new("AvatarChange_Parts_Pause", Icons.Card, new(0.94f, 2.32f, Room)) { Motions = OwnMotions.Poses },
        beard = new("AvatarChange_Parts_Beard", Icons.Beard, new(1.53f, 0.62f, Room)) { Parts = USER_AVATAR1_PARTS_TYPE.FaceType },
        gloves = new("AvatarChange_Parts_Accessory", Icons.Glove, new(0.94f, 1.05f, Room)) { Parts = USER_AVATAR1_PARTS_TYPE.HandsType };

    /// <summary>In their order on the page where new users create a player.</summary>
    public static readonly IReadOnlyList<AvatarParts> All = [skin, hair, eyes, mouth, shirt, shorts, socks, shoes];

    /// <summary>The locker offers more parts.</summary>
    public static readonly IReadOnlyList<AvatarParts> Costume = [goalDance, pose, hair, beard, shirt, shorts, socks, shoes, gloves, skin, eyes, mouth];

    /// <summary>Shapes to choose from; none for the skin.</summary>
    public USER_AVATAR1_PARTS_TYPE Parts { get; init; }

    /// <summary>Set where the choice affects how the figure moves, not its look.</summary>
    public OwnMotions? Motions { get; init; }

    /// <summary>Colours to choose from; none for clothes, which have their own.</summary>
    public USER_AVATAR1_COLOR_TYPE Colors { get; init; }
}
