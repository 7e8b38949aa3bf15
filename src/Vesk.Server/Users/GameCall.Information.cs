namespace Vesk.Server;

internal sealed partial class GameCall
{
    public async Task<InformationUrlValue?> GetInformationUrl() => new();

    public async Task<PopupEventResponse?> CheckPopupEvent() => new();

    public async Task<SnsInvitationUrlValue?> GetSnsInvitationUrl() => new();
}
