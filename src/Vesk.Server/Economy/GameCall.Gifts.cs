namespace Vesk.Server;

/// <content>How users get what they have earned.</content>
sealed partial class GameCall
{
    /// <summary>
    /// Gives the calling user a reward. Nothing is lost: whatever doesn't fit waits in the present box indefinitely, and
    /// <see cref="BonusItemValue.Present"/> of the result says how much that is.
    /// </summary>
    /// <param name="id">Id of the item, card or award; for hearts, the footballer's base id.</param>
    public BonusItemValue Give(PRESENT_TYPE type, long id, int number)
    {
        var gift = new BonusItemValue { Type = type, Id = id, Number = number };
        gift.Present = number - ReceiveWhatFits(gift);
        if (gift.Present > 0) SendPresent(type, id, gift.Present, World.ServerTexts.Write("Present_NoRoom"));
        return gift;
    }

    /// <summary>Hands over as much of a gift as there is room for, and returns how much that was.</summary>
    int ReceiveWhatFits(PresentItemBase gift)
    {
        var number = gift.Type switch
        {
            PRESENT_TYPE.Item when !IsExtension((int)gift.Id) => Math.Clamp(Room.Items - Read<Bag>().Used, 0, gift.Number),
            PRESENT_TYPE.FriendPlayer when !HasFriendPlayer(gift.Id) && !HasRoomForFriendPlayer() => 0,
            _ => gift.Number,
        };
        if (number > 0) Receive(gift, number);
        return number;
    }

    /// <summary>Hands over this much of a gift, whether there is room or not.</summary>
    void Receive(PresentItemBase gift, int number)
    {
        switch (gift.Type)
        {
            case PRESENT_TYPE.Item:
                GiveItem((int)gift.Id, number);
                break;
            case PRESENT_TYPE.FreeCoin:
                GiveCoins(COIN_TYPE.Free, number);
                break;
            case PRESENT_TYPE.PaidCoin:
                GiveCoins(COIN_TYPE.Paid, number);
                break;
            case PRESENT_TYPE.FriendHeart:
                GiveHearts(gift.Id, number);
                break;
            case PRESENT_TYPE.FriendPlayer:
                if (gift is BonusItemValue won) won.IsNewFriend = !HasFriendPlayer(gift.Id);
                gift.Value = Wire.Write(FindFriendPlayer(GiveFriendPlayer(gift.Id)));
                break;
            case PRESENT_TYPE.Emblem:
                GiveEmblem((int)gift.Id);
                break;
            default:
                throw new InvalidOperationException($"Nobody can own a {gift.Type}.");
        }
    }

    /// <summary>Whether the gift exists in the game data.</summary>
    bool CanReceive(PresentItemBase gift) => gift.Type switch
    {
        PRESENT_TYPE.Item => Master.Items.Find((int)gift.Id) is not null,
        PRESENT_TYPE.FreeCoin or PRESENT_TYPE.PaidCoin => true,
        PRESENT_TYPE.FriendHeart => Master.PlayerBases.Find(gift.Id) is not null,
        PRESENT_TYPE.FriendPlayer => Master.Players.Find(gift.Id) is not null,
        PRESENT_TYPE.Emblem => World.Awards.All.Find((int)gift.Id) is not null,
        _ => false,
    };

    /// <summary>Coins, hearts, awards, extensions and friend players the user already has take up no room.</summary>
    Space SpaceFor(IReadOnlyCollection<PresentItemBase> gifts) => new(
        gifts.Where(gift => gift.Type == PRESENT_TYPE.Item && !IsExtension((int)gift.Id)).Sum(gift => gift.Number),
        gifts.Where(gift => gift.Type == PRESENT_TYPE.FriendPlayer && !HasFriendPlayer(gift.Id)).DistinctBy(gift => gift.Id).Count());

    bool Fits(Space space) =>
        (space.Bag == 0 || Read<Bag>().Used + space.Bag <= Room.Items)
        && (space.FriendPlayers == 0 || Read<FriendPlayers>().Cards.Count + space.FriendPlayers <= Room.FriendPlayers);
}
