namespace Vesk.Server;

internal sealed partial class GameCall
{
    public async Task<StadiumContributionRankingResponse?> GetStadiumContributionRanking(Ulid stadiumKey) => new();

    public async Task<StadiumContributionRankingResponse?> GetProvisionalStadiumContributionRanking(Ulid stadiumKey) => new();

    public async Task<StadiumContributionRanking2Response?> GetStadiumContributionRanking2(Ulid stadiumKey) => new();

    public async Task<StadiumContributionLogResponse?> GetStadiumContributionLog(Ulid stadiumKey) => new();

    public async Task<StadiumContributionRewardResult?> GetStadiumContributionReward(Ulid stadiumKey) => new();

    public async Task TestAddStadiumPoint(Ulid userKey, Ulid stadiumKey, int point)
    {
    }

    public async Task TestResetStadiumPoint(Ulid userKey, Ulid stadiumKey)
    {
    }

    public async Task TestAddRightToChangeStadiumName(Ulid userKey, Ulid stadiumKey)
    {
    }
}
