namespace Vesk.Server;

internal sealed partial class GameCall
{
    public async Task<EmblemListResponse?> GetEmblemList(EMBLEM_TYPE type, EMBLEM_RANK rank) => new();

    public async Task<UserDetailResponse?> SetEmblem(Ulid emblemKey) => new();

    private void CountForEmblems(Deed deed, int number)
    {
    }
}
