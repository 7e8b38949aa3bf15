namespace Vesk.Team;

static class TrainingRefusal
{
    /// <summary>Why a training doesn't begin or doesn't count. Whatever it is, it has cost nothing.</summary>
    public static string Of(ERROR_CODE? code) => code switch
    {
        ERROR_CODE.StadiumHasNotPower => GameText.GetText("Label_Training_NoColour"),
        ERROR_CODE.StadiumHasNotPosition => GameText.GetText("Label_Training_NoPosition"),
        ERROR_CODE.TrainingItemNotEnough => GameText.GetText("Label_Training_NoTicket"),
        ERROR_CODE.StadiumCheckinNotFound => GameText.GetText("Label_Training_Left"),
        ERROR_CODE.TrainingKeyNotFound => GameText.GetText("Label_Training_Over"),
        _ => $"{GameText.GetText("Label_Training_Refused")}\n{(uint)(code ?? ERROR_CODE.Error):X8}"
    };
}
