namespace Vesk.Server;

internal sealed partial class GameCall
{
    public async Task<UseItemResponse?> UseItemOnStadium(Ulid stadiumKey, ItemNumberValue useItem) => new();

    public async Task<UseItemResponse?> UseItemOnHomeStadium(Ulid stadiumKey, ItemNumberValue useItem) => new();

    public async Task TestDisableStadiumItem(Ulid stadiumKey, ITEM_TYPE itemType)
    {
    }
}
