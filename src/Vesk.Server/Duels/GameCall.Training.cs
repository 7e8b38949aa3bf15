namespace Vesk.Server;

internal sealed partial class GameCall
{
    public async Task<SpecialSkillListResponse?> SetSpecialSkill(POWER_TYPE type, int specialSkillId) => new();

    public async Task<SpecialSkillTrainingListResult?> GetSpecialSkillTrainingList(Ulid stadiumKey) => new();

    public async Task<StartSpecialSkillTrainingResponse?> StartSpecialSkillTraining(
        Ulid stadiumKey,
        int specialSkillId,
        GameUseItems useItems) => new();

    public async Task<EndSpecialSkillTrainingResponse?> EndSpecialSkillTraining(Ulid trainingKey, int expPoint) => new();

    public async Task<PositionTrainingListResponse?> GetPositionTrainingList(Ulid stadiumKey) => new();

    public async Task<StartPositionTrainingResponse?> StartPositionTraining(
        Ulid stadiumKey,
        POSITION_ID position,
        GameUseItems useItems) => new();

    public async Task<EndPositionTrainingResponse?> EndPositionTraining(Ulid trainingKey, int expPoint) => new();

    public async Task TestSetUserSpecialSkill(Ulid userKey, int specialSkillId, bool isLearned)
    {
    }

    public async Task TestSetUserPosition(Ulid userKey, POSITION_ID position, bool isLearned)
    {
    }
}
