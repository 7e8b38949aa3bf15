using Kiln;
using Vesk.Contract;
using Vesk.Town;

namespace Vesk.Content.People;

/// <summary>The portraits on players' cards, by <see cref="Portraits.NameOf"/>.</summary>
sealed class CardPictures
{
    const int Size = 512;

    static readonly Color shade = Color.Hex("B3BDB8");

    static readonly string[] stances = ["StandHip", "StandProud", "StandCrest"];

    readonly Dictionary<string, MD_PlayerMaster> cards = [];
    readonly Dictionary<string, MD_PlayerMaster> heads = [];

    public CardPictures(GameData data)
    {
        // A head on its own is taken from the plainest card.
        foreach (var card in data.Read<MD_PlayerMaster[]>("master/player.json").OrderBy(card => card.Ability))
        {
            if (card.Avatar?.HeadModel is not { } head) continue;
            cards.TryAdd(Portraits.NameOf(card), card);
            heads.TryAdd(head, card);
        }
    }

    public IEnumerable<string> Names => cards.Keys;

    /// <summary>Null for players without a card.</summary>
    public Picture? Front(string name)
    {
        if (name is "AnyPlayer" or "DummyFriendFront") return Stranger(name == "AnyPlayer" ? GENDER_ID.Male : GENDER_ID.Female, 0);
        return cards.TryGetValue(name, out var card) ? Portraits.ToPicture(Portraits.Take(Front(FootballerLook.Of(card), StableHash.Of(card.Avatar!.HeadModel!)), Size, Size)) : null;
    }

    /// <summary>The same people by their head model alone, looking to the side.</summary>
    public Picture? Side(string name)
    {
        if (name is "AnyPlayer" or "Avatar") return Stranger(GENDER_ID.Male, 65);
        return heads.TryGetValue(name, out var card) ? Portraits.ToPicture(Portraits.Take(new(FootballerLook.Of(card), Portraits.BustView(65)), Size, Size)) : null;
    }

    /// <summary>The shoulders are turned away, and the clip turns the face back to us. Not everybody poses alike.</summary>
    static Sitting Front(FootballerLook look, int hash)
    {
        var isLeft = hash % 3 == 0;
        var expression = (hash / 9 % 8) switch { 0 or 1 => Expression.Happy, 2 => Expression.Glare, _ => Expression.Normal };
        return new(look, Portraits.BustView(isLeft ? -34 : 34), expression, stances[hash / 3 % stances.Length] + (isLeft ? "Left" : ""));
    }

    static Picture Stranger(GENDER_ID gender, float turn) =>
        Portraits.ToPicture(Portraits.Take(new(FootballerLook.Of(new AvatarValue { Type = AVATAR_TYPE.User_V1, Gender = gender }), Portraits.BustView(turn), Shadow: shade), Size, Size));
}
