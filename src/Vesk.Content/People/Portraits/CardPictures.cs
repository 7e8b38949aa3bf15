using Kiln;
using Vesk.Contract;
using Vesk.Town;

namespace Vesk.Content.People;

/// <summary>The portraits on players' cards, by head model and club: "Head_Villarmeo_ES2ABO".</summary>
sealed class CardPictures
{
    const int Size = 512;

    static readonly Color shade = Color.Hex("B3BDB8");

    readonly Dictionary<string, MD_PlayerMaster> cards = [];
    readonly Dictionary<string, MD_PlayerMaster> heads = [];

    public CardPictures(GameData data)
    {
        foreach (var card in data.Read<MD_PlayerMaster[]>("master/player.json"))
        {
            if (card.Avatar?.HeadModel is not { } head) continue;
            cards.TryAdd($"{head}_{Base40.DeconvertCodeNum2(card.MasterId).Code}", card);
            heads.TryAdd(head, card);
        }
    }

    public IEnumerable<string> Names => cards.Keys;

    /// <summary>None for players that no card shows.</summary>
    public Picture? Front(string name)
    {
        if (name is "AnyPlayer" or "DummyFriendFront") return Stranger(name == "AnyPlayer" ? GENDER_ID.Male : GENDER_ID.Female, 0);
        return cards.TryGetValue(name, out var card) ? Take(card, Front(StableHash.Of(card.Avatar!.HeadModel!))) : null;
    }

    /// <summary>The same people by their head model alone, looking to the side.</summary>
    public Picture? Side(string name)
    {
        if (name is "AnyPlayer" or "Avatar") return Stranger(GENDER_ID.Male, 65);
        return heads.TryGetValue(name, out var card) ? Take(card, (65, Expression.Normal)) : null;
    }

    /// <summary>Not everybody looks into the camera alike.</summary>
    static (float Turn, Expression Expression) Front(int hash) => (
        (hash % 5) switch { 0 => -20, 1 => 12, _ => 24 },
        (hash / 5 % 6) switch { 0 => Expression.Happy, 1 => Expression.Glare, _ => Expression.Normal });

    static Picture Take(MD_PlayerMaster card, (float Turn, Expression Expression) mood) =>
        Portraits.ToPicture(Portraits.Take(new(FootballerLook.Of(card), Portraits.BustView(mood.Turn), mood.Expression), Size, Size));

    static Picture Stranger(GENDER_ID gender, float turn) =>
        Portraits.ToPicture(Portraits.Take(new(FootballerLook.Of(new AvatarValue { Type = AVATAR_TYPE.User_V1, Gender = gender }), Portraits.BustView(turn), Shadow: shade), Size, Size));
}
